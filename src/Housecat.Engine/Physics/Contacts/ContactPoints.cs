using System.Runtime.CompilerServices;

namespace Housecat.Engine.Physics.Contacts;

/// <summary>The first few points of a collision, held by value so that a handler may keep them.</summary>
internal struct ContactPoints
{
    private const int Capacity = 4;

    private Slots _slots;

    public int Count { get; private set; }

    public readonly ContactPoint this[int index] =>
        index < Count ? _slots[index] : throw new ArgumentOutOfRangeException(nameof(index));

    public void Add(ContactPoint point)
    {
        if (Count < Capacity)
            _slots[Count++] = point;
    }

    [InlineArray(Capacity)]
    private struct Slots
    {
        private ContactPoint _first;
    }
}
