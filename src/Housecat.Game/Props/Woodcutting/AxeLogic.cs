/*
 * Breaks breakables and smashes bugs when the held axe collides with a rigid body hard enough. An
 * impulse of exactly the threshold counts, and a collider without a rigid body is ignored.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;
using Housecat.Game.Props.Insects;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Woodcutting;

/// <summary>While a paw holds the axe, it breaks whatever breakable body it strikes.</summary>
public sealed class AxeLogic : Behaviour
{
    internal SurfaceMarker _surfaceMarker;

    /// <summary>Newton seconds.</summary>
    internal float _hitImpulseThreshold = 0.1f;

    protected override void OnCollisionEnter(Collision collision)
    {
        if (
            !_surfaceMarker.IsGrabbed
            || collision.Impulse.Length() < _hitImpulseThreshold
            || collision.Rigidbody is not { } body
        )
            return;

        // The two checks are independent: one body may be broken and smashed by the same blow.
        if (body.Get<Breakable>() is { IsBreaked: false } breakable)
            breakable.Break();
        body.Get<BugLogic>()?.Smash();
    }
}
