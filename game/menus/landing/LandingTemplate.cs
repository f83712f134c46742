/*
 * Builds the main menu for LandingPrompt and registers its builder at start. Solo play and
 * quitting call the LandingPromptBehaviour, which is attached to the finished menu together with
 * the settings button and its key. Way gives the four buttons their common width and left edge,
 * and each its own height and letters.
 */
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;

[assembly: RunAtStart(typeof(LandingTemplate), nameof(LandingTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The game's name and the ways into it, in the shade beside the clock of the scene's own room.</summary>
internal static class LandingTemplate
{
    private const float Left = 66;
    private const float Width = 292;

    /// <summary>
    /// The places are absolute, so a changed height means moving what follows. The tutorial ends at
    /// 300 + 56 = 356 and solo starts at 374, a gap of 18; the last gap, above quit, is 20.
    /// </summary>
    public static void Register() => Templates.For<LandingPrompt>(static () =>
    {
        var landing = new LandingPromptBehaviour();
        var tutorial = new Button { Interactable = false };
        var solo = new Button().Calls(landing, static landing => landing.Event_SinglePlayerModes());
        var multiplayer = new Button { Interactable = false };
        var quit = new Button().Calls(landing, static landing => landing.Event_Quit());
        var content = Room.Frame(
            new SceneObject("Name") { Place.TopLeft(Left, 50, 360, 186), Parts.Picture("wordmark") },
            Texts.Line("menu.motto", Letters.Display(18).In(Palette.Hex(0xc9dcd8))).Localized().At(Place.TopLeft(Left, 241, 360, 32)),
            Way(Buttons.Plain("menu.tutorial", tutorial), y: 300, height: 56, letters: 24),
            Way(Buttons.Brass("menu.solo", solo), y: 374, height: 58, letters: 25),
            Way(Buttons.Plain("menu.multiplayer", multiplayer), y: 450, height: 56, letters: 24),
            Way(Buttons.OnTable("menu.quit", quit), y: 526, height: 48, letters: 20));
        // The focus starts on solo, since the tutorial above it can't be pressed.
        return Frames.Menu(content, first: solo).With(landing).With(SettingsButton.InMenu()).WithSettingsKey();
    });

    private static SceneObject Way(SceneObject button, float y, float height, float letters)
    {
        // Needs a label somewhere below the button and fails on one without.
        button.GetBelow<Label>()!.FontSize = letters;
        return button.Localized().Sized(Width, height).At(Left, y);
    }
}
