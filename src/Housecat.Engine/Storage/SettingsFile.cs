using System.Text.Json;

namespace Housecat.Engine.Storage;

/// <summary>Reads and writes the settings, keeping the last good copy and never overwriting a damaged one.</summary>
internal sealed class SettingsFile(DataFolder folder)
{
    public const string Name = "settings.json";
    public const string LastGoodName = "settings.last-good.json";

    private bool _isBlocked;

    /// <summary>What <see cref="Load"/> found.</summary>
    public StorageTrouble Damage { get; private set; }

    public SettingValues Load(Action<string> warn)
    {
        if (Read(Name, warn) is { } values)
            return values;
        if (Read(LastGoodName, warn) is not { } lastGood)
            return SettingValues.Empty();

        Damage = StorageTrouble.OlderCopyUsed;
        warn("[Settings] Using the last good copy.");
        return lastGood;
    }

    public void Save(SettingValues values)
    {
        if (_isBlocked)
            throw new IOException("A damaged settings file is in the way.");
        folder.WriteBytes(Name, values.ToJson(), keepOldAs: LastGoodName);
    }

    /// <summary>In a file of their own, which nothing overwrites.</summary>
    public void KeepCopy(SettingValues values) => folder.WriteBytes(folder.FreeName($"{Name}.erased"), values.ToJson());

    private SettingValues? Read(string name, Action<string> warn)
    {
        try
        {
            return folder.ReadBytes(name) is { } json ? SettingValues.Parse(json) : null;
        }
        catch (Exception exception) when (exception is JsonException || DataFolder.IsDiskFailure(exception))
        {
            Damage = StorageTrouble.Lost;
            warn($"[Settings] {name} is damaged and {SetAside(name)}. {exception.Message}");
            return null;
        }
    }

    private string SetAside(string name)
    {
        try
        {
            return $"was set aside as {folder.SetAside(name)}";
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            _isBlocked = true;
            return "could not be set aside";
        }
    }
}
