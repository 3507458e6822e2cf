/*
 * Keeps a list of tagged objects that entered the area, and on each physics step announces those
 * that neither paw nor mouth holds. A piece leaves the list when announced, so it is handed over
 * once per entry. Leaving the area raises OnSurfaceLeaveBlender whether or not the piece had been
 * handed over.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Blenders;

/// <summary>
/// Holds no data: its presence beside a marker makes the object blendable.
/// </summary>
public sealed class BlendableTag : Component, ITag;

/// <summary>Hands a blender whatever can be blended, as soon as the cat has let go of it.</summary>
public sealed class BlenderArea : FunctionalArea
{
    private readonly List<SurfaceMarker> _blendObjectsInArea = [];

    public event Action<SurfaceMarker>? OnSurfaceInBlender;

    public event Action<SurfaceMarker>? OnSurfaceLeaveBlender;

    protected override FunctionAreaType AreaType => FunctionAreaType.BlenderArea;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (!marker.IsActiveAndEnabled)
            return;

        // A marker reported twice is listed once.
        if (marker.Get<BlendableTag>() is not null && !_blendObjectsInArea.Contains(marker))
            _blendObjectsInArea.Add(marker);
        Mark(marker);
    }

    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        if (marker.Get<BlendableTag>() is not null)
        {
            _blendObjectsInArea.Remove(marker);
            OnSurfaceLeaveBlender?.Invoke(marker);
        }

        Unmark(marker);
    }

    protected override void OnPhysicsStep()
    {
        // Searches afresh after each event and removes the piece first, so a handler may change
        // the list without breaking the loop.
        while (_blendObjectsInArea.FindLast(static food => !food.IsGrabbed && !food.IsMouthGrabbed) is { } food)
        {
            _blendObjectsInArea.Remove(food);
            OnSurfaceInBlender?.Invoke(food);
        }
    }
}
