/*
 * Gathers localization keys from compiled constants, from names built at run time and from
 * components in templates and scenes, then compares them with the English file. InCode sifts what
 * CodeStrings finds: a constant by itself must look like a key, while one passed to a localizing
 * call counts whatever its form. Beginnings and patterns of keys are dropped there, and
 * PutTogether yields the finished keys in their stead. Pairs may repeat; AssertHaveTexts folds
 * them together when it reports.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using localization;
using ravirorade.localization;
using Stage;
using Stage.Drawing;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.tutorialScripts;
using Utils;
using Vesk.attributes;
using Vesk.utils.localization;
using zyv.core;

namespace Tests;

/// <summary>Finds the keys whose texts the game may show, each with where it was found.</summary>
internal static partial class KeysInUse
{
    /// <summary>The number of players follows.</summary>
    private static readonly string[] NoticesByPlayers = ["multiplayer.yourTurn", "multiplayer.yourTurn.friendMatchStart", "multiplayer.matchResigned", "multiplayer.matchCreated"];

    /// <summary>A number from 1 on follows, up to that one.</summary>
    private static readonly (string Start, int Last, string End)[] Numbered = [("multiplayer.passandplay.player", 4, ""), ("campaign.game", 3, ".title")];

    /// <summary>They only look like keys.</summary>
    private static readonly string[] Others =
    [
        "android.permission.READ_EXTERNAL_STORAGE", "android.permission.WRITE_EXTERNAL_STORAGE", "System.Globalization.Invariant",
        "video.screen", "weight.Value", .. NoticesByPlayers, .. Numbered.Select(static key => key.Start),
    ];

    /// <summary>With a tutorial's scenario they give keys.</summary>
    private static readonly string[] TutorialPatterns = ["tutorial.title.{0}", "tutorial.description.{0}"];

    /// <summary>Their operations, as the log names them.</summary>
    private static readonly string[] Classes = ["CoreDB.", "LocalizationDB.", "ArchetypeDB.", "DataCacheDB."];

    /// <summary>
    /// Names such as "game.cfg" have the form of a key, so their endings tell them apart.
    /// </summary>
    private static readonly string[] FileEndings = [".cfg", ".db", ".json", ".lock", ".log", ".txt"];

    /// <summary>
    /// A constant that goes into a call is judged twice, by itself and as an argument. "confirm"
    /// has no dot and is found only as an argument; "dotted.key" is found by its form alone.
    /// </summary>
    public static IEnumerable<(string Key, string Place)> InCode(IEnumerable<Type> types) =>
        from use in CodeStrings.In(types)
        where use.PassedTo is null ? LooksLikeKey(use.Text) : use.Text != "" && TakesKey(use.PassedTo)
        where !TutorialPatterns.Contains(use.Text)
        select (use.Text, use.Owner.FullName!);

    /// <summary>Those of them whose texts get something to fill in.</summary>
    public static IEnumerable<(string Key, string Place)> WithArguments(IEnumerable<Type> types) =>
        from use in CodeStrings.In(types)
        where use.PassedTo?.DeclaringType == typeof(L) && TakesKey(use.PassedTo) && use.PassedTo.GetParameters().Length > 1
        select (use.Text, use.Owner.FullName!);

    public static void AssertHaveTexts(IEnumerable<(string Key, string Place)> inUse)
    {
        var english = TextsIn(nameof(TextLocalization.Locale.en_US));
        // Keys are compared in lower case, as the files hold them. Distinct works on key and place
        // together, so a key that is missing in two types is listed for both.
        var missing = inUse.Where(use => !english.ContainsKey(use.Key.ToLowerInvariant())).Select(use => $"{use.Key} ({use.Place})").Distinct().ToList();
        Assert.That(missing, Is.Empty,
            $"Write these into game/content/Localization/en_US.txt, or tell {nameof(KeysInUse)} that they are no keys:\n{string.Join('\n', missing)}");
    }

    public static Dictionary<string, string> TextsIn(string language)
    {
        Dictionary<string, string> texts = [];
        // Parse fills the dictionary that it is given. The file is read from the folder of the
        // test binaries, not from the source tree.
        LanguageFiles.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", "Localization", $"{language}.txt")), texts);
        return texts;
    }

    /// <summary>
    /// The host must exist before register runs. The result is a finished list, not a lazy query,
    /// because the host is disposed on return.
    /// </summary>
    public static IEnumerable<(string Key, string Place)> OnScreens(Action register)
    {
        using var host = new HeadlessHost();
        register();
        host.RunFrames(2);
        return InScenesAndTemplates(() => host.RunFrames(1));
    }

    /// <summary>Shows every scene that the host knows, one after another.</summary>
    private static IEnumerable<(string Key, string Place)> InScenesAndTemplates(Action runFrame)
    {
        // Templates are searched besides the scenes, since a template may be used by no scene that
        // is loaded here.
        var templates = Assets.Registered.Where(entry => entry.Type == typeof(SceneObject)).ToList();
        var found = templates.SelectMany(entry => In(Assets.Require<SceneObject>(entry.Name), $"template {entry.Name}")).ToList();
        // The copy keeps the loop independent of anything that changes the registered scenes while
        // one loads.
        foreach (var scene in Scenes.Registered.ToList())
        {
            Scenes.Load(scene);
            runFrame();
            // AddRange walks the roots at once. A query left for later would see only the scene
            // loaded last.
            found.AddRange(Scenes.Roots.SelectMany(root => In(root, $"scene {scene}")));
        }
        return found;
    }

    /// <summary>Whoever puts keys together at run time adds their source here.</summary>
    public static IEnumerable<(string Key, string Place)> PutTogether()
    {
        foreach (var kind in TricksArchetypes.Instance.AllArchetypes())
        {
            // Only kinds with a special card name go on. They must also have a name and a
            // description, or the test stops with an exception here.
            if (kind.GetAttribute(TricksAttributes.SpecialCardName).Value is not { } power)
                continue;
            yield return (kind.GetAttribute(CoreAttributes.Name).Value!.ID, power);
            yield return (kind.GetAttribute(JYAttributes.Description).Value!.ID, power);
            yield return (TableWords.KeyOfPowerInShort(power), power);
        }
        // The suffix is added at run time, so the whole key is no constant that InCode could find.
        foreach (var prompt in TricksMatch.NonSelectionEnabledPrompts)
            yield return (prompt + TricksPrompts.OpponentSuffix, nameof(TricksMatch));
        // Invalid is a member of the enum, but is not expected to have a text.
        foreach (var suit in Enum.GetValues<TricksSuits>().Except([TricksSuits.Invalid]))
            yield return (EnumUtil.GetLocalizationKey(suit), nameof(TricksSuits));
        // Gives "multiplayer.matchCreated.1" and "multiplayer.matchCreated.2", for example. A new
        // notice that takes a number of players belongs in the array, which also hides its bare
        // beginning from InCode.
        foreach (var notice in NoticesByPlayers)
        {
            yield return ($"{notice}.1", nameof(NoticesByPlayers));
            yield return ($"{notice}.2", nameof(NoticesByPlayers));
        }
        // Listed only with 1, so it can't join the array, whose entries get both numbers.
        yield return ("multiplayer.gameCompleted.1", nameof(NoticesByPlayers));
        foreach (var (start, last, end) in Numbered)
        {
            // The last number is included: ("campaign.game", 3, ".title") gives
            // campaign.game1.title to campaign.game3.title.
            for (var number = 1; number <= last; number++)
                yield return ($"{start}{number}{end}", nameof(Numbered));
        }
        foreach (var pattern in TutorialPatterns)
            yield return (string.Format(pattern, TricksTutorial1Script.ScenarioName), nameof(TricksTutorial1Script));
    }

    /// <summary>
    /// Inactive objects are searched too, since they may be shown later. An empty key means that
    /// nothing is to be looked up.
    /// </summary>
    private static IEnumerable<(string Key, string Place)> In(SceneObject root, string place) =>
        from component in root.GetAllBelow<Component>(includeInactive: true)
        from key in KeysOf(component)
        where key != ""
        select (key, $"{place}, {component.Name}");

    /// <summary>
    /// A component type that holds keys in another way needs a case here, or its keys go unnoticed.
    /// </summary>
    private static IEnumerable<string> KeysOf(Component component) => component switch
    {
        GlxLocalizer label => [label.LocKey],
        GlxDropdownLocalizer dropDown => dropDown.dropdownKeys,
        _ => [],
    };

    /// <summary>
    /// The form is tested first; the lists then take out dotted names that are known to be
    /// something else.
    /// </summary>
    private static bool LooksLikeKey(string text) =>
        Dotted().IsMatch(text) && !Others.Contains(text) && !Classes.Any(text.StartsWith) && !FileEndings.Any(text.EndsWith);

    /// <summary>
    /// For L only the two named methods count, for GlxLocalizer and LocalizedString any member, and
    /// for LocalizableText the constructors, those of derived types included. CodeStrings supplies
    /// the first argument, so the key must come first in a new method.
    /// </summary>
    private static bool TakesKey(MethodBase callee) =>
        (callee.DeclaringType == typeof(L) && callee.Name is nameof(L.LT) or nameof(L.Localize))
        || callee.DeclaringType == typeof(GlxLocalizer)
        || callee.DeclaringType == typeof(LocalizedString)
        || (callee.IsConstructor && callee.DeclaringType!.IsAssignableTo(typeof(LocalizableText)));

    /// <summary>
    /// Needs a letter at the start and at least one dot between word characters: "video.screen"
    /// fits, "alone" and "No key. Just words." don't.
    /// </summary>
    [GeneratedRegex(@"^[A-Za-z]\w*(\.\w+)+$")]
    private static partial Regex Dotted();
}
