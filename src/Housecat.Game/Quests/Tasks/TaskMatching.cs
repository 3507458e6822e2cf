namespace Housecat.Game.Quests.Tasks;

public enum TypeCheck
{
    /// <summary>The objects that the task looked up count, each once.</summary>
    List = 0,

    /// <summary>Every object of one kind counts, every time.</summary>
    Type = 1,
}

public enum CheckerObjectType
{
    Player = 0,
    DynamicObject = 1,
}
