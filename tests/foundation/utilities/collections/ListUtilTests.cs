/*
 * Checks the collection helpers: extremes, shuffling, sequence builders, gaps, set operations and
 * chained comparers. Most sequence builders share one table, in which Case pairs a result with its
 * expected text and one test renders each inner sequence in parentheses. The seeded shuffle is
 * compared with ShuffledByHand, which repeats the random number generator step by step. The named
 * items and byKey serve the tests on extremes and on ordering.
 */
using Utils;
using Utils.commands;
using Vesk.utils;

namespace Tests.utilities.collections;

public class ListUtilTests
{
    /// <summary>
    /// A and D share the key 3, B and C the key 5, so the names reveal which of two equal items was
    /// chosen.
    /// </summary>
    private static readonly (string Name, int Key)[] named = [("A", 3), ("B", 5), ("C", 5), ("D", 3)];
    private static readonly IComparer<(string Name, int Key)> byKey = ComparisonUtil.OrderingOn(((string Name, int Key) item) => item.Key);

    [Test]
    public void The_first_of_equal_extremes_is_chosen_and_all_can_be_had()
    {
        Assert.That((named.MaxBy(byKey).Name, named.MinBy(byKey).Name), Is.EqualTo(("B", "A")));
        Assert.That(named.AllMaxBy(byKey).Select(item => item.Name), Is.EqualTo(new[] { "B", "C" }));
        Assert.That(named.AllMinBy(byKey).Select(item => item.Name), Is.EqualTo(new[] { "A", "D" }));
    }

    [Test]
    public void Nothing_has_no_extreme()
    {
        int[] nothing = [];

        Assert.That(() => nothing.MaxBy(Comparer<int>.Default), Throws.InvalidOperationException.With.Message.EqualTo("No elements in IEnumerable for MaxBy"));
        Assert.That(nothing.MinByOrElse(Comparer<int>.Default, 9), Is.EqualTo(9));
        // With a fallback, a null collection is treated like an empty one.
        Assert.That(((int[]?)null).MaxOrElse(() => 9), Is.EqualTo(9));
    }

    [Test]
    public void A_seeded_shuffle_keeps_its_order_forever()
    {
        var list = Enumerable.Range(0, 10).ToList();

        // Shuffles from index 3 onwards, so the first three numbers must stay in place.
        list.Shuffle(3, seed: 7);

        Assert.That(list, Is.EqualTo(ShuffledByHand(10, 3, 7)));
        Assert.That(list.Take(3), Is.EqualTo(new[] { 0, 1, 2 }));
    }

    /// <summary>
    /// An empty text means no sequence at all, "()" one sequence that is empty: no numbers have one
    /// permutation, but asking for combinations of 0 yields none. In the traversal, node 1 has the
    /// children 2 and 3, and 2 has 4 and 5, so children come before their parent: 4 5 2 3 1.
    /// TakeWhere has to stop at its second hit, or it would walk on through two billion numbers.
    /// </summary>
    private static readonly TestCaseData[] sequences =
    [
        Case("(1 2)(2 3)(3 4)", new[] { 1, 2, 3, 4 }.Windows(2).Select(window => window.ToArray())),
        Case("", new[] { 1, 2 }.Windows(3).Select(window => window.ToArray())),
        Case("(1 2 3)(4 5 6)(7)", Enumerable.Range(1, 7).Batches(3)),
        Case("(1 2)(1 3)(2 3)", new[] { 1, 2, 3 }.Combinations(2)),
        Case("", new[] { 1, 2, 3 }.Combinations(0)),
        Case("(1 1)(1 2)(1 3)(2 2)(2 3)(3 3)", new[] { 1, 2, 3 }.CombinationsWithRepetition(2)),
        Case("(1 2 3)(2 1 3)(2 3 1)(1 3 2)(3 1 2)(3 2 1)", new[] { 1, 2, 3 }.Permutations()),
        Case("()", Array.Empty<int>().Permutations()),
        Case("(1 8)(1 9)(2 8)(2 9)", new[] { new[] { 1, 2 }, [8, 9] }.CartesianProduct()),
        Case("()", Array.Empty<int[]>().CartesianProduct()),
        Case("(1 9 2 3)", new[] { new[] { 1, 2, 3 }.Interleave([9]) }),
        Case("(4 5 2 3 1)", new[] { ListUtil.PostOrderTraversal(1, node => node switch { 1 => [2, 3], 2 => [4, 5], _ => [] }) }),
        Case("(1 2 1 2 1)", new[] { new[] { 1, 2 }.Repeated().Take(5) }),
        Case("()", new[] { Array.Empty<int>().Repeated() }),
        Case("(1 3)", new[] { new[] { 1, 2, 2, 3 }.Without([2, 2, 9]) }),
        Case("(2 4)", new[] { Enumerable.Range(1, int.MaxValue).TakeWhere(n => n % 2 == 0, 2) }),
    ];

    [TestCaseSource(nameof(sequences))]
    public void Sequences_come_in_their_order(IEnumerable<IEnumerable<int>> actual, string expected) =>
        Assert.That(string.Concat(actual.Select(part => $"({string.Join(' ', part)})")), Is.EqualTo(expected));

