/*
 * Covers the bounded heap, the random pickers, the shuffling and splitting helpers, and the
 * dictionary that is stored as two arrays. The tests are independent, and those that draw random
 * values check ranges, contents or frequencies instead of exact sequences.
 */
using Housecat.Testing;
using Housecat.Toolkit.Collections;
using Housecat.Toolkit.Extensions;

namespace Housecat.Toolkit.Tests.Extensions;

public sealed class CollectionTests
{
    [Fact]
    public void A_full_heap_drops_its_best_item_for_a_worse_one_and_refuses_a_better_one()
    {
        var heap = new MinMaxHeap<char>(capacity: 4);
        // The first four items fill the heap. Then e (1) pushes out c (9), the highest value, and
        // f (5) is refused because the highest value left is 2. Items of equal value come out in
        // heap order, not in the order they went in.
        foreach (var (item, value) in new[] { ('a', 2f), ('b', 2f), ('c', 9f), ('d', 2f), ('e', 1f), ('f', 5f) })
            heap.PushObjMax(item, value);

        Assert.Equal("bdae", string.Concat(Enumerable.Range(0, heap.Count).Select(_ => heap.PopObjMax())));
    }

    [Fact]
    public void Random_choices_stay_in_their_ranges_and_follow_their_weights()
    {
        using var test = new TestRuntime();
        Assert.Equal([2, 3, 4], Draws(() => new Vector2(2.9f, 4.9f).RandomBetweenInt()).Distinct().Order());
        Assert.Equal([3], Draws(() => (3, 4).RandomBetween()).Distinct());
        Assert.DoesNotContain(true, Draws(() => Utilities.FlipACoin(1) || !Utilities.FlipACoin(101)));
        // About 300 of the 1000 draws should be 30. The margin of 60 is roughly four standard
        // deviations, so a failure by chance is rare.
        Assert.InRange(
            Draws(() => new[] { 30, 70 }.RandomByChance(chance => chance)).Count(pick => pick == 30),
            240,
            360
        );
        Assert.Equal((0, 0), (Array.Empty<int>().Random(out var inArray), inArray));
        Assert.Equal((0, -1), (new List<int>().Random(out var inList), inList));

        static IEnumerable<T> Draws<T>(Func<T> draw) => Enumerable.Range(0, 1000).Select(_ => draw());
    }

    [Fact]
    public void Shuffles_and_splits_lose_nothing()
    {
        using var test = new TestRuntime();
        var numbers = Enumerable.Range(0, 20).ToArray();
        Assert.NotEqual(numbers, numbers.ShuffleIt());
        // Comparing with numbers again also shows that shuffling left the source in order. Asking
        // for 99 of 20 items yields the 20 there are.
        Assert.Equal(numbers, numbers.RandomUnique(99).Order());
        Assert.Equal(3, numbers.RandomUnique(3).Distinct().Count());
        Assert.Throws<ArgumentNullException>(() => Utilities.ShuffleIt<int>(null!));
        Assert.Equal([3, 3, 4], Utilities.SplitNumber(10, 3).Order());
        Assert.Empty(Utilities.SplitNumber(-7, 3));
        Assert.Equal([8, 8, 4], numbers.ToList().Split(8).Select(chunk => chunk.Count));
        Assert.Equal(7, numbers.To2DArray(4, 5)[1, 2]);
        Assert.Equal(numbers, numbers.To2DArray(4, 5).To1DArray());
    }

    [Fact]
    public void A_dictionary_is_rebuilt_from_its_arrays_unless_they_do_not_match()
    {
        var stored = new SerializableDictionary<string, int, SerializableDictionary.Storage<int>>
        {
            ["a"] = 1,
            ["b"] = 2,
            ["c"] = 3,
        };
        stored.OnBeforeSerialize();
        stored.m_keys = ["a"];
        stored.OnAfterDeserialize();
        Assert.Equal(3, stored.Count);

        // The refused load kept the values 1, 2 and 3, which now pair with these keys, so the
        // later "a" overwrites 1 with 3.
        stored.m_keys = ["a", "b", "a"];
        stored.OnAfterDeserialize();
        Assert.Equal([new("a", 3), new("b", 2)], stored.ToArray());
        Assert.Null(stored.m_values);
    }
}
