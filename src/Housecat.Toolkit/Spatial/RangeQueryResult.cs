using System.Runtime.InteropServices;

namespace Housecat.Toolkit.Spatial;

/// <summary>The points that one query found, up to a fixed number.</summary>
public sealed class RangeQueryResult(int maxCount)
{
    private readonly int[] _indices = new int[maxCount];

    public int Length { get; private set; }

    /// <summary>Where a batch job gathers all the points before the surplus is dropped.</summary>
    internal List<int> Gathered { get; } = [];

    public int this[int index] => _indices.AsSpan(0, Length)[index];

    /// <summary>Keeps as many as there is room for.</summary>
    public void SetResults(List<int> list)
    {
        Length = Math.Min(_indices.Length, list.Count);
        CollectionsMarshal.AsSpan(list)[..Length].CopyTo(_indices);
    }

    public void Add(int value)
    {
        _indices[Length] = value;
        Length++;
    }

    public int[] ToArray() => _indices[..Length];

    public void Clear() => Length = 0;
}
