/*
 * Registers, at start, how the landing menu is built: a column with the game's name, its motto and
 * the buttons, a footer, and round buttons at the top right. The main buttons and the rules and
 * quit buttons only forward presses to the behaviour. The splash scene builds the same wordmark
 * and reads its area, so moving or resizing the name here also changes where that animation ends.
 */
using marro;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using static ravirorade.vesk.data.ZOVMatchTypes;

[assembly: RunAtStart(typeof(LandingTemplate), nameof(LandingTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The game's name and the ways into it, in the shade beside the clock of the scene's own room.</summary>
internal static class LandingTemplate
{
    /// <summary>
    /// The left edge shared by name, motto, buttons and footer; the wordmark's area follows it too.
    /// </summary>
    private const float Left = 66;
    private const float Width = 292;

    /// <summary>From the top left of the design's window.</summary>
    public static Rect WordmarkArea => new(Left, 50, 360, 186);

    public static void Register() => Templates.For<LandingPrompt>(static () =>
    {
        var landing = new LandingPromptBehaviour();
        var tutorial = new Button().Calls(landing, static landing => landing.Event_Tutorials());
        var solo = new Button().Calls(landing, static landing => landing.Event_SinglePlayerModes());
        var multiplayer = new Button().Calls(landing, static landing => landing.Event_MultiPlayerModes());
        var quit = new Button().Calls(landing, static landing => landing.Event_Quit());
        var rules = new Button().Calls(landing, static landing => landing.Event_ShowRules());
        // The rows are placed by hand, so a taller one needs those below it moved. The tutorial
        // button ends at 300 + 56 = 356 and the next starts at 374; the last ends at 588 + 48 =
        // 636.
        var content = Room.Frame(
            Wordmark(),
            Texts.Line("menu.motto", Letters.Display(18).In(Palette.Hex(0xc9dcd8))).Localized().At(Place.TopLeft(Left, 241, 360, 32)),
            Way(Buttons.Plain("menu.tutorial", tutorial), y: 300, height: 56, letters: 24),
            Way(Buttons.Brass("menu.solo", solo).MarkedForSavesOf(SoloType, PassAndPlayType, ChallengeType), y: 374, height: 58, letters: 25),
            Way(Online(multiplayer).MarkedForOwnTurns(), y: 450, height: 56, letters: 24),
            Way(Buttons.OnTable("menu.rules", rules), y: 526, height: 48, letters: 20),
            Way(Buttons.OnTable("menu.quit", quit), y: 588, height: 48, letters: 20),
            Footer());
        // Steps 1 to 3 put the round buttons at y 80, 140 and 200; each is 48 high, which leaves
        // gaps of 12.
        return Frames.Menu(content, first: solo).With(landing, WayBack.To(tutorial, solo, multiplayer), new KeepSignedIn())
            .With(SettingsButton.InMenu(), Below(RankingsButton.Build(NamePlace.Left), step: 1), Below(FriendsButton.Build(NamePlace.Left), step: 2),
                Below(NewsButton.Build(NamePlace.Left), step: 3)).WithSettingsKey();
    });

    /// <summary>
    /// The splash finds this object by the path "Frame/Name" and scales it from 256 / 360, about
    /// 0.71, up to 1 while it moves from the middle of the design. That movement is reckoned from
    /// the centre of the area, so the pivot has to be central, or the shrunken name would start off
    /// centre.
    /// </summary>
    public static SceneObject Wordmark() => new("Name")
    {
        Place.TopLeft(WordmarkArea.X, WordmarkArea.Y, WordmarkArea.Width, WordmarkArea.Height).WithPivot(0.5f, 0.5f), Parts.Picture("wordmark"),
    };

    /// <summary>One of the buttons below the name.</summary>
    public static SceneObject Way(SceneObject button, float y, float height, float letters)
    {
        // The button must have a label somewhere below it; without one this line throws.
        button.GetBelow<Label>()!.FontSize = letters;
        return button.Localized().Sized(Width, height).At(Left, y);
    }

    /// <summary>
    /// The service is looked up while the menu is being built, so a menu that already stands keeps
    /// the button it got.
    /// </summary>
    private static SceneObject Online(Button control) => RunOnlineMatchesFlow.HasService
        ? Buttons.Plain("menu.multiplayer", control)
        : Buttons.OnTable("menu.multiplayer", control, "lock").Closed();

    /// <summary>In the column that the gear begins.</summary>
    private static SceneObject Below(SceneObject round, int step) => round.At(Place.TopRight(20, 20 + 60 * step, 48, 48));

    private static SceneObject Footer()
    {
        var languages = new LocaleDropdown();
        // Component and control need each other: the control calls the component with the chosen
        // index, and the component holds the control. So the component is made first and gets its
        // field afterwards.
        languages.localeDropdown = new DropDown().Calls(languages, static (languages, index) => languages.Event_SetLocale(index));
        return new SceneObject("Footer")
        {
            Place.AlongBottom(32, y: 9, left: Left, right: Left - 20),
            Texts.Line("", Letters.Text(14).In(Palette.QuietOnLacquer)).Named("Version").At(Place.Left(0, 0, Width, 32)).With(new VersionNumberText()),
            DropDowns.OnTable("globe", languages.localeDropdown).Named("Language").At(Place.Right(0, 0, 136, 32)).With(languages),
        };
    }
}
