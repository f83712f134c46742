/*
 * Checks the version rules of VersionedMap and the key, value and pair lists derived from it.
 * Writes that change nothing leave the version alone, and a burst counts as one step until derived
 * lists are in use. Those lists stay live and carry versions of their own.
 */
using zyv.core.data;

namespace Tests;

public sealed class VersionedMapTests
{
    /// <summary>
    /// Each case starts from a1 b2 at version 1. The same pairs in another order are no change and
    /// keep the old order. Clearing twice reads the version in between, as otherwise the two calls
    /// would merge into one step and prove nothing.
    /// </summary>
    private static readonly TestCaseData[] Writes =
    [
        Case("a burst of writes", map => { map.Add("c", 3); map["a"] = 5; map.Remove("b"); }, "a5 c3", 1),
        Case("the same value", map => map["a"] = 1, "a1 b2", 0),
        Case("removing a stranger", map => map.Remove("z"), "a1 b2", 0),
        Case("removing a wrong pair", map => ((IDictionary<string, int>)map).Remove(new KeyValuePair<string, int>("a", 2)), "a1 b2", 0),
        Case("adding a key twice", map => Assert.Throws<ArgumentException>(() => map.Add("a", 9)), "a1 b2", 0),
        Case("the same pairs", map => map.Set(new Dictionary<string, int> { ["b"] = 2, ["a"] = 1 }), "a1 b2", 0),
        Case("one other value", map => map.Set(new Dictionary<string, int> { ["a"] = 1, ["b"] = 7 }), "a1 b7", 1),
        Case("clearing twice", map => { map.Clear(); _ = map.Version; map.Clear(); }, "", 1),
    ];

    [TestCaseSource(nameof(Writes))]
    public void Only_real_changes_move_the_version(Action<VersionedMap<string, int>> write, string contents, int steps)
    {
        var map = TwoPairs();
        var view = new ReadOnlyVersionedMap<string, int>(map.AsReadOnly);

        write(map);

        Assert.That(string.Join(' ', view.Select(pair => pair.Key + pair.Value)), Is.EqualTo(contents));
        Assert.That(view.Version, Is.EqualTo(1 + steps));
    }

    [Test]
    public void Derived_lists_stay_live_and_move_only_when_their_own_contents_do()
    {
        var map = TwoPairs();
        // Taken before any write, so what they show later must come from the live map.
        var (keys, values, pairs) = (map.AsReadOnly.Keys, map.Values, map.AsList);
        var (keysBefore, valuesBefore) = (keys.Version, values.Version);

        // Only a value changes here, so the values list moves and the keys list does not.
        map["a"] = 4;
        Assert.That((keys.Version == keysBefore, values.Version == valuesBefore), Is.EqualTo((true, false)));

        map.Add("c", 3);
        map.Remove("b");
        Assert.That(keys, Is.EqualTo(new[] { "a", "c" }));
        Assert.That(values, Is.EqualTo(new[] { 4, 3 }));
        Assert.That(pairs, Is.EquivalentTo(map));
        // Three writes lead from 1 to 4, although Add and Remove follow each other with no read of
        // the map's version between them.
        Assert.That(map.Version, Is.EqualTo(4), "each write counts, now that lists hang on it");
    }

    /// <summary>
    /// The key "a" comes twice and the later 1 replaces the 0, where Add would throw; building
    /// still ends at version 1.
    /// </summary>
    private static VersionedMap<string, int> TwoPairs() =>
        new(new KeyValuePair<string, int>[] { new("a", 0), new("b", 2), new("a", 1) });

    private static TestCaseData Case(string name, Action<VersionedMap<string, int>> write, string contents, int steps) =>
        new TestCaseData(write, contents, steps).SetArgDisplayNames(name);
}
