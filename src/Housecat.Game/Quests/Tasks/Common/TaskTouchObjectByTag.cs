using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

/// <summary>Finds what is to be touched by tag.</summary>
public sealed class TaskTouchObjectByTag : TouchingTask
{
    internal Type[] _dynamicObjectTags = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Tagged<SurfaceMarker>(_dynamicObjectTags);
}
