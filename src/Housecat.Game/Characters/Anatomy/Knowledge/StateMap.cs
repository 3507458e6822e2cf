using System.Runtime.InteropServices;

namespace Housecat.Game.Characters.Anatomy.Knowledge;

/// <summary>Values by state key; a missing key reads 0. Kept in key order, so that equal maps hash alike.</summary>
public sealed class StateMap(int capacity = 8)
{
    private readonly List<ActorState> _entries = new(capacity);

    public int Count => _entries.Count;

    public ReadOnlySpan<ActorState> Entries => CollectionsMarshal.AsSpan(_entries);

    public int this[int key]
    {
        get => IndexOf(key) is >= 0 and var index ? _entries[index].value : 0;
        set
        {
            var index = IndexOf(key);
            if (index >= 0)
                _entries[index] = new(key, value);
            else
                _entries.Insert(~index, new(key, value));
        }
    }

    /// <summary>The first writer of a key wins.</summary>
    public bool TryAdd(int key, int value)
    {
        var index = IndexOf(key);
        if (index < 0)
            _entries.Insert(~index, new(key, value));
        return index < 0;
    }

    public bool TryAdd(int key, bool value) => TryAdd(key, value ? 1 : 0);

    public bool ContainsKey(int key) => IndexOf(key) >= 0;

    /// <summary>The key is really there with that value: a missing key does not count as 0 here.</summary>
    public bool Contains(ActorState state) =>
        IndexOf(state.state) is >= 0 and var index && state.Compare(_entries[index].value);

    public bool Holds(ActorState state) => state.Compare(this[state.state]);

    /// <summary>An empty list always holds.</summary>
    public bool Holds(ReadOnlySpan<ActorState> states)
    {
        foreach (var state in states)
            if (!Holds(state))
                return false;
        return true;
    }

    public int CountHolding(ReadOnlySpan<ActorState> states)
    {
        var count = 0;
        foreach (var state in states)
            if (Holds(state))
                count++;
        return count;
    }

    public void Remove(int key)
    {
        if (IndexOf(key) is >= 0 and var index)
            _entries.RemoveAt(index);
    }

    public void Clear() => _entries.Clear();

    public void CopyFrom(StateMap other)
    {
        _entries.Clear();
        _entries.AddRange(other.Entries);
    }

    /// <summary>For a missing key, the complement of the place where it belongs.</summary>
    private int IndexOf(int key)
    {
        var entries = Entries;
        var (low, high) = (0, entries.Length - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            if (entries[middle].state == key)
                return middle;
            if (entries[middle].state < key)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return ~low;
    }
}
