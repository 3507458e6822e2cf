using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Caught;

/// <summary>
/// A limb or a machine that has the cat pinned passes through it: like the floor or wall behind, it never gives way,
/// and the cat would be pressed out of the world.
/// </summary>
public sealed class PinRelief : Behaviour
{
    /// <summary>Newton seconds in a step. No blow and no landing is as hard.</summary>
    private const float Pinning = 100f;

    /// <summary>Seconds for which it passes.</summary>
    private const float Relief = 1f;

    private Collider[] _body = [];

    protected override void OnWake() => _body = GetAll<Collider>();

    protected override void OnCollisionEnter(Collision collision) => Relieve(collision);

    protected override void OnCollisionStay(Collision collision) => Relieve(collision);

    private void Relieve(Collision collision)
    {
        if (collision.Rigidbody is { IsKinematic: true } && collision.Impulse.Length() > Pinning)
            LetPass(collision.Collider);
    }

    private void LetPass(Collider limb)
    {
        SetPassing(limb, true);
        After(Relief, () => SetPassing(limb, false));
    }

    private void SetPassing(Collider limb, bool passes)
    {
        if (limb.IsDestroyed)
            return;
        foreach (var part in _body)
            Physics.IgnoreCollision(part, limb, passes);
    }
}
