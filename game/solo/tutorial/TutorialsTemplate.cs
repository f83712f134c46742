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
using tricks.vesk.tutorialScripts;

[assembly: RunAtStart(typeof(TutorialsTemplate), nameof(TutorialsTemplate.Register))]

namespace Tricks.Solo;

/// <summary>The list of tutorials, in the shade beside the clock. Players see it only if the catalogue has more than one.</summary>
internal static class TutorialsTemplate
{
    private const float Width = 404;
    private const float MostHeight = 400;
    private const float Inset = 14;

    public static void Register() => Templates.For<TutorialSelectPrompt>(static () =>
    {
        var screen = new TutorialSelectPromptBehaviour { lastTutorialScenarioKey = TricksTutorial1Script.ScenarioName, matchSeparator = Separator() };
        var back = new Button().Calls(screen, static screen => screen.Event_Back());
        var list = Lists.Scrolling(TutorialRow.Build(screen).Its(out screen.matchPrefab), screen.matchSeparator);
        var panel = Place.TopLeft(56, 110, Width, MostHeight);
        screen.matchPrefab.transform.Parent!.gameObject.Add(new FitToRows { panel = panel });
        var content = Room.Frame(
            Room.Title("tutorials.title", back).Localized(),
            new SceneObject("Tutorials") { panel, new Panel(Surfaces.Panel), list.At(Place.Fill(Inset + 6, Inset, 2, Inset)) });

        // Keys begin at the tutorial that is next, which only the rows know.
        return Frames.Menu(content, back: back).With(screen).With(SettingsButton.InMenu());
    });

    private static SceneObject Separator() => new SceneObject("Advanced", active: false)
    {
        Texts.Line("tutorials.advanced", Letters.Text(16, FontWeight.SemiBold).In(Palette.QuietInk)).Localized().At(Place.Fill(14, 10, 14, 0)),
    }.Sized(Width, 40);

    /// <summary>A few tutorials get a panel of their own height; only many scroll.</summary>
    private sealed class FitToRows : Component, IOnResized
    {
        // With the room that the list leaves for focus rings.
        private const float Margins = 2 * (Inset + 8);

        [Authored] public RectangleTransform panel = null!;

        public void OnResized() => panel.Height = Math.Min(((RectangleTransform)transform).Height + Margins, MostHeight);
    }
}
