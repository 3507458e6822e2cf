/*
 * Listens to every surface touch while active and lets the inherited CountIfMatches decide whether
 * it counts. The subclasses differ only in how they find their targets: by name or by tag.
 */
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

public abstract class TouchingTask : MatchingTask<SurfaceMarker>
{
    internal InteractionObject _touchedObject;

    protected override InteractionObject Kind => _touchedObject;

    protected override void ActivateTask() => _environmentEventCollector.OnSurfaceTouch += CheckObjectTouched;

    protected override void DeactivateTask() => _environmentEventCollector.OnSurfaceTouch -= CheckObjectTouched;

    /// <summary>
    /// Adapts the event's two arguments to the one that matching needs; which paw did the touching
    /// has no influence.
    /// </summary>
    private void CheckObjectTouched(SurfaceDetector paw, SurfaceMarker marker) => CountIfMatches(marker);
}

public sealed class TaskTouchObject : TouchingTask
{
    internal string[] _dynamicObjectNames = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);
}

public sealed class TaskTouchObjectByTag : TouchingTask
{
    internal Type[] _dynamicObjectTags = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Tagged<SurfaceMarker>(_dynamicObjectTags);
}
