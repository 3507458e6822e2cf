using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>The flags that an actor's actions set to mark their progress.</summary>
public sealed class ActorBlackboard : ActorModule, IStateDataProvider
{
    private readonly StateMap _states = new();

    public int Order => 1;

    /// <summary>Keys of other categories are ignored.</summary>
    public void SetValue(int key, bool value)
    {
        if (ActorUtilities.CheckCategory(key, StateCategory.Blackboard))
            _states[key] = value ? 1 : 0;
    }

    public bool GetValue(int key)
    {
        if (!_states.ContainsKey(key))
            SetValue(key, false);
        return _states[key] > 0;
    }

    public void ResetList() => _states.Clear();

    public void GetData(StateMap world)
    {
        foreach (var (key, value) in _states.Entries)
            world[key] = value;
    }
}
