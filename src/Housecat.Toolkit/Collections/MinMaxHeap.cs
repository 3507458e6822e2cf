/*
 * Implements a binary heap over two parallel arrays rented from the shared pool. Push and Pop
 * serve both directions by multiplying values by a side of 1 or -1 before comparing them, so the
 * side must not change while the heap holds keys. Copies of the struct share the arrays but not
 * Count, so pass it by reference and dispose of it once.
 */
using System.Buffers;

namespace Housecat.Toolkit.Collections;

/// <summary>
/// Keys ordered by a value, in borrowed arrays. Use either its Min or its Max operations. Plans depend on exactly how
/// it breaks ties.
/// </summary>
/// <param name="grows">
/// Otherwise a full heap drops its head for a key that would come after it, and refuses others.
/// </param>
public struct MinMaxHeap<T>(int capacity, bool grows = false) : IDisposable
{
    /// <summary>
    /// Slot 0 stays unused, so that the children of slot n are 2n and 2n + 1 and its parent is n /
    /// 2.
    /// </summary>
    private const int Head = 1;
    private const float MaxSide = 1f;
    private const float MinSide = -1f;

    private T[] _keys = ArrayPool<T>.Shared.Rent(capacity + Head);
    private float[] _values = ArrayPool<float>.Shared.Rent(capacity + Head);

    public int Count { get; private set; }

    public readonly bool IsFull => !grows && Count == capacity;

    public readonly T HeadKey => _keys[Head];

    public readonly float HeadValue => _values[Head];

    public void PushObjMax(T key, float value) => Push(key, value, MaxSide);

    public void PushObjMin(T key, float value) => Push(key, value, MinSide);

    public T PopObjMax() => Pop(MaxSide);

    public T PopObjMin() => Pop(MinSide);

    public void Clear() => Count = 0;

    public readonly void Dispose()
    {
        ArrayPool<T>.Shared.Return(_keys);
        ArrayPool<float>.Shared.Return(_values);
    }

    private static void MakeRoom<TItem>(ref TItem[] array, int index)
    {
        // A rented array can be longer than asked for, so the two may have to grow at different
        // times.
        if (index < array.Length)
            return;
        var larger = ArrayPool<TItem>.Shared.Rent(array.Length * 2);
        array.CopyTo(larger, 0);
        ArrayPool<TItem>.Shared.Return(array);
        array = larger;
    }

    private void Push(T key, float value, float side)
    {
        if (IsFull)
        {
            // A full Max heap of three with head 9 gives it up for a 5 but turns away a 12, so it
            // keeps the three smallest values.
            if (value * side < HeadValue * side)
                SinkFromHead(key, value, side);
            return;
        }

        var at = ++Count;
        MakeRoom(ref _keys, at);
        MakeRoom(ref _values, at);
        // Smaller parents move down to open a slot; an equal parent stays above the newer key.
        for (; at > Head && _values[at / 2] * side < value * side; at /= 2)
            (_keys[at], _values[at]) = (_keys[at / 2], _values[at / 2]);
        (_keys[at], _values[at]) = (key, value);
    }

    private T Pop(float side)
    {
        // Needs a Count above 0. The last key gives up its slot and sinks from the head.
        var (head, key, value) = (_keys[Head], _keys[Count], _values[Count]);
        Count--;
        SinkFromHead(key, value, side);
        return head;
    }

    private readonly void SinkFromHead(T key, float value, float side)
    {
        var at = Head;
        for (var child = at * 2; child <= Count; at = child, child *= 2)
        {
            // Of two equal children the left one moves up.
            if (child < Count && _values[child] * side < _values[child + 1] * side)
                child++;
            if (value * side >= _values[child] * side)
                break;
            (_keys[at], _values[at]) = (_keys[child], _values[child]);
        }
        (_keys[at], _values[at]) = (key, value);
    }
}
