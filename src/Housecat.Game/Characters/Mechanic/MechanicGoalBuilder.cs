/*
 * Chooses which set of goals the mechanic plans for, from two sensors. Initialize fills three maps
 * from the configured arrays, and GetNextGoals then hands out one of those same maps on each call
 * without building anything. Until Initialize has run, and after Dispose, the maps are empty.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Planning;
using Housecat.Game.Characters.Mechanic.Senses;

namespace Housecat.Game.Characters.Mechanic;

/// <summary>The mechanic keeps to the room he is in, unless the roller door between the two is up.</summary>
public sealed class MechanicGoalBuilder : IGoalsBuilder
{
    private const int RollersUp = 1;

    internal ActorState[] _workShopGoals = [];
    internal ActorState[] _garageGoals = [];
    internal ActorState[] _combinedGoals = [];
    internal PhysicControllerStateSensor _rollersSensor;
    internal DistanceCheckSensor _inGarageSensor;

    private readonly StateMap _workshopMap = new();
    private readonly StateMap _garageMap = new();
    private readonly StateMap _combinedMap = new();

    public void Initialize()
    {
        Fill(_workshopMap, _workShopGoals);
        Fill(_garageMap, _garageGoals);
        Fill(_combinedMap, _combinedGoals);
    }

    /// <summary>
    /// The rollers are asked first: at state 1 his place doesn't matter. At state 0, which the
    /// sensor also gives before any report, he gets the garage goals inside the zone and the
    /// workshop goals elsewhere.
    /// </summary>
    public StateMap GetNextGoals() =>
        _rollersSensor.ControllerCurrentState == RollersUp ? _combinedMap
        : _inGarageSensor.IsInLocation ? _garageMap
        : _workshopMap;

    public void Dispose()
    {
        _workshopMap.Clear();
        _garageMap.Clear();
        _combinedMap.Clear();
    }

    private static void Fill(StateMap map, ActorState[] goals)
    {
        foreach (var (key, value) in goals)
            map.TryAdd(key, value);
    }
}
