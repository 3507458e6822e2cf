/*
 * Draws tagged food to one point once nothing holds it. Entering puts the food on a waiting list
 * and leaving takes it off, and each physics step seats whatever on the list is in neither a paw
 * nor a mouth, raising the event before the tweens start.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Areas;
using Housecat.Game.World.Surfaces;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Showcases;

public sealed class ShowcaseFoodTag : Component, ITag;

/// <summary>Seats showcase food that is let go inside it, once for each stay.</summary>
public sealed class MagneticShowcaseFoodArea : FunctionalArea
{
    /// <summary>Seconds.</summary>
    private const float SeatTime = 0.3f;

    internal Transform _magnetPoint;

    private readonly List<SurfaceMarker> _unseated = [];

    public event Action<SurfaceMarker>? OnSurfaceMagneted;

    protected override FunctionAreaType AreaType => FunctionAreaType.MagnetArea;

    protected override void OnObjectEntered(SurfaceMarker marker)
    {
        if (marker.Get<ShowcaseFoodTag>() is not null)
            _unseated.Add(marker);
        Mark(marker);
    }

    protected override void OnObjectLeft(SurfaceMarker marker)
    {
        Unmark(marker);
        _unseated.Remove(marker);
    }

    protected override void OnPhysicsStep()
    {
        while (_unseated.Find(static food => !food.IsGrabbed && !food.IsMouthGrabbed) is { } food)
        {
            // Without this the search would find the same food for ever. Food picked up again
            // inside is not seated until it has left and come back.
            _unseated.Remove(food);
            OnSurfaceMagneted?.Invoke(food);
            food.Transform.TweenPosition(_magnetPoint.Position, SeatTime);
            food.Transform.TweenRotation(_magnetPoint.Rotation, SeatTime);
        }
    }
}
