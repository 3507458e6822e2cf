namespace Housecat.Engine.Storage;

/// <summary>What a player should know about the stored settings.</summary>
public enum StorageTrouble
{
    None,

    /// <summary>The newest file could not be used, and the one before it was read.</summary>
    OlderCopyUsed,

    /// <summary>The files were damaged, and everything starts anew.</summary>
    Lost,

    /// <summary>There are files, but something keeps them from being read. A new game has begun beside them.</summary>
    Unread,

    /// <summary>Now they can be read, and will be at the next start.</summary>
    OldGameWaits,

    /// <summary>They were read, after a game had been begun beside them. That was kept.</summary>
    OldGameBack,

    /// <summary>A later version wrote the files, and what only that one knows goes. A copy was kept.</summary>
    FromLaterVersion,

    /// <summary>The player had everything erased, and a copy was kept. It lasts until it is confirmed.</summary>
    Erased,

    /// <summary>The last write failed.</summary>
    NotWritten,
}
