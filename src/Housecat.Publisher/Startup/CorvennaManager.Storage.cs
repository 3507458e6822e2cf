/*
 * Looks after what must outlast a run: the start count, the first-install version and time, and a
 * JSON copy of selected settings. The store is the authority. SaveSettings copies it to the file
 * after changes, and LoadSettings goes the other way only when the store has no device id.
 */
using System.Text.Json;
using Housecat.Engine;
using Housecat.Engine.Storage;
using Housecat.Publisher.Json;
using Housecat.Publisher.Storage;

namespace Housecat.Publisher.Startup;

public sealed partial class CorvennaManager
{
    internal const string FirstGameInstallVersionKey = "corvenna_init_app_version";
    internal const string FirstGameInstallTimeKey = "corvenna_init_install_time";

    /// <summary>Within the data folder.</summary>
    internal const string corvennaSavePath = "CorvennaSettings.json";

    private static void CountStart()
    {
        State.gameStartCount = Store.GetInt(StoredKeys.GameStartCount) + 1;
        Store.SetInt(StoredKeys.GameStartCount, State.gameStartCount);
        Store.Flush();
    }

    private static void RecordFirstInstall()
    {
        // Values under the old keys overwrite the new ones, then the old keys are deleted so that
        // the move happens once.
        if (Store.Has(StoredKeys.OldInstallVersion))
            Store.SetString(FirstGameInstallVersionKey, Store.GetString(StoredKeys.OldInstallVersion));
        if (Store.Has(StoredKeys.OldInstallTime))
            Store.SetInt(FirstGameInstallTimeKey, Store.GetInt(StoredKeys.OldInstallTime));
        Store.Delete(StoredKeys.OldInstallVersion);
        Store.Delete(StoredKeys.OldInstallTime);

        // Checked after the move, so an install time carried over from the old key is kept and
        // only a new installation gets the present time.
        if (!Store.Has(FirstGameInstallTimeKey))
            Store.SetInt(FirstGameInstallTimeKey, CurrentTimestampInSeconds);
        Store.Flush();

        State.firstGameInstallAppVersion = Store.GetString(FirstGameInstallVersionKey);
        State.firstGameInstallTime = Store.GetInt(FirstGameInstallTimeKey);
    }

    private static void InitializeFirstGameInstallVersion(string appVersion)
    {
        // Left until the remote config has arrived, since that may replace the version. An
        // existing value is never overwritten here.
        if (!Store.Has(FirstGameInstallVersionKey))
            Store.SetString(FirstGameInstallVersionKey, appVersion);
        Store.Flush();
    }

    /// <summary>
    /// Puts the file's values back into a store that has lost them. A store with a device id always wins.
    /// </summary>
    private static void LoadSettings()
    {
        try
        {
            if (Runtime.Current.DataFolder.ReadText(corvennaSavePath) is not { } text)
                return;

            State.corvennaSavedSettings = LenientJson.Read<CorvennaSavedSettings>(text);
            // With an id present, the file is still read into State but the store stays as it is.
            if (!Store.Has(StoredKeys.DeviceId))
                State.corvennaSavedSettings.WriteTo(Store);
            Store.Flush();
        }
        catch (Exception error) when (error is JsonException || DataFolder.IsDiskFailure(error))
        {
            Runtime.Current.Log.Error("Error loading settings from JSON: " + error.Message);
        }
    }

    private static void SaveSettings()
    {
        Store.Flush();
        State.corvennaSavedSettings.ReadFrom(Store);

        // The disk may take longer than a frame.
        var (runtime, text) = (Runtime.Current, JsonText.Of(State.corvennaSavedSettings));
        // The text is made before scheduling, so the job does not touch settings that may change
        // meanwhile. Chaining on the previous write keeps an older text from landing over a newer
        // one.
        State.settingsWrite = runtime.Jobs.Schedule(() => Write(runtime, text), after: State.settingsWrite);
    }

    private static void Write(Runtime runtime, string text)
    {
        // A disk failure costs only the file copy, since SaveSettings has already flushed the
        // store.
        try
        {
            runtime.DataFolder.WriteText(corvennaSavePath, text);
        }
        catch (Exception error) when (DataFolder.IsDiskFailure(error))
        {
            runtime.Log.Error("Setting save exception: " + error.Message);
        }
    }
}
