namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>The top byte of a state key.</summary>
public enum StateCategory
{
    Common,
    Cat,
    Events,
    Blackboard,
    Timers,
    Combined,
}

public enum StateFieldType
{
    Bool,
    Location,
    Int,
}

public enum ConditionValue
{
    False,
    True,
}
