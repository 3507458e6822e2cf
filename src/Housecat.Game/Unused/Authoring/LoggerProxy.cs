namespace Housecat.Game.Unused.Authoring;

/// <summary>The record of one traced kind of component.</summary>
public sealed class LoggerProxy<T> : BaseLoggerProxy
{
    /// <summary>The same for every kind: it is part of the record's format.</summary>
    private const string ProxyName = "T";

    public override void BeginWrite()
    {
        base.BeginWrite();
        WriteData(ProxyName);
    }
}
