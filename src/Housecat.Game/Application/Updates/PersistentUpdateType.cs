namespace Housecat.Game.Application.Updates;

public enum PersistentUpdateType
{
    /// <summary>Each frame.</summary>
    Regular = 0,

    /// <summary>Each physics step.</summary>
    Fixed = 1,

    /// <summary>Late in each frame.</summary>
    Late = 2,
}
