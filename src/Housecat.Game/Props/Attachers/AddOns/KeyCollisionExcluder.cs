using Housecat.Engine.Physics;

namespace Housecat.Game.Props.Attachers.AddOns;

/// <summary>Keeps a seated key from colliding with its lock.</summary>
public abstract class KeyCollisionExcluder<TKind> : LockAddOn<TKind>
    where TKind : Attacher
{
    /// <summary>All those under its object, unless set.</summary>
    internal Collider[] _colliders = [];

    protected override void OnWake()
    {
        base.OnWake();
        if (_colliders.Length == 0)
            _colliders = GetAllInChildren<Collider>();
    }

    protected override void OnKeySeated(TKind key) => Ignore(key, true);

    protected override void OnKeyReleased(TKind key) => Ignore(key, false);

    protected void Ignore(TKind key, bool ignore) =>
        Physics.IgnoreCollisions(_colliders, key.GetAllInChildren<Collider>(), ignore);
}
