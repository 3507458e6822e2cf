using Housecat.Engine;

namespace Housecat.Toolkit.Painting;

/// <summary>Numbers painters and paintables from one counter, starting at 1.</summary>
public static class IDGenerator
{
    public static int GetNext() => ++Runtime.Current.State<Counter>()._id;

    private sealed class Counter
    {
        public int _id;
    }
}
