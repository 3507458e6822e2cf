namespace Housecat.Toolkit.Painting.Comparing;

/// <summary>A sum that job threads add to without sharing a cache line.</summary>
public sealed class NativePerThreadCounter
{
    private const int Slots = 128;
    private const int IntsInCacheLine = 16;

    private readonly int[] m_Counter = new int[Slots * IntsInCacheLine];

    public int Count
    {
        get => m_Counter.Sum();
        set
        {
            Array.Clear(m_Counter);
            m_Counter[0] = value;
        }
    }

    // The pool's thread ids can fall on one slot, hence the interlocked add.
    public void Increment(int amount = 1) =>
        Interlocked.Add(ref m_Counter[Environment.CurrentManagedThreadId % Slots * IntsInCacheLine], amount);
}
