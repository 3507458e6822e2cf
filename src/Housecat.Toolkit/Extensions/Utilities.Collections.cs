/*
 * Reshapes lists, untyped sequences and arrays. To2DArray undoes To1DArray when given the same
 * width and height, because both let the second index run fastest.
 */
using System.Collections;

namespace Housecat.Toolkit.Extensions;

public static partial class Utilities
{
    /// <summary>
    /// A size below 1 counts as 1, and the last list may be shorter.
    /// </summary>
    public static IEnumerable<List<T>> Split<T>(this IReadOnlyList<T> array, int size) =>
        array.Chunk(Math.Max(1, size)).Select(chunk => chunk.ToList());

    public static void AddRange<T>(this HashSet<T> hashSet, IEnumerable<T> range) => hashSet.UnionWith(range);

    public static IEnumerable<T> ConvertElements<T>(this IEnumerable source, Func<object, T> converter) =>
        source.Cast<object>().Select(converter);

    public static T[] ToArray<T>(Array array) => [.. array.Cast<T>()];

    /// <summary>Row by row.</summary>
    public static T[] To1DArray<T>(this T[,] input) => ToArray<T>(input);

    /// <summary>
    /// The input needs at least width * height items, and any beyond that are ignored. With height
    /// 3, item 4 lands at [1, 1].
    /// </summary>
    public static T[,] To2DArray<T>(this T[] input, int width, int height)
    {
        var grid = new T[Math.Max(0, width), height];
        for (var i = 0; i < grid.Length; i++)
            grid[i / height, i % height] = input[i];
        return grid;
    }

    /// <summary>
    /// Builds a new array and stores it in the caller's variable, so other references still see the
    /// old one.
    /// </summary>
    public static void RemoveAt<T>(ref T[] arr, int index) => arr = [.. arr.AsSpan(0, index), .. arr.AsSpan(index + 1)];
}
