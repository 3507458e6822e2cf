using Housecat.Game.World.Presence;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.World.Areas;

/// <summary>
/// Does something to the props inside the <see cref="DistanceCheckArea"/> on its object, and marks them as being there.
/// </summary>
public abstract class FunctionalArea : AreaListener
{
    internal bool _isActiveOnStart;

    protected DistanceCheckArea _distanceCheckArea;

    /// <summary>An inactive area keeps track of its contents, but takes no newcomer in.</summary>
    public bool IsActive { get; set; }

    /// <summary>In order of entry.</summary>
    public List<SurfaceMarker> ObjectsInArea { get; } = [];

    protected abstract FunctionAreaType AreaType { get; }

    public virtual void EnableArea()
    {
        IsActive = true;
        ObjectsInArea.ForEach(Mark);
    }

    public virtual void DisableArea()
    {
        IsActive = false;
        ObjectsInArea.ForEach(Unmark);
    }

    /// <summary>Only while the area is active.</summary>
    protected virtual void OnObjectEntered(SurfaceMarker marker) => Mark(marker);

    /// <summary>Whether or not it is active.</summary>
    protected virtual void OnObjectLeft(SurfaceMarker marker) => Unmark(marker);

    protected void Mark(SurfaceMarker marker) => marker.SetCurrentFunctionArea(AreaType, this);

    protected void Unmark(SurfaceMarker marker) => marker.SetCurrentFunctionArea(FunctionAreaType.None, this);

    protected override void OnWake() => _distanceCheckArea = Require<DistanceCheckArea>();

    protected override void OnStart() => IsActive = _isActiveOnStart;

    protected sealed override void OnAgentInAreaChange(DistanceCheckAgent agent, DistanceCheckArea area, bool entered)
    {
        if (area != _distanceCheckArea || !agent.TryGet<SurfaceMarker>(out var marker))
            return;

        if (!entered)
        {
            OnObjectLeft(marker);
            ObjectsInArea.Remove(marker);
            return;
        }

        if (IsActive)
            OnObjectEntered(marker);
        ObjectsInArea.Add(marker);
    }
}
