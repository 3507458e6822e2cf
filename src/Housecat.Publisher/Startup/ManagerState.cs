using Housecat.Engine.Jobs;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

/// <summary>What the manager knows in one run.</summary>
internal sealed class ManagerState
{
    public CorvennaManager? instance;
    public CorvennaSavedSettings corvennaSavedSettings = new();

    /// <summary>The last write of those, which the next has to wait for.</summary>
    public JobHandle settingsWrite;
    public bool initialized;
    public bool initStarted;

    /// <summary>The real time of <see cref="CorvennaManager.Init"/>, from which the load time is counted.</summary>
    public float initTime;

    public string trackingPopupStatus = "";
    public string googleCMPPopupStatus = "";
    public string FCMTokenFromIos = "";

    /// <summary>Since the last tick of the ping loop.</summary>
    public int framesCountFPS;

    /// <summary>When the application last lost focus or was paused, in Unix seconds.</summary>
    public int timePause;

    public string appVersion = "";
    public string sessionId = "";
    public string device = "";
    public string deviceId = "";
    public string deviceIDFA = "";
    public string deviceOS = "";
    public string country = "";
    public string countryCode = "";
    public string liveVersion = "";
    public bool _level_started;

    public string source = "";
    public string campaign = "";
    public string creative = "";
    public string tracker = "";
    public string externalDeviceId = "";
    public string sourceAppId = "";
    public string installStore = "";

    public string BrimlarkSchema = "";
    public string BrimlarkHost = "";
    public string BrimlarkPort = "";
    public string BrimlarkKey = "";

    /// <summary>Unix seconds.</summary>
    public int firstGameInstallTime;

    /// <summary>The stored version until start-up has finished, and the current one after.</summary>
    public string firstGameInstallAppVersion = "";
    public int gameStartCount;
    public bool isLoadTimeAlreadySent;
}
