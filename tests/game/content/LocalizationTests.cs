/*
 * Holds the language files against the code and against each other. KeysInUse supplies the keys
 * that the game may show, and English must have them; the other languages are then measured by
 * English alone. The search is itself tested on Hideouts and on a small made-up screen, because a
 * search that found too little would let the other tests pass.
 */
using System.Text.RegularExpressions;
using Stage;
using Tricks;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Menus;
using Tricks.Skins;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;
using static localization.TextLocalization;

namespace Tests;

/// <summary>A player never meets a bare key. <see cref="L"/> can't see to that: names and finished texts pass through it too.</summary>
public sealed partial class LocalizationTests
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "content", "Localization");

    /// <summary>
    /// Each type merely names its assembly, whose types are then all searched.
    /// </summary>
    private static IEnumerable<Type> Code =>
        ((Type[])[typeof(Vesk.Match), typeof(TricksMatch), typeof(Finder), typeof(Managers)]).SelectMany(type => type.Assembly.GetTypes());

    /// <summary>
    /// The file names are the test cases, so a new language file is tested without a change here.
    /// </summary>
    private static IEnumerable<string> Languages => Directory.GetFiles(Folder).Select(file => Path.GetFileNameWithoutExtension(file));

    [Test]
    public void Every_key_in_use_has_an_English_text()
    {
        List<(string Key, string Place)> inUse =
        [
            .. KeysInUse.InCode(Code),
            .. KeysInUse.PutTogether(),
            .. KeysInUse.OnScreens(MainScene.Load),
        ];

        KeysInUse.AssertHaveTexts(inUse);
    }

    [Test]
    public void A_text_that_gets_arguments_has_a_place_for_them()
    {
        var english = KeysInUse.TextsIn(nameof(Locale.en_US));
        // Keys without an English text are left out, as the lookup below would throw; the test
        // above reports them.
        var uses = KeysInUse.WithArguments(Code).Where(use => english.ContainsKey(use.Key.ToLowerInvariant())).ToList();

        // One known use must be among them, or the check below could pass on an empty list.
        Assert.That(uses, Has.Some.EqualTo(("match.endofround.togo", typeof(RoundSide).FullName)));
        Assert.That(uses.Where(use => !english[use.Key.ToLowerInvariant()].Contains('{')), Is.Empty);
    }

    [Test]
    public void The_search_finds_keys_wherever_they_hide()
    {
        // The list is exact, so surplus finds fail too: "game.cfg" is ruled out by its ending,
        // "alone" by its form, "nobody" and "argument" because they aren't first arguments.
        Assert.That(KeysInUse.InCode([typeof(Hideouts)]).Select(use => use.Key).Distinct(),
            Is.EquivalentTo(["never.read", "dotted.key", "confirm", "one", "many", "cancel"]));

        // The drop-down exists only as a template and the button only below an inactive object, so
        // both searches have to work.
        var onScreens = KeysInUse.OnScreens(() =>
        {
            Assets.Register("Choice", () => DropDowns.Of(["left", "right"]).Localized());
            Scenes.Register("Hidden", () => [new SceneObject("Screen", active: false) { Design.Canvas(), Buttons.Plain("later").Localized() }]);
        });
        Assert.That(onScreens.Select(use => use.Key), Is.SupersetOf(["left", "right", "later"]));
    }

    [TestCaseSource(nameof(Languages))]
    public void A_file_has_each_key_once_and_in_order_so_that_branches_merge(string language)
    {
        Assert.That(Enum.GetNames<Locale>(), Does.Contain(language));
        var lines = File.ReadAllLines(Path.Combine(Folder, $"{language}.txt"));
        Assert.That(lines.Where(line => !Entry().IsMatch(line)), Is.Empty, "Lines read \"key = text\", with the key in lower case. Only a tutorial may be silent.");

        var keys = lines.Select(line => line.Split(' ')[0]).ToList();
        // Neighbours are compared by character code. A result of 0 is a duplicate, above 0 a wrong
        // order.
        Assert.That(keys.Zip(keys.Skip(1)).Where(pair => string.CompareOrdinal(pair.First, pair.Second) >= 0), Is.Empty);
    }

    [TestCaseSource(nameof(Languages))]
    public void A_language_has_only_keys_and_placeholders_that_English_has(string language)
    {
        var english = KeysInUse.TextsIn(nameof(Locale.en_US));
        foreach (var (key, text) in KeysInUse.TextsIn(language))
        {
            Assert.That(english, Does.ContainKey(key));
            // A translation may leave out a placeholder, but not bring one that English lacks.
            Assert.That(Placeholders(text), Is.SubsetOf(Placeholders(english[key])), key);
        }
    }

    private static IEnumerable<string> Placeholders(string text) => Placeholder().Matches(text).Select(match => match.Value).Distinct();

    /// <summary>
    /// "tutorial.title.x =" may end there, without a space; other keys need a text after "= ".
    /// </summary>
    [GeneratedRegex(@"^([a-z0-9._]+ = \S|tutorial[a-z0-9._]+ =$)")]
    private static partial Regex Entry();

    /// <summary>
    /// "{0:N0}" is matched as "{0", so the format may differ between languages, while "[name]" must
    /// agree as a whole.
    /// </summary>
    [GeneratedRegex(@"\{\d|\[\w+\]")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Its compiled form is read by the search; the methods needn't run.
    /// </summary>
    private static class Hideouts
    {
        public const string NeverRead = "never.read";

        public static object?[] All(int count, string? name) =>
        [
            "dotted.key", "game.cfg", "No key. Just words.", "alone",
            L.LT("confirm"),
            L.LT(count == 1 ? "one" : "many", name ?? "nobody", $"{count}"),
            L.LT(name, "argument"),
            new LocalizedString("cancel"),
        ];
    }
}
