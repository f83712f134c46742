/*
 * Checks how texts are looked up by key, formatted, and filled with variables. L works on a static
 * Localizer, so InstallTexts gives each test a fresh lookup with four known texts, RemoveTexts
 * clears it, and the fixture doesn't run in parallel with others. The tests go from plain keys
 * through LocalizableText to TextVariables, whose values may themselves be keys into the same
 * lookup.
 */
using System.Globalization;
using Logging;
using Vesk.utils.localization;

namespace Tests.texts;

[NonParallelizable]
public class LocalizationTests
{
    private LocalizationLookup lookup = null!;

    [SetUp]
    public void InstallTexts()
    {
        L.Localizer = lookup = new();
        lookup.SetPairs(new Dictionary<string, string>
        {
            ["menu.play"] = "Play",
            ["info"] = "{0} of {1}",
            ["card"] = "[rank] of [suit]",
            ["bells"] = "Bells",
        });
    }

    [TearDown]
    public void RemoveTexts() => L.Localizer = null;

    /// <summary>
    /// A missing key comes back just as it was given, and null stays null.
    /// </summary>
    [TestCase("Menu.PLAY", "Play")]
    [TestCase("menu.stop", "menu.stop")]
    [TestCase("", "")]
    [TestCase(null, null)]
    public void Keys_are_found_in_any_case_and_missing_ones_stand_for_themselves(string? key, string? text) =>
        Assert.That(L.LT(key), Is.EqualTo(text));

    [Test]
    public void A_Turkish_device_finds_its_texts()
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("tr-TR");
        try
        {
            Assert.That(L.LT("INFO", 1, 2), Is.EqualTo("1 of 2"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Test]
    public void Missing_keys_are_formatted_and_broken_formats_left_alone()
    {
        var log = EngineLog.Current;
        // Whatever is logged on the way goes to a log that drops it.
        EngineLog.Current = new SilentLog();

        // The missing key serves as its own format, so "round {0}" with 3 gives "round 3". The
        // text of "info" needs two arguments, gets one, and is returned unformatted.
        Assert.That(L.LT("round {0}", 3), Is.EqualTo("round 3"));
        Assert.That(L.LT("info", 1), Is.EqualTo("{0} of {1}"));

        EngineLog.Current = log;
    }

    [Test]
    public void Switching_texts_off_shows_the_keys_and_counts_as_one_change()
    {
        var version = lookup.Version;

        lookup.Disabled = true;
        Assert.That((L.LT("menu.play"), lookup.Version), Is.EqualTo(("menu.play", version + 1)));

        // Setting the value it already has is no change, so the version stays one above where it
        // began.
        lookup.Disabled = true;
        Assert.That(lookup.Version, Is.EqualTo(version + 1));
    }

    [Test]
    public void Keys_with_capitals_are_listed_but_never_found()
    {
        // SetPairs adds to the texts already there, which is why menu.play is listed as well. The
        // prefix matches in any case, but a stored key with capitals is not found even by its
        // exact spelling.
        lookup.SetPairs([new("Menu.Quit", "Quit")]);
        var keys = new List<string>();
        lookup.GetKeysWithPrefix("MENU.", keys);

        Assert.That(L.Has("Menu.Quit"), Is.False);
        Assert.That(keys, Is.EqualTo(new[] { "menu.play", "Menu.Quit" }));
    }

    /// <summary>
    /// Dollar signs at either end are ignored, and an empty key equals a null one.
    /// </summary>
    [TestCase("$$menu.play$", "$MENU.PLAY", true)]
    [TestCase("menu.play", "menu.stop", false)]
    [TestCase("menu.play", null, false)]
    [TestCase("", null, true)]
    public void Marks_around_a_key_and_its_case_dont_count(string id, string? other, bool same) =>
        Assert.That(new LocalizableText(id).HasId(other), Is.EqualTo(same));

    [Test]
    public void Variables_fill_their_placeholders()
    {
        // The number is inserted as it is, while "bells" is itself looked up as a key and becomes
        // "Bells".
        var text = new LocalizableTextVariables("card", new TextVariables("[rank]", 7)).WithVar("[suit]", "bells");

        Assert.That(text.Clone().DisplayText, Is.EqualTo("7 of Bells"));
        Assert.That((string?)text, Is.EqualTo("7 of Bells"));
    }

    /// <summary>
    /// Lists are joined by a comma and a space, and a localizable text gives its display text. Null
    /// and 1.5 are not accepted, so their placeholder remains in the result.
    /// </summary>
    private static readonly TestCaseData[] values =
    [
        new(7, "7!"), new("a", "a!"), new(new[] { "a", "b" }, "a, b!"), new(new List<object> { "a", "b" }, "a, b!"),
        new(new LocalizableText("bells"), "Bells!"), new(null, "[x]!"), new(1.5, "[x]!"),
    ];

    [TestCaseSource(nameof(values))]
    public void General_variables_take_some_kinds_only(object? value, string text) =>
        Assert.That(new TextVariables().WithObject("[x]", value).Apply("[x]!"), Is.EqualTo(text));

    [Test]
    public void Keys_from_outside_lose_their_marks()
    {
        // Once the marks are taken off, "$bells$" is the key "bells", and Apply can find its text.
        var variables = new TextVariables("[suit]", "$bells$");

        variables.SanitizeStringMap();

        Assert.That(variables.Apply("[suit]"), Is.EqualTo("Bells"));
    }

    private sealed class SilentLog : IEngineLog
    {
        public void Info(string message, object? context) { }
        public void Warning(string message, object? context) { }
        public void Error(string message, object? context) { }
        public void Exception(Exception exception, object? context) { }
    }
}