    [Test]
    public void Gaps_know_their_neighbours()
    {
        // A list of n items has n + 1 gaps, each given as its index, the item before it and the
        // item after it, with null at both ends.
        Assert.That(new[] { "a", "b" }.RefGaps(), Is.EqualTo(new[] { (0, null, "a"), (1, "a", "b"), (2, "b", null) }));
        Assert.That(new[] { 4 }.Gaps(), Is.EqualTo(new (int, int?, int?)[] { (0, null, 4), (1, 4, null) }));
    }

    /// <summary>
    /// "xxy" and "xyy" have the same length and the same letters, and differ only in how often each
    /// occurs.
    /// </summary>
    [TestCase("xxy", "xyy", false)]
    [TestCase("xy", "yx", true)]
    [TestCase("xy", "xyy", false)]
    public void Contents_are_compared_with_their_number(string a, string b, bool same) =>
        Assert.That(a.ToList().HasSameContents(b.ToList()), Is.EqualTo(same));

    [Test]
    public void Unions_and_differences_change_the_collection_itself()
    {
        var set = new VersionedSet<int>([1, 2]);

        // {1, 2} grows to {1, 2, 3}, then loses 1; the 8 was never in it and is ignored.
        set.NonAllocatingUnionWith(new List<int> { 2, 3 });
        set.NonAllocatingExceptWith(new HashSet<int> { 1, 8 });

        Assert.That(set, Is.EquivalentTo(new[] { 2, 3 }));
    }

    [Test]
    public void Orders_are_chained_without_touching_the_first_chain()
    {
        var byName = ComparisonUtil.OrderingOn(((string Name, int Key) item) => item.Name);
        // The second comparer looks at the same key as the first, so items with equal keys remain
        // tied in this chain.
        var chain = byKey.Descending().ThenBy(byKey);
        var longer = chain.ThenBy(byName.Descending());

        Assert.That(named.Order(longer).Select(item => item.Name), Is.EqualTo(new[] { "C", "B", "D", "A" }));
        // B and C must still tie here. If ThenBy had added the name to the chain itself instead of
        // returning a new one, they would differ.
        Assert.That(chain.Compare(named[1], named[2]), Is.Zero);
    }

    [Test]
    public void Counts_of_two_dictionaries_add_up()
    {
        var sum = new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 }.AddCounts(new Dictionary<string, int> { ["b"] = 3, ["c"] = 4 });

        Assert.That(sum, Is.EquivalentTo(new Dictionary<string, int> { ["a"] = 1, ["b"] = 5, ["c"] = 4 }));
    }

    /// <summary>
    /// Takes the expected text first so that the table reads easily, then swaps the two into the
    /// order of the test's parameters.
    /// </summary>
    private static TestCaseData Case(string expected, IEnumerable<IEnumerable<int>> actual) => new(actual, expected);

    /// <summary>The generator written out, so that a change of the class library's would show.</summary>
    private static List<int> ShuffledByHand(int count, int start, int seed)
    {
        const int largest = int.MaxValue;
        // Slots 1 to 55 are used and slot 0 stays idle, which keeps the index arithmetic below
        // simple.
        var table = new int[56];
        int last = 161803398 - seed, next = 1;
        table[55] = last;
        for (var i = 1; i < 55; i++)
        {
            // 21 and 55 share no divisor, so i from 1 to 54 reaches each slot from 1 to 54 exactly
            // once: 21, 42, 8 and so on.
            var at = 21 * i % 55;
            table[at] = next;
            // Each value is the difference of the two before it, lifted by largest when negative.
            // With seed 7 the values run 161803391, 1, 161803390, and then 1 - 161803390 +
            // 2147483647 = 1985680258.
            next = last - next < 0 ? last - next + largest : last - next;
            last = table[at];
        }
        for (var round = 0; round < 4; round++)
        {
            for (var i = 1; i < 56; i++)
            {
                // Subtracts the slot 31 places further on, wrapping from 55 to 1: slot 1 uses 32,
                // slot 25 uses 1. Slots are changed in place, so later ones already see new
                // values.
                table[i] = unchecked(table[i] - table[1 + (i + 30) % 55]);
                table[i] += table[i] < 0 ? largest : 0;
            }
        }

        var list = Enumerable.Range(0, count).ToList();
        // Both are advanced before use, so the first draw takes slots 1 and 22, and the two stay
        // 21 apart around the ring.
        int p = 0, q = 21;
        for (var end = count; start < end;)
        {
            p = p == 55 ? 1 : p + 1;
            q = q == 55 ? 1 : q + 1;
            var draw = table[p] - table[q];
            // Keeps the draw between 0 and largest - 1. At largest itself the fraction below would
            // reach 1 and the index would fall outside the open range.
            draw = draw == largest ? largest - 1 : draw < 0 ? draw + largest : draw;
            table[p] = draw;
            // Scales the draw to an index from start to end - 1: with 3 and 10 it lies between 3
            // and 9. It must be computed before end is lowered, after which end is the last open
            // slot and receives the drawn item.
            var drawn = start + (int)(draw * (1.0 / largest) * (end - start));
            end--;
            (list[drawn], list[end]) = (list[end], list[drawn]);
        }
        return list;
    }
}
