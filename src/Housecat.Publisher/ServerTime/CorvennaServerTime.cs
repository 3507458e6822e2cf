namespace Housecat.Publisher.ServerTime;

/// <summary>The server's answer when asked the time.</summary>
public sealed class CorvennaServerTime
{
    /// <summary>Unix seconds.</summary>
    public int ts_int = CorvennaServerManager.NoTime;
}
