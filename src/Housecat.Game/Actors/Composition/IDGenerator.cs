using Housecat.Engine;

namespace Housecat.Game.Actors.Composition;

/// <summary>Counts up from 1.</summary>
public static class IDGenerator
{
    public static int GetNext() => ++Runtime.Current.State<Counter>().Id;

    private sealed class Counter
    {
        public int Id;
    }
}
