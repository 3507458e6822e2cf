using System.IO.Hashing;
using System.Text;
using Housecat.Engine.Scenes;
using Housecat.Engine.Storage;
using Housecat.Game.Application.Services;
using Housecat.Game.Quests.Story;

namespace Housecat.Game.Quests.Progress;

/// <summary>Writes the whole progress record at every change, and reads it back for whoever asks.</summary>
public sealed class SaveLoadProgressService : Behaviour, IGlobalInitializable
{
    public const string SaveKey = "Save";

    /// <summary>
    /// Keeps a record that another version wrote. Without it every update would start the story over.
    /// </summary>
    internal bool IsNeedToMoveProgressToNewVersion = true;

    private readonly HashSet<string> _keptTexts = [];
    private QuestSystem _questSystem;
    private bool _wasPrefsModified;

    /// <summary>Asks everybody who has progress to write it into the new record.</summary>
    public event Action<SaveObject>? OnProgressSave;

    public bool IsTutorialEnded { get; set; }

    public bool IsSecretRoomOpened { get; set; }

    /// <summary>Why progress isn't kept, or wasn't.</summary>
    public StorageTrouble Trouble =>
        Settings.Trouble is StorageTrouble.None or StorageTrouble.FromLaterVersion && _keptTexts.Count > 0
            ? StorageTrouble.Lost
            : Settings.Trouble;

    /// <summary>Each is told once a run.</summary>
    public HashSet<StorageTrouble> ToldTroubles { get; } = [];

    public void Construct(QuestSystem questSystem) => _questSystem = questSystem;

    public void OnInitialize()
    {
        PreProcessSaveFile();
        if (LoadProgress() is { } record)
            (IsTutorialEnded, IsSecretRoomOpened) = (record.IsTutorialEnded, record.IsSecretRoomOpened);
    }

    public void ForgetMilestones() => IsTutorialEnded = IsSecretRoomOpened = false;

    public void SaveProgress()
    {
        var record = new SaveObject
        {
            IsTutorialEnded = IsTutorialEnded,
            IsSecretRoomOpened = IsSecretRoomOpened,
            BuildVersion = Application.Version,
        };
        OnProgressSave?.Invoke(record);
        Store(record);
        Report("Progress saved");
    }

    /// <summary>The stored record, a cleared copy of one that can't be used, or null if there is none.</summary>
    public SaveObject? LoadProgress()
    {
        var text = Settings.GetString(SaveKey, "");
        if (SaveObject.Parse(text) is not { } record)
        {
            Report("Save file not found");
            if (Settings.Has(SaveKey))
                KeepCopy(text);
            return null;
        }

        if (CheckSaveFileIntegrity(record) && CheckBuildDifference(record))
            return record;

        KeepCopy(text);
        return CreatingClearSaveObjectFromReference(record);
    }

    public bool CheckSaveFileIntegrity(SaveObject record)
    {
        Report(record.AreListsParallel ? "Check integrity success" : "Check integrity failed");
        return record.AreListsParallel;
    }

    /// <summary>Whether this version may use the record.</summary>
    public bool CheckBuildDifference(SaveObject record)
    {
        if (record.BuildVersion == Application.Version)
        {
            Report("Progress loaded");
            return true;
        }

        Report("Progress version is not equal to current version");
        if (IsNeedToMoveProgressToNewVersion)
            Report("Progress moved to new version");
        return IsNeedToMoveProgressToNewVersion;
    }

    /// <summary>The story starts over; the level, the experience and the milestones stay.</summary>
    public SaveObject CreatingClearSaveObjectFromReference(SaveObject record) =>
        new()
        {
            CurrentLevel = record.CurrentLevel,
            CurrentCollectedExperience = record.CurrentCollectedExperience,
            CurrentLevelExperience = record.CurrentLevelExperience,
            CurrentMoneyPackCount = record.CurrentMoneyPackCount,
            IsTutorialEnded = record.IsTutorialEnded,
            IsSecretRoomOpened = record.IsSecretRoomOpened,
            BuildVersion = Application.Version,
        };

    protected override void OnLateFrame()
    {
        if (_wasPrefsModified)
            Settings.Flush();
        _wasPrefsModified = false;
    }

    private void PreProcessSaveFile()
    {
        var text = Settings.GetString(SaveKey, "");
        if (SaveObject.Parse(text) is not { } record)
            return;

        // Every record of ours has a version. Anything else is somebody else's, and writing it back loses its keys.
        if (record.BuildVersion is null || !record.AreListsParallel)
            KeepCopy(text);
        else
        {
            if (IsFromLaterVersion(record))
                Settings.KeepOriginal();
            GarageMigration.Apply(record, _questSystem);
        }
        Store(record);
    }

    /// <summary>The next save drops whatever this version doesn't know.</summary>
    private bool IsFromLaterVersion(SaveObject record) =>
        record.Unknown is not null
        || record.BuildVersion != GarageMigration.OldVersion
            && Version.TryParse(record.BuildVersion, out var version)
            && Version.TryParse(Application.Version, out var ours)
            && version > ours;

    /// <summary>
    /// One event may save several times. Only the last record is whole, so the disk gets none before the frame's end.
    /// </summary>
    private void Store(SaveObject record)
    {
        Settings.SetString(SaveKey, record.ToJson());
        _wasPrefsModified = true;
    }

    /// <summary>
    /// The next save overwrites a text that can't be used, so it is put aside first, under a name of its own.
    /// </summary>
    private void KeepCopy(string text)
    {
        if (!_keptTexts.Add(text))
            return;

        var fingerprint = Convert.ToHexStringLower(XxHash32.Hash(Encoding.UTF8.GetBytes(text)));
        var name = $"unusable-progress-{fingerprint}.txt";
        try
        {
            DataFolder.WriteText(name, text);
            Log.Warning(
                $"The saved progress can't be used. Its text was kept as {Path.Combine(DataFolder.Root ?? "", name)}."
            );
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            // Then the whole file is, as soon as anything can be written.
            Settings.KeepOriginal();
            Log.Error(
                $"The saved progress can't be used, and no copy can be kept yet ({exception.Message}). It is: {text}"
            );
        }
    }

    private void Report(string message) => Log.Info($"<color=#FFA867>[SAVE LOAD PROGRESS SERVICE] {message}</color>");
}
