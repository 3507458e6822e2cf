using Housecat.Engine;
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    private const int Percent = 100;

    private static SeededRandom Dice => Runtime.Current.Random;

    public static float RandomBetween(this Vector2 vector) => Dice.Range(vector.X, vector.Y);

    public static float RandomBetween(float min, float max) => Dice.Range(min, max);

    /// <summary>Never the upper end.</summary>
    public static int RandomBetween(this (int X, int Y) vector) => Dice.Range(vector.X, vector.Y);

    /// <summary>Both ends are possible.</summary>
    public static int RandomBetweenInt(this Vector2 vector) => Dice.Range((int)vector.X, (int)vector.Y + 1);

    /// <summary>True in one per cent fewer cases than the chance says: never up to 1, always from 101.</summary>
    public static bool FlipACoin(int chance) => Dice.Range(1, Percent + 1) < chance;

    public static Vector3 RandomPoint(this Bounds bounds) =>
        bounds.Min + bounds.Size * new Vector3(Dice.Value, Dice.Value, Dice.Value);

    /// <summary>A direction that keeps away from the axes.</summary>
    public static Vector2 RandomPointOnUnitCircle()
    {
        var even = Dice.OnUnitCircle;
        return Vector2.Normalize(even + new Vector2(MathF.Sign(even.X), MathF.Sign(even.Y)));
    }

    /// <summary>The default value if there are no elements.</summary>
    public static T? Random<T>(this IEnumerable<T> array) => (array as IReadOnlyList<T> ?? [.. array]).Random(out _);

    /// <summary>An empty array gives index 0.</summary>
    public static T? Random<T>(this T[] array, out int index)
    {
        var element = ((IReadOnlyList<T>)array).Random(out index);
        index = Math.Max(0, index);
        return element;
    }

    /// <summary>An empty list gives index -1.</summary>
    public static T? Random<T>(this IReadOnlyList<T> array, out int ind)
    {
        ind = array.Count == 0 ? -1 : Dice.Range(0, array.Count);
        return ind < 0 ? default : array[ind];
    }

    /// <summary>Chances are per cent. A draw that falls on a boundary, or past them all, picks evenly.</summary>
    public static T? RandomByChance<T>(this IEnumerable<T> collection, Func<T, float> chanceProvider)
    {
        var elements = collection as T[] ?? [.. collection];
        var (draw, start) = (Dice.Range(0, Percent), 0f);
        foreach (var element in elements)
        {
            var end = start + chanceProvider(element);
            if (start < draw && draw < end)
                return element;
            start = end;
        }
        return elements.Random();
    }

    public static IEnumerable<T> RandomUnique<T>(this IEnumerable<T> source, int count) =>
        ShuffleIterator(source, Dice).Take(count);

    public static void Shuffle<T>(this IList<T> list) => Dice.Shuffle(list);

    public static IEnumerable<T> ShuffleIt<T>(this IEnumerable<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        return ShuffleIterator(source, Dice);
    }

    /// <summary>Copies the source at the first step, and draws each element only when it is asked for.</summary>
    public static IEnumerable<T> ShuffleIterator<T>(IEnumerable<T> source, SeededRandom rng)
    {
        var buffer = source.ToArray();
        for (var i = 0; i < buffer.Length; i++)
        {
            var drawn = rng.Range(i, buffer.Length);
            yield return buffer[drawn];
            buffer[drawn] = buffer[i];
        }
    }

    /// <summary>Up to k nearly equal, positive parts that add up to n, in random order.</summary>
    public static List<int> SplitNumber(int n, int k)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(k);
        List<int> parts = [.. Enumerable.Range(0, k).Select(i => n / k + (i < n % k ? 1 : 0)).Where(size => size > 0)];
        parts.Shuffle();
        return parts;
    }
}
