namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>A state key and a value for it: a precondition, an effect or a goal.</summary>
public readonly record struct ActorState(int state, int value)
{
    private const int LowHalf = 0xFFFF;

    public ActorState(int state, bool value)
        : this(state, (int)(value ? ConditionValue.True : ConditionValue.False)) { }

    public bool Compare(int other) => other == value;

    public override int GetHashCode() => (state & LowHalf) ^ (value & LowHalf);
}
