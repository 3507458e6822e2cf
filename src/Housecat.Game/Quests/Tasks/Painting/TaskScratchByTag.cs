/*
 * Passes the marker of each claw line to the base class's CountIfMatches while the task listens.
 * The base gets what to match from here: the tagged markers through FindTargets, and a single kind
 * through Kind.
 */
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Painting;

/// <summary>Counts scratched things. By kind it counts every line, and a paw draws three at a time.</summary>
public sealed class TaskScratchByTag : MatchingTask<SurfaceMarker>
{
    internal Type[] _scratchedObjectTags = [];
    internal InteractionObject _scratchedObject;

    protected override InteractionObject Kind => _scratchedObject;

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Tagged<SurfaceMarker>(_scratchedObjectTags);

    protected override void ActivateTask() => _environmentEventCollector.OnClawLineDrawed += CheckObjectScratched;

    protected override void DeactivateTask() => _environmentEventCollector.OnClawLineDrawed -= CheckObjectScratched;

    private void CheckObjectScratched(SurfaceMarker? marker)
    {
        // A line may come without a marker. It is dropped here, because the log below already
        // reads the marker's scene object.
        if (marker is null)
            return;

        Log.Info(
            $"[TaskScratch] [{_typeCheck}] Logging surface marker: {marker.SceneObject.Name}, with type {marker.InteractionObject}"
        );
        CountIfMatches(marker);
    }
}
