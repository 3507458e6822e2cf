/*
 * Folds numbers one by one into a 64-bit hash that depends on their order, for telling whether a
 * plan has changed.
 */
using Housecat.Game.Characters.Anatomy.Knowledge;

namespace Housecat.Game.Characters.Anatomy.Planning;

/// <summary>FNV-1a over whole words. Anything empty hashes to 0.</summary>
public static class ActorsHashUtils
{
    private const ulong OffsetBasis = 0xcbf29ce484222325;
    private const ulong Prime = 0x100000001b3;

    public static ulong ComputeArrayFNVHash(ReadOnlySpan<int> array)
    {
        var hash = OffsetBasis;
        foreach (var item in array)
            hash = Mix(hash, item);
        // The length goes in last, as one more word.
        return array.IsEmpty ? 0 : Mix(hash, array.Length);
    }

    public static ulong ComputeHashMapFNVHash(StateMap map)
    {
        var hash = OffsetBasis;
        // Key and value are mixed separately, in the order of Entries.
        foreach (var (key, value) in map.Entries)
            hash = Mix(Mix(hash, key), value);
        return map.Count == 0 ? 0 : Mix(hash, map.Count);
    }

    /// <summary>
    /// Negative words are sign-extended, and the product is meant to wrap.
    /// </summary>
    private static ulong Mix(ulong hash, long word) => unchecked((hash ^ (ulong)word) * Prime);
}
