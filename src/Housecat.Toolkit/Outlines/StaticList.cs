/*
 * Keeps its items packed at the front of an array and has each store its own slot, so that removal
 * needs no search. RemoveSwapBack fills the gap with the last item, which changes the order. Add,
 * RemoveSwapBack and Sort write the slots back to the items, so an item can't be in two such lists
 * at once.
 */
namespace Housecat.Toolkit.Outlines;

/// <summary>A list whose elements keep their own index, so that removing one takes constant time.</summary>
public sealed class StaticList<T>(int capacity)
    where T : class, IStaticListElement
{
    /// <summary>
    /// At least 1, since doubling a length of 0 would never make room.
    /// </summary>
    private T[] _array = new T[Math.Max(1, capacity)];

    public int Lenght { get; private set; }

    public int Capacity => _array.Length;

    public ReadOnlySpan<T> Elements => _array.AsSpan(0, Lenght);

    public T this[int index]
    {
        get => _array[index];
        set => _array[index] = value;
    }

    /// <summary>Doesn't check whether the item is listed already.</summary>
    public void Add(T item)
    {
        _array[Lenght] = item;
        item.ElementIndex = Lenght++;
        item.AddedToList = true;
        // Growing as soon as the array is full leaves a free slot for the next Add.
        if (Lenght == Capacity)
            IncreaseCapacity();
    }

    public void RemoveSwapBack(T item)
    {
        if (!item.AddedToList)
            return;
        item.AddedToList = false;
        var last = _array[--Lenght];
        // If the item is itself the last, it is put back here for a moment and then cleared below.
        _array[item.ElementIndex] = last;
        last.ElementIndex = item.ElementIndex;
        Array.Clear(_array, Lenght, 1);
    }

    public void IncreaseCapacity() => Array.Resize(ref _array, Capacity * 2);

    public void Sort(Comparison<T> comparer)
    {
        _array.AsSpan(0, Lenght).Sort(comparer);
        for (var i = 0; i < Lenght; i++)
            _array[i].ElementIndex = i;
    }
}
