using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Touching;

/// <summary>Finds what is to be touched by tag.</summary>
public sealed class TaskTouchObjectByTag : TouchingTask
{
    internal Type[] _dynamicObjectTags = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Tagged<SurfaceMarker>(_dynamicObjectTags);
}
