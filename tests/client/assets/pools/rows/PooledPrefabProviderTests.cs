/*
 * Puts a list whose rows come from pools through changes of its model, and checks which objects
 * stand under it, in what order, and what is logged. The inherited MakeList places the private
 * Pool on the list's own object, Show sets the model and runs a frame, and Shown reads the active
 * children. Idle rows hang beside the shown ones, so Children counts them too.
 */
using Stage;
using zyv.core.data;
using zyv.core.pooling;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

public sealed class PooledPrefabProviderTests : RowProviderTest
{
    [Test]
    public void Pooled_rows_are_used_again_and_keep_their_order_between_heading_and_footer()
    {
        MakeList(new Pool(preloaded: 3), "Heading", "Footer").siblingIndexOffset = 1;
        var children = Children.ToList();

        // Three preloaded rows cover the longest step, so the same objects must be there after
        // each one, the empty step included.
        foreach (var letters in new[] { "ab", "bca", "d", "", "cda" })
        {
            Show(letters);
            Assert.That(Shown, Is.EqualTo(string.Join(", ", ["Heading", .. letters.Select(letter => $"Row {letter}"), "Footer"])));
            Assert.That(Children, Is.EquivalentTo(children));
        }
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_pooled_row_that_somebody_destroyed_holds_up_no_other()
    {
        MakeList(new Pool());
        Show("ab");
        Children[0].gameObject.DestroyNow();
        Show("cd");

        Assert.That(Shown, Is.EqualTo("Row c, Row d"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_provider_takes_back_only_what_it_has_lent_and_that_once()
    {
        var provider = MakeList(new Pool()).Get<PooledPrefabProvider>()!;
        var row = provider.GetPrefabInstanceForData(Items['a'], null)!;

        provider.ReleasePrefabInstance(row);
        provider.ReleasePrefabInstance(row);

        Assert.That(Logged.Single(), Does.Contain("Tried to release a prefab instance Row, which was not requested from this provider."));
        // Had the second release put the row into the pool again, both calls would get the same
        // object.
        Assert.That(provider.GetPrefabInstanceForData(Items['a'], null), Is.Not.SameAs(provider.GetPrefabInstanceForData(Items['b'], null)));
    }

    /// <summary>
    /// With two other children, 2 puts the row after both; 3 is past the end and falls back to the
    /// front with a warning, while -1 goes there without one.
    /// </summary>
    [TestCase(2, "Heading, Footer, Row a", 0)]
    [TestCase(3, "Row a, Heading, Footer", 1)]
    [TestCase(-1, "Row a, Heading, Footer", 0)]
    public void An_offset_beyond_the_other_children_is_ignored_with_a_warning(int offset, string expected, int warnings)
    {
        MakeList(new Pool(), "Heading", "Footer").siblingIndexOffset = offset;
        Show("a");

        Assert.That(Shown, Is.EqualTo(expected));
        Assert.That(Logged, Has.Exactly(warnings).Contain("siblingIndexOffset to be too large"));
    }

    [Test]
    public void Each_change_is_announced_once_when_its_rows_are_there()
    {
        // Shown is read inside the callback, so an announcement that came before the rows would be
        // noted with the wrong text.
        MakeList(new Pool()).onInstantiateComplete.Add(() => Happened.Add($"[{Shown}]"));
        Show("ab");
        Host.RunFrames(3);
        Show("b");
        Assert.That(TakeHappened(), Is.EqualTo("[Row a, Row b], [Row b]"));
    }

    [Test]
    public void A_row_that_no_pool_could_lend_is_destroyed_when_it_goes()
    {
        MakeList(new Pool(letters: "a")).BasicPrefab = Template("Spare");
        Show("ab");
        Assert.That(Shown, Is.EqualTo("Row a, Spare b"));

        // The row of a goes back to its pool and stays as an inactive child, while the spare has
        // no pool to go to.
        Show("");
        Assert.That(Shown, Is.Empty);
        Assert.That(Children.Select(child => child.Name), Is.EqualTo(["Row"]));
        Assert.That(Logged.Single(), Does.Contain("Failed to get a valid prefab instance for data:"));
    }

    /// <summary>Has rows for these letters only.</summary>
    private sealed class Pool(string letters = "abcd", int preloaded = 0) : PooledPrefabProvider, IOnCreated
    {
        /// <summary>
        /// Null until OnCreated has run. All letters share it, so a row given back by a can show d
        /// next.
        /// </summary>
        private PrefabPool<SubscriptionProvider> rows = null!;

        public void OnCreated() => rows = new(Template("Row"), transform, max: -1, preloaded);

        protected override PrefabPool<SubscriptionProvider>? getPrefabPoolForData(DataComposition data) =>
            letters.Contains(data.GetOne<NameLookup>().Name!) ? rows : null;
    }
}
