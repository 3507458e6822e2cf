namespace Housecat.Testing;

public static class Allocation
{
    /// <summary>
    /// Bytes that this thread allocates in the action, at the least in eight goes: the runtime itself
    /// allocates a little now and then, such as a larger table of casts or a longer queue of jobs.
    /// </summary>
    public static long Of(Action action)
    {
        var least = long.MaxValue;
        for (var go = 0; go < 8 && least > 0; go++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        return least;
    }
}
