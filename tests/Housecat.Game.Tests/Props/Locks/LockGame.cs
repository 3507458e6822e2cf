/*
 * Extends CatGame with helpers that make keys and build matching locks at a fixed seat. A test
 * makes its keys first, since NewLock needs them to choose the lock's kind.
 */
using Housecat.Content.Kit;
using Housecat.Content.Props;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Tests.Props;

/// <summary>The cat, with room for a lock and its keys.</summary>
internal sealed class LockGame : CatGame
{
    /// <summary>Where a lock holds its key.</summary>
    public static readonly Vector3 Seat = new(0f, 0.5f, 2f);

    public Prop NewKey(bool isRigid, Vector3 at) =>
        Scene.Put(isRigid ? Plugs.MainsPlug() : Keys.DoorKey(), at.X, at.Y, at.Z);

    public Attacher NewLock(params Prop[] keys) => NewLock(keys, _ => { });

    /// <summary>
    /// The first key decides between a rigid and an articulated lock, so the array must not be
    /// empty and its keys should be of one kind. The addMore action runs before the lock is
    /// attached to the part.
    /// </summary>
    public Attacher NewLock(Prop[] keys, Action<Prop> addMore)
    {
        var part = Prop.Named("Lock").With(addMore);
        Attacher holder =
            keys[0].Get<Attacher>() is RigidbodyAttacher
                ? part.AsRigidLock(part.Point("Seat"), keys)
                : part.AsLock(part.Point("Seat"), keys);
        Scene.Spawn(part, Seat, Quaternion.Identity);
        return holder;
    }
}
