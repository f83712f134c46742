/*
 * Pins down when a VersionedList moves its version: on real changes only, with writes made between
 * two reads of the version counting as one step. A table of writes runs against the same starting
 * list and is checked through a view of a view. Further tests cover the comparer, views that
 * refill themselves on reading, and allocations.
 */
using zyv.core.data;

namespace Tests;

public sealed class VersionedListTests
{
    /// <summary>
    /// Each case starts from 1 2 3 and gives the contents and version steps expected. The burst
    /// goes 1 2 3 4, 5 1 2 3 4, 5 1 2 4, 5 2 4 and counts once, while an explicit MarkDirty adds a
    /// step of its own. The failing sequence yields 3 and 6, then divides by zero at the third
    /// number; Set must leave the list untouched by then.
    /// </summary>
    private static readonly TestCaseData[] Writes =
    [
        Case("a burst of writes", list => { list.Add(4); list.Insert(0, 5); list.Remove(3); list.RemoveAt(1); }, "5 2 4", 1),
        Case("another value", list => list[1] = 7, "1 7 3", 1),
        Case("the same value", list => list[1] = 2, "1 2 3", 0),
        Case("removing a stranger", list => list.Remove(9), "1 2 3", 0),
        Case("adding an empty range", list => list.AddRange([]), "1 2 3", 1),
        Case("clearing", list => list.Clear(), "", 1),
        Case("equal contents", list => list.Set(new List<int> { 1, 2, 3 }), "1 2 3", 0),
        Case("its own view", list => list.Set(list.AsReadOnly), "1 2 3", 0),
        Case("a longer sequence", list => list.Set(Enumerable.Range(1, 4)), "1 2 3 4", 1),
        Case("a shorter array", list => list.Set([1, 2]), "1 2", 1),
        Case("none", list => list.Set(null), "", 1),
        Case("a query over itself", list => list.Set(list.Where(number => number != 2)), "1 3", 1),
        Case("a sequence that comes once", list => list.Set(Drain(new([1, 8, 9]))), "1 8 9", 1),
        Case("sorting what is sorted", list => list.Sort(), "1 2 3", 0),
        Case("sorting backwards", list => list.Sort((a, b) => b - a), "3 2 1", 1),
        Case("a write and a mark", list => { list.Add(4); list.AsReadOnly.MarkDirty(); }, "1 2 3 4", 2),
        Case("a sequence that fails", list => Assert.Catch(() => list.Set(list.Select(number => 6 / (3 - number)))), "1 2 3", 0),
        Case("an index outside", list => Assert.Catch(() => list.Insert(4, 0)), "1 2 3", 0),
        Case("through the view", list => Assert.Throws<NotSupportedException>(() => ((IList<int>)list.AsReadOnly).Add(4)), "1 2 3", 0),
    ];

    [TestCaseSource(nameof(Writes))]
    public void Only_real_changes_move_the_version(Action<VersionedList<int>> write, string contents, int steps)
    {
        var list = new VersionedList<int>([1, 2, 3]);
        // Wrapping a view in another view shows that contents and version pass through both
        // layers.
        var view = new ReadOnlyVersionedList<int>(list.AsReadOnly);

        write(list);

        Assert.That(string.Join(' ', view), Is.EqualTo(contents));
        // A list made with contents begins at version 1.
        Assert.That(new[] { view.Version, list.Version }, Is.All.EqualTo(1 + steps));
    }

    [Test]
    public void The_comparer_judges_writes_but_not_searches()
    {
        // "KEY" equals "key" for this comparer, so the write is dropped: the old spelling and
        // version 1 stay. Contains ignores the comparer and does not find "KEY".
        var list = new VersionedList<string>(["key"], StringComparer.OrdinalIgnoreCase) { [0] = "KEY" };
        list.Set(["Key"]);

        Assert.That((list[0], list.Version, list.Contains("KEY")), Is.EqualTo(("key", 1UL, false)));
    }

    [Test]
    public void A_view_that_fills_itself_does_so_before_it_answers()
    {
        List<int> elsewhere = [];
        var view = new Mirror(elsewhere);

        elsewhere.Add(5);
        // Reading Version alone pulls in the 5, which moves it from 1 to 2.
        Assert.That(view.Version, Is.EqualTo(2));
        elsewhere.Add(6);
        // Count is asked first this time, so it too has to refresh before it answers.
        Assert.That(view, Has.Count.EqualTo(2));
    }

    [Test]
    public void Walking_and_setting_equal_contents_allocate_nothing()
    {
        List<int> numbers = [1, 2, 3];
        var list = new VersionedList<int>(numbers);

        Assert.That(Allocations.Of(() =>
        {
            list.Set(numbers);
            // Each number goes back to its own index, 2 to index 1 for instance, so numbers stays
            // equal to the list if the delegate is repeated.
            foreach (var number in list.AsReadOnly)
                numbers[number - 1] = number;
        }), Is.Zero);
    }

    /// <summary>
    /// Without a display name the cases would be listed by their delegate, which tells them apart
    /// badly.
    /// </summary>
    private static TestCaseData Case(string name, Action<VersionedList<int>> write, string contents, int steps) =>
        new TestCaseData(write, contents, steps).SetArgDisplayNames(name);

    /// <summary>
    /// Walking this empties the queue, so a Set that went through it twice, say to compare and then
    /// to copy, would find nothing the second time.
    /// </summary>
    private static IEnumerable<int> Drain(Queue<int> queue)
    {
        while (queue.TryDequeue(out var number))
            yield return number;
    }

    private sealed class Mirror(List<int> original) : ReadOnlyVersionedList<int>
    {
        /// <summary>
        /// Set does not move the version for equal contents, so refreshing on each read is harmless
        /// while original stays the same.
        /// </summary>
        protected override void updateItems() => source.Set(original);
    }
}
