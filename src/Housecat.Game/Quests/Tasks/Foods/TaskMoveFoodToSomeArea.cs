using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Surfaces;
using Housecat.Game.Props.Foods;
using Housecat.Game.Quests.Tasks.Zones;

namespace Housecat.Game.Quests.Tasks.Foods;

/// <summary>Wants a number of foods, any at all, to lie in certain zones.</summary>
public sealed class TaskMoveFoodToSomeArea : ZoneCrossingTask
{
    /// <summary>Seconds after the release: long enough to tell a put-down from a change of grip.</summary>
    private const float CheckDelay = 0.15f;

    public TaskMoveFoodToSomeArea()
        : base(countsEntries: true) => _checkerObjectType = CheckerObjectType.DynamicObject;

    // Slices are listed while they are still hidden, so that they count once they are cut.
    protected override List<SurfaceMarker> FindProps() =>
        [.. Scene.FindAll<Food>(includeInactive: true).Select(food => food.SurfaceMarker)];

    protected override void ActivateTask()
    {
        foreach (var food in Props)
        {
            food.OnSurfaceRelease += CountPutDown;
            food.OnSurfaceMouthRelease += CountPutDown;
        }

        base.ActivateTask();
    }

    protected override void DeactivateTask()
    {
        foreach (var food in Props)
        {
            food.OnSurfaceRelease -= CountPutDown;
            food.OnSurfaceMouthRelease -= CountPutDown;
        }

        base.DeactivateTask();
    }

    /// <summary>What the cat still holds counts once it is let go.</summary>
    protected override bool CanCount(SurfaceMarker marker) =>
        marker is { IsDestroyed: false, IsActiveAndEnabled: true, IsGrabbed: false, IsMouthGrabbed: false }
        && marker.Get<Food>() is not null;

    private void CountPutDown(Component holder, SurfaceMarker marker) =>
        After(
            CheckDelay,
            () =>
            {
                if (IsListening && CanCount(marker))
                    Count(marker, IsInside(marker));
            }
        );
}
