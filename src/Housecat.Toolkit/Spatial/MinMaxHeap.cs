/*
 * A binary heap in two parallel arrays, where the children of slot n are 2n and 2n + 1, so slot 0
 * stays unused. One Push and one Pop serve both orders, as a sign of -1 turns each comparison
 * round. Copies share the arrays, so pass it by reference and dispose of it once.
 */
using System.Buffers;

namespace Housecat.Toolkit.Spatial;

/// <summary>Keys ordered by a value, in borrowed arrays that grow. Use either its Min or its Max operations.</summary>
internal struct MinMaxHeap<T>(int capacity) : IDisposable
{
    private const int Head = 1;

    private T[] _keys = ArrayPool<T>.Shared.Rent(capacity + Head);
    private float[] _values = ArrayPool<float>.Shared.Rent(capacity + Head);

    public int Count { get; private set; }

    /// <summary>
    /// Meaningful only while Count is above 0, since rented arrays hold leftovers.
    /// </summary>
    public readonly float HeadValue => _values[Head];

    public void PushObjMax(T key, float value) => Push(key, value, 1f);

    public void PushObjMin(T key, float value) => Push(key, value, -1f);

    public T PopObjMax() => Pop(1f);

    public T PopObjMin() => Pop(-1f);

    public readonly void Dispose()
    {
        ArrayPool<T>.Shared.Return(_keys);
        ArrayPool<float>.Shared.Return(_values);
    }

    private static void MakeRoom<TItem>(ref TItem[] array, int index)
    {
        if (index < array.Length)
            return;
        // Doubling is enough because the index grows by one at a time.
        var larger = ArrayPool<TItem>.Shared.Rent(array.Length * 2);
        array.CopyTo(larger, 0);
        ArrayPool<TItem>.Shared.Return(array);
        array = larger;
    }

    private void Push(T key, float value, float sign)
    {
        var at = ++Count;
        MakeRoom(ref _keys, at);
        MakeRoom(ref _values, at);
        for (; at > Head && _values[at / 2] * sign < value * sign; at /= 2)
            (_keys[at], _values[at]) = (_keys[at / 2], _values[at / 2]);
        (_keys[at], _values[at]) = (key, value);
    }

    /// <summary>
    /// Needs a Count above 0. The last entry refills the gap at the head: from 9, 5, 7, 2 in Max
    /// order, 7 moves up and 2 takes its slot, leaving 7, 5, 2.
    /// </summary>
    private T Pop(float sign)
    {
        var (head, key, value) = (_keys[Head], _keys[Count], _values[Count]);
        Count--;
        var at = Head;
        for (var child = at * 2; child <= Count; at = child, child *= 2)
        {
            if (child < Count && _values[child] * sign < _values[child + 1] * sign)
                child++;
            if (value * sign >= _values[child] * sign)
                break;
            (_keys[at], _values[at]) = (_keys[child], _values[child]);
        }
        (_keys[at], _values[at]) = (key, value);
        return head;
    }
}
