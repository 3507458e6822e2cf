namespace Housecat.Game.Characters.Anatomy.Actions;

public enum ActionStatus
{
    Idle,
    Completed,
    Interrupted,
    Running,
}

/// <summary>Actions of one group share a priority, which their set may deal out at random.</summary>
public enum ActionsTaskGroups
{
    Default,
    Red,
    Green,
    Blue,
    Yellow,
    Cyan,
    Magenta,
}
