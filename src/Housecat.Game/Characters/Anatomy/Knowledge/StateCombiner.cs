using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Derives states from others. It writes last, and each rule sees the results of those before it.</summary>
public sealed class StateCombiner : ActorModule, IStateDataProvider
{
    internal CombineData[] combineData = [];

    public int Order => 999;

    public void GetData(StateMap world)
    {
        foreach (var (key, rule, states) in combineData)
        {
            var holds = rule switch
            {
                CombineRule.IfAny => world.CountHolding(states) > 0,
                CombineRule.IfAll => world.Holds(states),
                _ => true,
            };
            world.TryAdd(key, holds);
        }
    }
}
