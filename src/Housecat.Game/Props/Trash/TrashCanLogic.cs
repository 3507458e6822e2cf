/*
 * Joins the scene's trash can areas into one event, passing on only markers that have a TrashTag
 * on them, so a listener subscribes once instead of at each can.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Trash;

/// <summary>Of all that lands in the scene's trash cans, reports what counts as trash.</summary>
public sealed class TrashCanLogic : Component
{
    private TrashCanArea[] trashCanAreas = [];

    public event Action<SurfaceMarker>? OnSurfaceTrashed;

    /// <summary>
    /// Has to run before OnEnable, which subscribes to what this array holds; an area created later
    /// is not heard.
    /// </summary>
    protected override void OnWake() => trashCanAreas = Scene.FindAll<TrashCanArea>();

    protected override void OnEnable()
    {
        foreach (var area in trashCanAreas)
            area.OnSurfaceTrashed += Sort;
    }

    protected override void OnDisable()
    {
        foreach (var area in trashCanAreas)
            area.OnSurfaceTrashed -= Sort;
    }

    private void Sort(SurfaceMarker marker)
    {
        if (marker.Get<TrashTag>() is not null)
            OnSurfaceTrashed?.Invoke(marker);
    }
}
