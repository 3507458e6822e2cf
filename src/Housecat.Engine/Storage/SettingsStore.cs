namespace Housecat.Engine.Storage;

/// <summary>
/// Numbers and texts that outlast the run. A key read as another kind than it holds gives the fallback.
/// </summary>
public sealed class SettingsStore : IDisposable
{
    /// <summary>A key that is there until the player has been told.</summary>
    private const string ErasedMark = "Erased";

    private readonly SettingsFile _file;
    private readonly SettingValues _values;
    private readonly SettingsWriter? _writer;
    private readonly Action<string> _warn;
    private bool _isChanged;

    public SettingsStore(DataFolder folder, Action<string> warn)
    {
        _warn = warn;
        _file = new SettingsFile(folder, warn);
        _values = _file.Load();
        _writer = folder.Root is null ? null : new SettingsWriter(_file, warn);
    }

    /// <summary>
    /// A failure to write is over once a write succeeds. What was found at the start lasts for the run.
    /// </summary>
    public StorageTrouble Trouble =>
        _writer is { LastWriteFailed: true } ? StorageTrouble.NotWritten
        : _file.Trouble == StorageTrouble.None && Has(ErasedMark) ? StorageTrouble.Erased
        : _file.Trouble;

    public bool Has(string key) =>
        _values.Ints.ContainsKey(key) || _values.Floats.ContainsKey(key) || _values.Texts.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) => _values.Ints.GetValueOrDefault(key, fallback);

    public float GetFloat(string key, float fallback = 0f) => _values.Floats.GetValueOrDefault(key, fallback);

    public string GetString(string key, string fallback = "") => _values.Texts.GetValueOrDefault(key) ?? fallback;

    public void SetInt(string key, int value) => Set(_values.Ints, key, value);

    public void SetFloat(string key, float value) => Set(_values.Floats, key, value);

    public void SetString(string key, string value) => Set(_values.Texts, key, value);

    public void Delete(string key) => _isChanged |= _values.Remove(key);

    public void DeleteAll()
    {
        _values.CopyFrom(SettingValues.Empty());
        _isChanged = true;
    }

    /// <summary>
    /// Deletes everything, but keeps a copy beside the settings. False if that can't be written: then nothing is lost.
    /// </summary>
    /// <param name="beforehand">What must still read the old values, once it is sure that they go.</param>
    public bool Erase(Action? beforehand = null)
    {
        // Also after a failure: if the settings can't be written either, the player hears of it.
        _isChanged = true;
        try
        {
            _file.KeepCopy(_values);
        }
        catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
        {
            _warn($"[Settings] Nothing was erased, since no copy can be kept. {exception.Message}");
            return false;
        }

        beforehand?.Invoke();
        DeleteAll();
        _values.Ints[ErasedMark] = 1;
        return true;
    }

    /// <summary>The player knows of it, and need not be told again.</summary>
    public void ConfirmErased() => Delete(ErasedMark);

    /// <summary>
    /// For a file that holds more than this version can use: before anything more is written, it is copied as it was.
    /// </summary>
    public void KeepOriginal()
    {
        _file.KeepOriginal();
        _isChanged = true;
    }

    /// <summary>Has the present values written soon, off the frame. Cheap enough to call in every frame.</summary>
    public void Flush()
    {
        if (_isChanged || _writer is { LastWriteFailed: true } || _file.Trouble == StorageTrouble.Unread)
            _writer?.Submit(_values);
        _isChanged = false;
    }

    /// <summary>Writes what is not yet written, and waits for it.</summary>
    public void Dispose()
    {
        _writer?.Dispose();
        Flush();
    }

    private void Set<T>(Dictionary<string, T> table, string key, T value)
    {
        if (table.TryGetValue(key, out var old) && EqualityComparer<T>.Default.Equals(old, value))
            return;
        _values.Remove(key);
        table[key] = value;
        _isChanged = true;
    }
}
