/*
 * Relays liquid streams, containers and hydrants to the hub. Streams and containers belong to the
 * house group and hydrants to the outside group, so they are cut separately. Streams and
 * containers must be in play when the scene is entered, while hydrants are wired even if hidden.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Liquids;
using Housecat.Game.Props.Liquids.Streams;
using Housecat.Game.Props.WaterGuns;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<SceneObject, LiquidFlow>? OnLiquidFlowWet;
    public event Action<LiquidFlow>? OnLiquidFlowEnabled;
    public event Action<LiquidFlow>? OnLiquidFlowDisabled;
    public event Action<LiquidContainer>? OnLiquidContainerBoiling;

    [Uncalled]
    public event Action<LiquidContainer>? OnLiquidContainerIsEmpty;
    public event Action<LiquidContainer, LiquidFlow>? OnLiquidContainerIsFull;
    public event Action<Hydrant, RaycastHit>? OnHydrantHit;

    private void WireStreamsAndContainers(PropWiring wire)
    {
        wire.All<LiquidFlow>(prop =>
        {
            prop.OnFlowOnObject += (wetted, flow) => wire.To(OnLiquidFlowWet)?.Invoke(wetted, flow);
            // A stream counts as enabled when its curve is drawn and as disabled when the curve is
            // erased; no other state is consulted.
            prop.OnCurveDrawed += flow => wire.To(OnLiquidFlowEnabled)?.Invoke(flow);
            prop.OnCurveErased += flow => wire.To(OnLiquidFlowDisabled)?.Invoke(flow);
        });
        wire.All<LiquidContainer>(prop =>
        {
            prop.OnBoiling += container => wire.To(OnLiquidContainerBoiling)?.Invoke(container);
            prop.OnIsEmpty += container => wire.To(OnLiquidContainerIsEmpty)?.Invoke(container);
            // Being full also reports the flow involved, whereas boiling and being empty report
            // the container alone.
            prop.OnIsFull += (container, flow) => wire.To(OnLiquidContainerIsFull)?.Invoke(container, flow);
        });
    }

    private void WireHydrants(PropWiring wire) =>
        wire.All<Hydrant>(
            prop => prop.OnHydrantHit += (hydrant, hit) => wire.To(OnHydrantHit)?.Invoke(hydrant, hit),
            inactiveToo: true
        );
}
