using Housecat.Engine.Routines;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Quests.Tasks.Zones;

public sealed class TaskMoveToSomeArea() : ZoneCrossingTask(countsEntries: true)
{
    internal string[] _dynamicObjectNames = [];

    /// <summary>Seconds for which the cat has to stay: flying over a seat is not sitting in it.</summary>
    internal float _stay;

    private Routine? _sitting;

    protected override List<SurfaceMarker> FindProps() => SceneLookups.Named<SurfaceMarker>(_dynamicObjectNames);

    protected override void CountCat(SurfaceMarker watch)
    {
        _sitting?.Stop();
        if (_stay <= 0f)
            Finish();
        else
            _sitting = After(_stay, () => FinishIfInside(watch));
    }

    private void FinishIfInside(SurfaceMarker watch)
    {
        if (IsListening && !watch.IsDestroyed && IsInside(watch))
            Finish();
    }
}
