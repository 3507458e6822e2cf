namespace Housecat.Game.Actors.Planning;

/// <summary>A heap of fixed size, used from its max side or its min side. Plans depend on exactly how it breaks ties.</summary>
public sealed class MinMaxHeap<T>(int capacity)
{
    private const int Head = 1;
    private const float MaxSide = 1f;
    private const float MinSide = -1f;

    private readonly (T Key, float Value)[] _slots = new (T, float)[capacity + Head + 1];

    public int Count { get; private set; }

    public bool IsFull => Count == capacity;

    public T HeadKey => _slots[Head].Key;

    public float HeadValue => _slots[Head].Value;

    /// <summary>A full heap keeps the lower of the new item and its head.</summary>
    public void PushObjMax(T item, float value) => Push(item, value, MaxSide);

    public void PushObjMin(T item, float value) => Push(item, value, MinSide);

    public T PopObjMax() => Pop(MaxSide);

    public T PopObjMin() => Pop(MinSide);

    public void Clear() => Count = 0;

    private void Push(T item, float value, float side)
    {
        if (!IsFull)
        {
            _slots[++Count] = (item, value);
            for (var slot = Count; slot > Head && IsBelow(slot / 2, slot, side); slot /= 2)
                Swap(slot / 2, slot);
        }
        else if (value * side < HeadValue * side)
        {
            _slots[Head] = (item, value);
            SiftDown(side);
        }
    }

    private T Pop(float side)
    {
        var head = HeadKey;
        _slots[Head] = _slots[Count--];
        SiftDown(side);
        return head;
    }

    private void SiftDown(float side)
    {
        for (var slot = Head; 2 * slot <= Count; )
        {
            var (left, right) = (2 * slot, 2 * slot + 1);
            var child = right <= Count && IsBelow(left, right, side) ? right : left;
            if (!IsBelow(slot, child, side))
                return;

            Swap(slot, child);
            slot = child;
        }
    }

    private bool IsBelow(int a, int b, float side) => _slots[a].Value * side < _slots[b].Value * side;

    private void Swap(int a, int b) => (_slots[a], _slots[b]) = (_slots[b], _slots[a]);
}
