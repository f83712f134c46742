/*
 * Checks when version numbers move, so that a reader can tell from the number alone whether
 * something has changed. Models, sets and single values each count in their own way: a model
 * counts when it is looked at, a set and a value when their contents really differ. The set cases
 * run through one table and one test, with the action, whether it is a change, and the contents
 * afterwards. Read-only views and Cached are covered as well.
 */
using Utils;
using Vesk.utils;
using zyv.core.Model;

namespace Tests.versions;

public class VersionsTests
{
    [Test]
    public void Changes_between_two_looks_count_as_one()
    {
        var model = new Model();
        Assert.That(model.Version, Is.EqualTo(1));

        model.Change();
        model.Change();

        // The two changes only mark the model, and the next look at Version turns the mark into
        // one step. A further look without a change adds nothing.
        Assert.That(model.Version, Is.EqualTo(2));
        Assert.That(model.Version, Is.EqualTo(2));
    }

    /// <summary>
    /// Repeats and order don't count, so Set(3, 3, 1, 2) leaves 1, 2, 3 unchanged. The case drawn
    /// from the set itself passes a lazy query, which must be read in full before the set is
    /// emptied.
    /// </summary>
    private static readonly TestCaseData[] setChanges =
    [
        Case("adding what is there", set => set.Add(2), changes: false, 1, 2, 3),
        Case("adding", set => set.Add(4), changes: true, 1, 2, 3, 4),
        Case("removing what is missing", set => set.Remove(4), changes: false, 1, 2, 3),
        Case("the same contents in another order", set => set.Set(3, 3, 1, 2), changes: false, 1, 2, 3),
        Case("new contents", set => set.Set(3, 4), changes: true, 3, 4),
        Case("new contents drawn from the set itself", set => set.Set(set.Where(n => n > 1)), changes: true, 2, 3),
        Case("intersecting with more", set => set.IntersectWith([1, 2, 3, 4]), changes: false, 1, 2, 3),
        Case("taking away", set => set.ExceptWith(new VersionedSet<int>([2, 9])), changes: true, 1, 3),
        Case("clearing", set => set.Clear(), changes: true),
    ];

    [TestCaseSource(nameof(setChanges))]
    public void Only_a_real_change_moves_the_version_of_a_set(Action<VersionedSet<int>> action, bool changes, int[] after)
    {
        // The repeated 3 is stored once, and filling the set through its constructor still leaves
        // it at version 1.
        var set = new VersionedSet<int>([1, 2, 3, 3]);

        action(set);

        Assert.That(set, Is.EquivalentTo(after));
        Assert.That(set.Version, Is.EqualTo(changes ? 2 : 1));
    }

    [Test]
    public void A_view_of_a_set_is_live_and_closed_to_writers()
    {
        var set = new VersionedSet<int>([1]);
        // The view follows the set and so shows the added 2, while the snapshot wraps a list of
        // its own. Both are typed as ICollection, through which Add can be called and must throw.
        ICollection<int> view = set.AsReadOnly, snapshot = new ReadOnlyVersionedSet<int>(new List<int> { 1 });

        set.Add(2);

        Assert.That(view, Is.EquivalentTo(new[] { 1, 2 }));
        Assert.That(snapshot, Is.EqualTo(new[] { 1 }));
        Assert.That(() => view.Add(3), Throws.TypeOf<NotSupportedException>().With.Message.EqualTo("Write operations not supported."));
    }

    [Test]
    public void A_value_counts_its_real_changes()
    {
        // A value starts at version 0, unlike a set, and assigning false to a bool that is already
        // false doesn't count.
        var value = new VersionedValue<bool> { Value = false };
        Assert.That(value.Version, Is.EqualTo(0));

        value.Value = true;
        value.Value = true;

        Assert.That(value.Version, Is.EqualTo(1));
    }

    [Test]
    public void A_cached_value_is_computed_once_until_it_is_invalid()
    {
        var runs = 0;
        // The function returns its own number of runs, so the value shows how often it was
        // computed: 1 twice, then 2 after Invalidate.
        var cached = new Cached<int>(() => ++runs);

        Assert.That((cached.Get(), cached.Get()), Is.EqualTo((1, 1)));
        cached.Invalidate();
        Assert.That(cached.Get(), Is.EqualTo(2));
    }

    /// <summary>
    /// Leaving out the last arguments, as the clearing case does, means an empty set is expected.
    /// The display name stands in for the arguments, since a delegate has no readable text.
    /// </summary>
    private static TestCaseData Case(string name, Action<VersionedSet<int>> action, bool changes, params int[] after) =>
        new TestCaseData(action, changes, after).SetArgDisplayNames(name);

    private sealed class Model : VersionedModel
    {
        public void Change() => markDirty();
    }
}
