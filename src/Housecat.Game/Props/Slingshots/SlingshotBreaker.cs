/*
 * Listens, while enabled, to the slingshot hits that the shared collector reports, and breaks the
 * Breakable on its own object when the hit transform is this one. Construct must supply the
 * collector before the component is enabled.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Events;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Slingshots;

/// <summary>Lets any slingshot break the breakable beside it.</summary>
public sealed class SlingshotBreaker : Component
{
    private EnvironmentEventCollector _eventCollector;

    public void Construct(EnvironmentEventCollector eventCollector) => _eventCollector = eventCollector;

    protected override void OnEnable() => _eventCollector.OnSlingshotHit += Check;

    protected override void OnDisable() => _eventCollector.OnSlingshotHit -= Check;

    private void Check(Slingshot slingshot, SlingshotProjectile projectile, RaycastHit hit)
    {
        if (hit.Transform == Transform)
            Require<Breakable>().Break();
    }
}
