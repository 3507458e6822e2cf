using Housecat.Engine.Logging;

namespace Housecat.Game.Application.Updates;

/// <summary>The callbacks of one type, in an array that never grows.</summary>
internal sealed class UpdateList(PersistentUpdateType type, int capacity, Log log)
{
    private readonly UpdateCall[] _calls = new UpdateCall[capacity];
    private int _count;

    public void Add(Action method, UpdateHandle handle)
    {
        if (_count == _calls.Length)
        {
            log.Error($"[PersistentUpdateService] Updates of type {type} exceed maximum count");
            return;
        }

        if (handle[type] >= 0)
            return;

        handle[type] = _count;
        _calls[_count++] = new(method, handle);
    }

    public void Remove(UpdateHandle handle)
    {
        // After a scene load, a handle's slot is stale and may since have gone to somebody else.
        var slot = handle[type];
        if (slot < 0 || _calls[slot].UpdateHandle != handle)
            return;

        var last = _calls[--_count];
        _calls[slot] = last;
        last.UpdateHandle[type] = slot;
        _calls[_count] = default;
        handle[type] = UpdateHandle.NotRegistered;
    }

    /// <summary>A callback added meanwhile joins this run; one moved back by a removal misses it.</summary>
    public void Run()
    {
        for (var i = 0; i < _count; i++)
            log.Guard(_calls[i].Method, _calls[i].UpdateHandle.LinkedObject);
    }

    public void Clear()
    {
        Array.Clear(_calls, 0, _count);
        _count = 0;
    }
}
