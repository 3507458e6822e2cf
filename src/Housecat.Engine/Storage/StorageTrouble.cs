namespace Housecat.Engine.Storage;

/// <summary>What a player should know about the stored settings.</summary>
public enum StorageTrouble
{
    None,

    /// <summary>The newest file was damaged or gone, and the one before it was read.</summary>
    OlderCopyUsed,

    /// <summary>The files were damaged, and everything starts anew.</summary>
    Lost,

    /// <summary>The player had everything erased, and a copy was kept. It lasts until it is confirmed.</summary>
    Erased,

    /// <summary>The last write failed.</summary>
    NotWritten,
}
