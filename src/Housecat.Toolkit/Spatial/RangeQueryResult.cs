using System.Runtime.InteropServices;

namespace Housecat.Toolkit.Spatial;

/// <summary>The points that one query found, up to a fixed number.</summary>
public sealed class RangeQueryResult(int maxCount)
{
    private readonly int[] m_indices = new int[maxCount];

    public int Length { get; private set; }

    /// <summary>Where a batch job gathers all the points before the surplus is dropped.</summary>
    internal List<int> Gathered { get; } = [];

    public int this[int index] => m_indices.AsSpan(0, Length)[index];

    /// <summary>Keeps as many as there is room for.</summary>
    public void SetResults(List<int> list)
    {
        Length = Math.Min(m_indices.Length, list.Count);
        CollectionsMarshal.AsSpan(list)[..Length].CopyTo(m_indices);
    }

    public void Add(int value)
    {
        m_indices[Length] = value;
        Length++;
    }

    public int[] ToArray() => m_indices[..Length];

    public void Clear() => Length = 0;
}
