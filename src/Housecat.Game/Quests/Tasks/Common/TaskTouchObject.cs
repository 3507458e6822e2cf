using Housecat.Game.Cat.Surfaces;

namespace Housecat.Game.Quests.Tasks.Common;

/// <summary>Finds what is to be touched by name.</summary>
public sealed class TaskTouchObject : TouchingTask
{
    internal string[] _dynamicObjectNames = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);
}
