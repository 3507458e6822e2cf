using Housecat.Game.World.Presence;

namespace Housecat.Game.World.Areas;

/// <summary>
/// A presence area, on the same object, that moves things to another layer while something is inside it.
/// </summary>
public abstract class LayerZone : AreaListener
{
    internal int layerInZone;
    internal int layerOutZone;

    private DistanceCheckArea checkArea;

    protected abstract void Cross(DistanceCheckAgent agent, bool isInside);

    protected override void OnWake() => checkArea = Require<DistanceCheckArea>();

    protected sealed override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area == checkArea)
            Cross(agent, isInside: entered);
    }
}
