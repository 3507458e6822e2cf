namespace Housecat.Engine.Storage;

/// <summary>
/// Saves on a thread of its own. Of the versions handed in while it is busy, only the newest is written.
/// </summary>
internal sealed class SettingsWriter(SettingsFile file, Action<string> warn) : IDisposable
{
    /// <summary>Spares the disk when the game flushes in every frame.</summary>
    private static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(250);

    private readonly object _gate = new();
    private readonly ManualResetEventSlim _closing = new();
    private SettingValues _waiting = SettingValues.Empty();
    private SettingValues _writing = SettingValues.Empty();
    private bool _hasWaiting;
    private Thread? _thread;
    private bool _hasWarned;
    private volatile bool _lastWriteFailed;

    public bool LastWriteFailed => _lastWriteFailed;

    public void Submit(SettingValues values)
    {
        lock (_gate)
        {
            _waiting.CopyFrom(values);
            _hasWaiting = true;
            Monitor.Pulse(_gate);
        }
        if (_closing.IsSet)
            WriteUntilClosed();
        else if (_thread is null)
            (_thread = new Thread(WriteUntilClosed) { IsBackground = true, Name = "Settings" }).Start();
    }

    /// <summary>Finishes writing. Whatever is handed in afterwards is written at once.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            _closing.Set();
            Monitor.Pulse(_gate);
        }
        _thread?.Join();
    }

    private void WriteUntilClosed()
    {
        while (TakeWaiting())
        {
            try
            {
                file.Save(_writing);
                _lastWriteFailed = false;
            }
            catch (Exception exception) when (DataFolder.IsDiskFailure(exception))
            {
                if (!_hasWarned)
                    warn($"[Settings] Progress cannot be saved. {exception.Message}");
                _lastWriteFailed = _hasWarned = true;
            }
            _closing.Wait(Rest);
        }
    }

    private bool TakeWaiting()
    {
        lock (_gate)
        {
            while (!_hasWaiting && !_closing.IsSet)
                Monitor.Wait(_gate);
            if (!_hasWaiting)
                return false;
            (_writing, _waiting, _hasWaiting) = (_waiting, _writing, false);
            return true;
        }
    }
}
