using System.Text.Json;

namespace Housecat.Engine.Storage;

/// <summary>
/// Reads and writes the settings, keeping the last good copy. A file that this run hasn't read is never overwritten: it
/// is set aside, and until that can be done another is written beside it.
/// </summary>
internal sealed class SettingsFile(DataFolder folder, Action<string> warn)
{
    public const string Name = "settings.json";
    public const string LastGoodName = "settings.last-good.json";

    /// <summary>Newer than the settings, which something kept from being replaced.</summary>
    public const string AheadName = "settings.ahead.json";

    /// <summary>Begun while no older file could be read. It gives way to them once one can be.</summary>
    public const string NewGameName = "settings.new-game.json";

    /// <summary>In the names of files that are as good as ever, but not in use.</summary>
    private const string Kept = "kept";

    /// <summary>Other programs may hold a file for a moment, to search or to copy it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(50);

    private readonly HashSet<string> _warnings = [];

    /// <summary>The files that this run has read or written.</summary>
    private readonly HashSet<string> _known = [];
    private volatile StorageTrouble _trouble;
    private volatile bool _isOriginalKept;
    private byte[] _original = [];
    private bool _isNewGame;

    /// <summary>What was found at the start, or since.</summary>
    public StorageTrouble Trouble =>
        _trouble == StorageTrouble.None && _isOriginalKept ? StorageTrouble.FromLaterVersion : _trouble;

    public SettingValues Load()
    {
        var deadline = DateTime.UtcNow + Patience;
        foreach (var name in new[] { AheadName, Name, LastGoodName })
        {
            var values = Read(name, out var trouble, deadline);
            if (_trouble != StorageTrouble.Unread && trouble != StorageTrouble.None)
                _trouble = trouble;
            if (values is null)
                continue;

            if (_trouble != StorageTrouble.None || name == LastGoodName)
            {
                _trouble = StorageTrouble.OlderCopyUsed;
                Warn($"Using {name}, the last good copy.");
            }
            else if (folder.Exists(NewGameName))
                _trouble = StorageTrouble.OldGameBack;
            return Begin(name, values);
        }

        _isNewGame = true;
        return Read(NewGameName, out _, deadline) is { } newGame ? Begin(NewGameName, newGame) : SettingValues.Empty();
    }

    /// <summary>Before anything more is written, the file is copied as it was read at the start.</summary>
    public void KeepOriginal() => _isOriginalKept = true;

    public void Save(SettingValues values)
    {
        if (_isOriginalKept && _original.Length > 0)
        {
            folder.WriteBytes(folder.FreeName($"{Name}.{Kept}"), _original);
            _original = [];
        }

        var json = values.ToJson();
        if (_isNewGame && IsOldGameThere())
        {
            Write(NewGameName, json);
            return;
        }

        try
        {
            Write(Name, json, keepOldAs: LastGoodName);
            _isNewGame = false;
            Remove(AheadName);
            Remove(NewGameName);
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            var instead = _isNewGame ? NewGameName : AheadName;
            Write(instead, json);
            Warn($"{Name} can't be replaced, so {instead} is written. {exception.Message}");
        }
    }

    /// <summary>In a file of their own, which nothing overwrites.</summary>
    public void KeepCopy(SettingValues values) => folder.WriteBytes(folder.FreeName($"{Name}.erased"), values.ToJson());

    private SettingValues Begin(string name, SettingValues values)
    {
        _known.Add(name);
        _original = values.Source;
        _isOriginalKept = values.Unknown.Count > 0;
        return values;
    }

    /// <summary>Looks again for what could not be read at the start.</summary>
    private bool IsOldGameThere()
    {
        foreach (var name in new[] { Name, LastGoodName })
        {
            if (Read(name, out _) is null)
                continue;
            _trouble = StorageTrouble.OldGameWaits;
            return true;
        }

        return folder.Exists(Name) || folder.Exists(LastGoodName);
    }

    private void Write(string name, byte[] json, string? keepOldAs = null)
    {
        SetUnreadAside(name);
        folder.WriteBytes(name, json, keepOldAs);
        _known.Add(name);
    }

    private void Remove(string name)
    {
        SetUnreadAside(name);
        folder.Delete(name);
    }

    private void SetUnreadAside(string name)
    {
        if (_known.Contains(name) || !folder.Exists(name))
            return;

        // If it turns out to be damaged, that has set it aside.
        Read(name, out _);
        if (folder.Exists(name))
            Warn($"{name} was kept as {folder.SetAside(name, Kept)}.");
    }

    private SettingValues? Read(string name, out StorageTrouble trouble, DateTime deadline = default)
    {
        while (true)
        {
            trouble = StorageTrouble.None;
            try
            {
                return folder.ReadBytes(name) is { } json ? SettingValues.Parse(json) : null;
            }
            catch (JsonException exception)
            {
                trouble = StorageTrouble.Lost;
                Warn($"{name} is damaged and {SetDamagedAside(name)}. {exception.Message}");
                return null;
            }
            catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
            {
                if (DateTime.UtcNow < deadline)
                {
                    Thread.Sleep(Pause);
                    continue;
                }

                trouble = StorageTrouble.Unread;
                Warn($"{name} can't be read. {exception.Message}");
                return null;
            }
        }
    }

    private string SetDamagedAside(string name)
    {
        try
        {
            return $"was set aside as {folder.SetAside(name, "damaged")}";
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            return "could not be set aside";
        }
    }

    /// <summary>Once, since a save is tried again and again.</summary>
    private void Warn(string message)
    {
        if (_warnings.Add(message))
            warn($"[Settings] {message}");
    }
}
