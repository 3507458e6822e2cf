/*
 * Keeps a list of the lighters now in areas of a matching zone type. A subclass can act on the
 * enter and leave hooks, or poll IsFlameNear.
 */
using Housecat.Game.World.Presence;

namespace Housecat.Game.Props.Fires;

/// <summary>Something that lighters work on. It notices them in every area of the same zone as its own.</summary>
public abstract class FireplaceBase : AreaListener
{
    public DistanceCheckArea DistanceCheckArea;

    protected readonly List<SimpleLighter> affectLighters = [];

    public event Action<FireplaceBase>? OnFireplaceBurned;

    protected override bool ListensWhileDisabled => true;
    /// <summary>
    /// A lighter that came in unlit counts from the moment its flame is on, which the enter hook
    /// alone would miss.
    /// </summary>
    protected bool IsFlameNear => affectLighters.Exists(static lighter => lighter.IsBurning);

    protected virtual void OnLighterEnterArea(SimpleLighter lighter) { }

    protected virtual void OnLighterLeaveArea(SimpleLighter lighter) { }

    protected void RaiseBurned() => OnFireplaceBurned?.Invoke(this);

    protected sealed override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (
            area.AreaZoneType != DistanceCheckArea.AreaZoneType
            || agent.GetInParent<SimpleLighter>() is not { } lighter
        )
            return;
        // A repeated entry is ignored, and Remove is false for a lighter not listed, so a leave
        // follows only a noted entry.
        if (entered && !affectLighters.Contains(lighter))
        {
            affectLighters.Add(lighter);
            OnLighterEnterArea(lighter);
        }
        else if (!entered && affectLighters.Remove(lighter))
            OnLighterLeaveArea(lighter);
    }
}
