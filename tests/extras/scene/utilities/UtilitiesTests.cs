/*
 * Small helpers are tried one by one here: conversions, guid texts, collections, chains on live
 * objects, tree walks, reference counts and unloading. Where it matters when something runs,
 * callbacks write into the inherited Happened list, and the test looks at it before and after the
 * step in question.
 */
using System.Globalization;
using Stage;
using zyv.core;
using zyv.core.util;

namespace Tests;

public sealed class UtilitiesTests : StageTest
{
    /// <summary>
    /// Each row is source, target and expected result, and each needs another way: null stays null,
    /// a fitting object passes as it is, enums go by name. 2.5 becomes 2, not 3. Int128 does not
    /// implement IConvertible, so the usual Convert route cannot make one.
    /// </summary>
    private static readonly TestCaseData[] Conversions =
    [
        new(null, typeof(object), null),
        new("text", typeof(IComparable), "text"),
        new("Friday", typeof(DayOfWeek), DayOfWeek.Friday),
        new("1.2", typeof(Version), new Version(1, 2)),
        new(2.5m, typeof(int), 2),
        new(new ByteColour(255, 0, 0), typeof(Colour), Colour.Red),
        new(3, typeof(Int128), (Int128)3),
    ];

    /// <summary>
    /// The call stands first in the tuple because elements are evaluated from left to right, and it
    /// is the call that sets the result.
    /// </summary>
    [TestCaseSource(nameof(Conversions))]
    public void A_value_is_converted_by_the_first_rule_that_fits(object? source, Type target, object? expected) =>
        Assert.That((source.TryConvertTo(target, out var result), result), Is.EqualTo((true, expected)));

    [Test]
    public void What_cannot_be_converted_gives_none_and_an_unknown_name_is_logged()
    {
        // Names are matched with their case, so "friday" is not Friday.
        Assert.That(("friday".TryConvertTo(typeof(DayOfWeek), out var result), result), Is.EqualTo((false, (object?)null)));
        Assert.That(Host.Logged.Single().Text, Is.EqualTo("Unable to convert friday to System.DayOfWeek, value does not exist."));
        // Enum.TryParse would take "0" for Sunday. Here it is refused, and the out value is -1,
        // which no day has.
        Assert.That(("0".TryEnumConvert(typeof(DayOfWeek), out result), result), Is.EqualTo((false, (object)(DayOfWeek)(-1))));
        // Unlike an unknown enum name, a malformed version is not reported as false: the exception
        // reaches the caller.
        Assert.That(() => "one.two".TryConvertTo(typeof(Version), out _), Throws.TypeOf<FormatException>());
    }

    [Test]
    public void Every_written_form_of_a_guid_is_one_and_a_shortened_one_is_not([Values("N", "D", "B", "P", "X")] string form)
    {
        // Cutting two characters takes digits, the closing bracket or both, depending on the form.
        var text = new Guid("0123abcd-4567-89ab-cdef-0123456789ab").ToString(form, CultureInfo.InvariantCulture);
        Assert.That((ConvertUtil.IsGuid(text), ConvertUtil.IsGuid(text[..^2])), Is.EqualTo((true, false)));
    }

    [Test]
    public void An_untyped_array_keeps_what_fits()
    {
        // What does not fit keeps its place as the default value, so the later items do not move:
        // "two" becomes 0.
        Assert.That(ConvertUtil.ToArrayOf<int>(new object[] { 1, "two", 3 }), Is.EqualTo(new[] { 1, 0, 3 }));
        Assert.That(ConvertUtil.ToArrayOf<int>(new List<int>()), Is.Null);
    }

    [Test]
    public void Absent_collections_are_empty() => Assert.That(
        new[] { ((int[]?)null).IsEmpty(), new List<int>().IsEmpty(), new HashSet<int>().IsEmpty(), new HashSet<int> { 0 }.IsEmpty() },
        Is.EqualTo(new[] { true, true, true, false }));

    [Test]
    public void Chains_skip_what_is_absent_or_destroyed()
    {
        var card = new SceneObject("Card").EnterScene();
        Assert.That(card.AndAnd(live => live.Name).Only(), Is.EqualTo(new[] { "Card" }));
        Assert.That(new[] { null, "Card", null }.Only(), Is.EqualTo(new[] { "Card" }));

        // The variable still refers to the object, but AndAnd treats a destroyed one like null.
        card.DestroyNow();
        Assert.That(card.AndAnd(live => live.Name).Only(), Is.Empty);
    }

    [Test]
    public void A_tree_is_walked_from_its_leaves_and_only_when_asked()
    {
        var walk = "root".PostOrderTraversal(node =>
        {
            Happened.Add(node);
            return node switch { "root" => ["A", "B"], "A" => ["C"], _ => [] };
        });

        // Nothing is visited until the join enumerates the walk.
        Assert.That(Happened, Is.Empty);
        Assert.That(string.Join(' ', walk), Is.EqualTo("C A B root"));
    }

    [Test]
    public void Only_the_last_holder_releases()
    {
        // A new instance already counts one holder, so the count goes 2, 1, 0. The third decrement
        // is one too many and must not release again.
        var shared = new Shared(_ => Happened.Add("released"));
        shared.IncrementRefCount();
        shared.DecrementAndCleanup();
        Assert.That(Happened, Is.Empty);

        shared.DecrementAndCleanup();
        shared.DecrementAndCleanup();
        Assert.That(TakeHappened(), Is.EqualTo("released"));
    }

    [Test]
    public void Holders_on_all_threads_are_counted()
    {
        var shared = new Shared(_ => Happened.Add("released"));
        const int threads = 4;
        using var start = new Barrier(threads);
        // The barrier lets all four loops start together, so that they really compete. LongRunning
        // asks for threads outside the pool, which might otherwise be slow to supply all that the
        // barrier waits for.
        Task[] holders = [.. Enumerable.Range(0, threads).Select(_ => Task.Factory.StartNew(HoldOftenAndShortly, TaskCreationOptions.LongRunning))];
        Task.WaitAll(holders);
        // The one left is the holder from the constructor. It never lets go, so any release would
        // mean a lost count.
        Assert.That((shared.refCount, TakeHappened()), Is.EqualTo((1, "")));

        void HoldOftenAndShortly()
        {
            start.SignalAndWait();
            for (var i = 0; i < 1_000_000; i++)
            {
                shared.IncrementRefCount();
                shared.DecrementAndCleanup();
            }
        }
    }

    [Test]
    public void Assets_are_unloaded_and_templates_are_not()
    {
        var template = new SceneObject { new Camera() };
        // Only the clip may go: neither an object nor a component on it is destroyed.
        LiveObject[] cached = [new Stage.Animation.Clip(), template, template.Get<Camera>()!];

        Array.ForEach(cached, ResourceUtil.UnloadAsset);

        Assert.That(cached.Select(asset => asset.IsDestroyed), Is.EqualTo(new[] { true, false, false }));
    }

    private sealed class Shared(RefCounted.CleanupHandler handler) : RefCounted(handler);
}
