/*
 * Passes the marker of each touched surface to the base class's CountIfMatches, whichever paw
 * touched it. A subclass supplies only FindTargets, while the kind to match is set here and read
 * through Kind.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Touching;

/// <summary>Counts the things that a paw touches.</summary>
public abstract class TouchingTask : MatchingTask<SurfaceMarker>
{
    internal InteractionObject _touchedObject;

    protected override InteractionObject Kind => _touchedObject;

    protected override void ActivateTask() => _environmentEventCollector.OnSurfaceTouch += CheckObjectTouched;

    protected override void DeactivateTask() => _environmentEventCollector.OnSurfaceTouch -= CheckObjectTouched;

    private void CheckObjectTouched(SurfaceDetector paw, SurfaceMarker marker) => CountIfMatches(marker);
}
