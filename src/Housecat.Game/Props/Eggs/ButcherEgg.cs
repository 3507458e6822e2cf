/*
 * Turns the egg's break into a list of the colliders around it. While enabled it listens to the
 * Breakable on its own object, searches a small sphere at the moment of breaking, and hands the
 * result to its listeners.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Eggs;

/// <summary>Reports what an egg splashes when it breaks.</summary>
public sealed class ButcherEgg : Component
{
    [SetByContent]
    internal float detectCollidersRadius = 0.1f;
    internal LayerMask detectCollidersMask;

    private Collider[] myColliders = [];
    private Breakable breakable;

    /// <summary>Also when it splashed nothing.</summary>
    public event Action<Collider[]>? OnCollidersHitted;

    protected override void OnWake()
    {
        // Gathered once, inactive ones included, so that a collider of the egg's own that is
        // switched on later is still left out of the splash.
        myColliders = GetAllInChildren<Collider>(includeInactive: true);
        breakable = Require<Breakable>();
    }

    protected override void OnEnable() => breakable.OnBreak += Splash;

    protected override void OnDisable() => breakable.OnBreak -= Splash;

    private void Splash(Breakable egg, Rigidbody[] parts)
    {
        var near = new List<Collider>();
        Physics.OverlapSphere(Transform.Position, detectCollidersRadius, near, detectCollidersMask);
        OnCollidersHitted?.Invoke([.. near.Except(myColliders)]);
    }
}
