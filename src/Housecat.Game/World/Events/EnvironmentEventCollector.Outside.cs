using Housecat.Engine.Physics;
using Housecat.Game.Mechanisms.Breaking;
using Housecat.Game.Mechanisms.Slingshots;

namespace Housecat.Game.World.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<Slingshot, SlingshotProjectile, RaycastHit>? OnSlingshotHit;
    public event Action? OnGreenhouseGlassBroken;

    private void InitOutside(PropWiring wire)
    {
        wire.All<Slingshot>(
            prop =>
                prop.OnHit += (slingshot, projectile, hit) =>
                    wire.To(OnSlingshotHit)?.Invoke(slingshot, projectile, hit),
            inactiveToo: true
        );
        wire.One<GreenhouseGlassLogic>(prop => prop.OnBroken += () => wire.To(OnGreenhouseGlassBroken)?.Invoke());
    }
}
