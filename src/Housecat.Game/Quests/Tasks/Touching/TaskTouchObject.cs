using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Touching;

/// <summary>Finds what is to be touched by name.</summary>
public sealed class TaskTouchObject : TouchingTask
{
    internal string[] _dynamicObjectNames = [];

    protected override List<SurfaceMarker> FindTargets() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);
}
