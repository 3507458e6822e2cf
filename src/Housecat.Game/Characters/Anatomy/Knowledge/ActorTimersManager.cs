using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Named timers whose states turn true once their deadline has passed.</summary>
public sealed class ActorTimersManager : ActorModule, IStateDataProvider
{
    private readonly Dictionary<int, float> _timeTable = [];

    public int Order => 7;

    /// <summary>
    /// The first call only registers the timer, as already due. Keys of other categories are ignored.
    /// </summary>
    public void UpdateTimer(int key, float offset)
    {
        if (ActorUtilities.CheckCategory(key, StateCategory.Timers) && !_timeTable.TryAdd(key, Time.Now))
            _timeTable[key] = Time.Now + offset;
    }

    public bool IsTimerDone(int key) => IsTimeOut(_timeTable[key]);

    public bool IsTimeOut(float timeValue) => timeValue < Time.Now;

    public void GetData(StateMap world)
    {
        foreach (var (key, deadline) in _timeTable)
            world[key] = IsTimeOut(deadline) ? 1 : 0;
    }
}
