/*
 * Relays slingshot hits. While enabled it listens to each listed slingshot, and a hit on a
 * collider of this very object raises both events, first the plain one and then the detailed one.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Slingshots;

/// <summary>A switch that fires when one of its slingshots hits the collider on its own object.</summary>
public sealed class SlingshotActivator : Component
{
    internal Slingshot[] Slingshots = [];

    public event Action? OnProjectileHit;

    [Uncalled]
    public event Action<SlingshotActivator, Slingshot, SlingshotProjectile, RaycastHit>? OnHit;

    protected override void OnEnable()
    {
        foreach (var slingshot in Slingshots)
            slingshot.OnHit += Check;
    }

    protected override void OnDisable()
    {
        foreach (var slingshot in Slingshots)
            slingshot.OnHit -= Check;
    }

    private void Check(Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit)
    {
        // Only this object itself counts: a hit on a collider of a child object is ignored.
        if (hit.Collider.SceneObject != SceneObject)
            return;

        OnProjectileHit?.Invoke();
        OnHit?.Invoke(this, slingshot, projectile, hit);
    }
}
