/*
 * Offers the game a read-only view of the SDK's state. It caches nothing: apart from the constant
 * gameId, each property reads CorvennaManager.State when asked, so one instance can be kept and
 * its answers may change as start-up proceeds.
 */
using Housecat.Publisher.Startup;

namespace Housecat.Publisher;

/// <summary>What the SDK knows of this game and device at the moment of asking.</summary>
public sealed class CorvennaInfo
{
    public string gameId => CorvennaConfig.gameId;
    public string deviceId => CorvennaManager.State.deviceId;
    public string deviceIDFA => CorvennaManager.State.deviceIDFA;
    public string sessionId => CorvennaManager.State.sessionId;
    public string deviceOS => CorvennaManager.State.deviceOS;
    public string deviceModel => CorvennaManager.State.device;
    public string gameVersion => CorvennaManager.State.appVersion;
    public string country => CorvennaManager.State.country;
    public string countryCode => CorvennaManager.State.countryCode;
    public string liveVersion => CorvennaManager.State.liveVersion;
}
