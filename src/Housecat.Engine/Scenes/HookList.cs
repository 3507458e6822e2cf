using Housecat.Engine.Logging;

namespace Housecat.Engine.Scenes;

/// <summary>The behaviours that override one hook, by execution order and then by when they were enabled.</summary>
internal sealed class HookList(Hooks hook, Log log)
{
    private readonly List<Entry> _entries = [];
    private readonly List<Entry> _joining = [];

    public Hooks Hook => hook;

    /// <summary>Joins from the next run on. Nobody leaves: disabling a behaviour makes its entry stale.</summary>
    public void Add(Behaviour behaviour)
    {
        // A rare hook could otherwise pile up entries, and keep dead scenes alive, between its runs.
        if (_joining.Count == _joining.Capacity)
            _joining.RemoveAll(static entry => entry.IsStale);
        _joining.Add(new(behaviour, behaviour.EnableEpoch));
    }

    public void Run()
    {
        Admit();
        var hasStale = false;
        for (var i = 0; i < _entries.Count; i++)
        {
            var entry = _entries[i];
            if (entry.IsStale)
            {
                hasStale = true;
                continue;
            }

            try
            {
                entry.Behaviour.Call(hook);
            }
            catch (Exception exception)
            {
                log.Exception(exception, entry.Behaviour);
            }
        }

        if (hasStale)
            DropStale();
    }

    public void DropStale()
    {
        _entries.RemoveAll(static entry => entry.IsStale);
        _joining.RemoveAll(static entry => entry.IsStale);
    }

    private void Admit()
    {
        foreach (var entry in _joining)
        {
            var index = _entries.Count;
            while (index > 0 && _entries[index - 1].Behaviour.Traits.Order > entry.Behaviour.Traits.Order)
                index--;
            _entries.Insert(index, entry);
        }

        _joining.Clear();
    }

    private readonly record struct Entry(Behaviour Behaviour, int Epoch)
    {
        public bool IsStale => Behaviour.EnableEpoch != Epoch;
    }
}
