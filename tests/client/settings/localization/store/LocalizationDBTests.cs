/*
 * Checks the store of localized texts on a real database file: look-ups, formatting, change
 * counting, prefix search, failed batches and recovery from a damaged file. The set-up opens the
 * store without exclusive mode and fills in three pairs that most tests build on. A look-up that
 * finds nothing, or meets a disabled or closed store, answers with the key itself. Tests that
 * reopen the store close it first and then initialize the same object again.
 */
using Tests.Settings.Database;
using zyv.core.localization;
using zyv.core.sqlite.localization;

namespace Tests.Settings.Texts;

public sealed class LocalizationDBTests : DatabaseTest
{
    private LocalizationDB Texts { get; set; } = null!;

    [SetUp]
    public void Open()
    {
        Texts = ClosedInTheEnd(new LocalizationDB());
        Texts.Init(new Config(DbFile), useExclusiveMode: false);
        // Look-ups ignore the case of the key asked for, but a key stored with a capital is not
        // matched, so "Loud" is never found.
        Texts.SetPairs([new("table.tricks", "{0} tricks"), new("table.title", "Table"), new("Loud", "never found")]);
    }

    /// <summary>
    /// NUnit runs this before the tear-down of the base class, which then disposes the same object
    /// once more.
    /// </summary>
    [TearDown]
    public void Close() => Texts.Dispose();

    [TestCase("TABLE.TITLE", "Table")]
    [TestCase("table.tricks", "3 tricks")]
    [TestCase("Loud", "Loud")]
    [TestCase("Mira {0}", "Mira {0}")]
    [TestCase("", "")]
    [TestCase(null, null)]
    [SetCulture("tr-TR")]
    public void A_key_gives_its_text_in_any_case_and_anything_else_stays_as_it_is(string? key, string? text)
    {
        Assert.That(Texts.Localize(key!, [3]), Is.EqualTo(text));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_text_that_does_not_fit_its_arguments_is_shown_unfilled()
    {
        Texts.SetPairs([new("score", "{0} of {1}")]);
        // The pattern wants two arguments and gets one. The failed formatting is logged and the
        // raw pattern returned, so no exception reaches the caller.
        Assert.That(Texts.Localize("score", [3]), Is.EqualTo("{0} of {1}"));
        Assert.That(Logged.Single(), Does.Contain("Unable to format {0} of {1} with args 3"));
    }

    [Test]
    public void Every_change_shows_in_the_next_look_up_and_in_the_version()
    {
        // Each step starts from the state the one before left, so their order matters. Disabling
        // twice counts once, as the second time changes nothing. Clear leaves the text in place
        // yet counts one step, while ClearAndDeleteKeys removes it and counts two. RemoveKeys
        // passes over the unknown "none". The checksum set here must be gone at the end.
        Texts.SetChecksums([new("spring", "1")]);
        (Action Change, string Text, ulong Steps)[] changes =
        [
            (() => Texts.SetPairs([new("table.title", "Tapis")]), "Tapis", 1),
            (() => Texts.Disabled = true, "table.title", 1),
            (() => Texts.Disabled = true, "table.title", 0),
            (() => Texts.Disabled = false, "Tapis", 1),
            (Texts.Clear, "Tapis", 1),
            (() => Texts.RemoveKeys(["none", "table.title"]), "table.title", 1),
            (() => Texts.SetPairs([new("table.title", "Mesa")]), "Mesa", 1),
            (Texts.ClearAndDeleteKeys, "table.title", 2),
        ];
        foreach (var (change, text, steps) in changes)
        {
            var before = Texts.Version;
            change();
            Assert.That((Texts.Localize("table.title"), Texts.Version - before), Is.EqualTo((text, steps)));
        }
        Assert.That(Texts.GetChecksums(), Is.Empty);
    }

    /// <summary>
    /// The prefix is matched in any case and only from the start, so "title" does not find
    /// "table.title". A percent sign at the end does not prevent a match.
    /// </summary>
    [TestCase("Table.T", "table.title table.tricks")]
    [TestCase("table.tr%", "table.tricks")]
    [TestCase("title", "")]
    public void Keys_are_found_by_their_beginning(string prefix, string keys)
    {
        SortedSet<string> found = [];
        // The result says that the search ran, not that it found something: it is true for "title"
        // as well, where the set stays empty.
        Assert.That(Texts.GetKeysWithPrefix(prefix, found));
        Assert.That(string.Join(' ', found), Is.EqualTo(keys));
    }

    [Test]
    public void A_batch_stops_at_its_first_failure()
    {
        // The null text breaks the NOT NULL rule of the table. "first" is already stored and
        // stays, while "third" is no longer tried, so a failed batch can be half applied.
        Texts.SetPairs([new("first", "1"), new("second", null!), new("third", "3")], out var error);

        Assert.That(error.Code, Is.EqualTo(ResultErrorCodes.RESULT_ERROR));
        Assert.That((Texts.Has("first"), Texts.Has("third")), Is.EqualTo((true, false)));
        Assert.That(Logged, Has.Some.Contain("LocalizationDB.SetPairs - Unhandled SQLite3 error 19 (NOT NULL"));
    }

    [Test]
    public void Made_anew_after_a_failed_check_it_is_not_left_disabled()
    {
        Texts.Close();
        // Zeroing the last page damages the file while the store is closed, so that the integrity
        // check on the next opening fails.
        Overwrite(ReadFile().Length - PageSize, new byte[PageSize]);

        Texts.InitWithIntegrityCheck(new Config(DbFile), useExclusiveMode: true);
        // The texts are set again because the recreated database does not carry the old ones;
        // finding "Tapis" also shows that look-ups are switched on again.
        Texts.SetPairs([new("table.title", "Tapis")]);
        Assert.That(Texts.Localize("table.title"), Is.EqualTo("Tapis"));
        Assert.That(Logged, Has.Some.Contain("DB LocalizationDB failed integrity check, recreating"));
    }

    [Test]
    public void Closed_it_answers_with_the_key_and_opened_again_with_the_text()
    {
        Assert.That(Texts.Has("table.title"));
        Texts.Close();
        // A closed store does not throw: the look-up returns the key and Has returns false.
        Assert.That((Texts.Localize("table.title"), Texts.Has("table.title")), Is.EqualTo(("table.title", false)));

        Texts.Init(new Config(DbFile), useExclusiveMode: true);
        Assert.That(Texts.Localize("table.title"), Is.EqualTo("Table"));
    }
}
