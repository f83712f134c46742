/*
 * Checks the read-only wrappers for lists, sets and dictionaries: they look through to their
 * source, can be walked with foreach at no allocation, and refuse writes that reach them through
 * the mutable collection interfaces.
 */
using zyv.core.data;
using zyv.core.data.readonlyWrappers;

namespace Tests;

public sealed class ReadOnlyViewsTests
{
    [Test]
    public void Views_show_later_changes_and_are_walked_without_allocating()
    {
        var (list, set, plain, versioned) = (new List<int>(), new HashSet<int>(), new Dictionary<int, int>(), new VersionedMap<int, int>());
        var (listView, setView) = (new ReadOnlyList<int>(list), new ReadOnlyHashSet<int>(set));
        // One view for each kind of source used here, a plain Dictionary and a VersionedMap, as
        // both must be walked without allocating.
        ReadOnlyDictionary<int, int>[] mapViews = [new(plain), new(versioned)];
        // Filled only after the views exist, so a view that had copied its source would miss
        // these. Each source holds another power of ten, and 1 + 10 + 100 + 1000 = 1111 shows
        // which one is missing if the sum is off.
        list.Add(1);
        set.Add(10);
        (plain[0], versioned[0]) = (100, 1000);

        var sum = 0;
        var bytes = Allocations.Of(() =>
        {
            // Reset inside the delegate, so the sum holds however often it is run.
            sum = 0;
            foreach (var number in listView)
                sum += number;
            foreach (var number in setView)
                sum += number;
            foreach (var view in mapViews)
            {
                foreach (var pair in view)
                    sum += pair.Value;
            }
        });

        Assert.That((sum, bytes), Is.EqualTo((1111, 0L)));
    }

    [Test]
    public void Writes_are_refused()
    {
        IDictionary<int, int> map = new VersionedMap<int, int>().AsReadOnly;
        // The repeated 1 collapses, which gives the count of 2 below.
        ICollection<int> set = new ReadOnlyHashSet<int>(1, 1, 2);
        IList<int> list = new ReadOnlyList<int>([1]);

        Assert.That(() => map[1] = 1, Throws.TypeOf<NotSupportedException>().With.Message.EqualTo("Write operations not supported."));
        Assert.That(set.Clear, Throws.TypeOf<NotSupportedException>().With.Message.EqualTo("Write operations not supported."));
        Assert.That(() => list[0] = 2, Throws.TypeOf<NotSupportedException>());
        Assert.That((map.Count, set.Count, list[0]), Is.EqualTo((0, 2, 1)));
    }

    /// <summary>
    /// SortedList is an IDictionary, so this compiles; the wrapper turns it down when it is
    /// constructed.
    /// </summary>
    [Test]
    public void A_dictionary_of_an_unknown_kind_is_named_in_the_error() => Assert.That(
        () => new ReadOnlyDictionary<int, int>(new SortedList<int, int>()),
        Throws.InvalidOperationException.With.Message.StartsWith("Unknown source type System.Collections.Generic.SortedList"));
}
