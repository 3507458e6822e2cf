namespace Housecat.Toolkit.Batching;

public enum BatchState
{
    Undefined = -1,

    /// <summary>An element draws itself; a group has nothing to draw.</summary>
    CannotBeBatched = 0,

    /// <summary>An element is merged; a group's mesh is still right.</summary>
    BatchedAndStatic = 1,
    ReBatchingRequired = 2,
}
