using ravirorade.menus;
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
using zyv.core.data;
using zyv.core.ui.circuitBehaviours;

[assembly: RunAtStart(typeof(LocalPlayTemplate), nameof(LocalPlayTemplate.Register))]

namespace Tricks.Solo;

/// <summary>All that is played on this device, in the shade where the landing menu has its buttons.</summary>
internal static class LocalPlayTemplate
{
    private const float Left = 66;
    private const float Width = 324;

    private static readonly PanelLook Tag = Paints.Lined(Palette.Lacquer, Paints.Round, Paints.Line(Palette.Brass, 2));

    public static void Register() => Templates.For<LocalPlayModePrompt>(static () =>
    {
        var menu = new LocalPlayModePromptBehaviour();
        var (alone, forTwo) = (new DataCompositionEvents(), new DataCompositionEvents());
        alone.dataCompositionEvents.Call(menu, static (menu, data) => menu.Event_SinglePlayer(data!));
        forTwo.dataCompositionEvents.Call(menu, static (menu, data) => menu.Event_PlayPassAndPlay(data!));
        var (solo, two) = (Firing(alone), Firing(forTwo));
        var challenges = new Button().Calls(menu, static menu => menu.Event_Challenges());
        var back = new Button().Calls(menu, static menu => menu.Event_Back());

        var content = Room.Frame(
            Room.Title("localplay.title", back).Localized(),
            Way(Buttons.Brass("localplay.solo", solo, "computer").Starting(Setups.SoloName, alone), "localplay.solo.note", y: 150),
            Way(Buttons.Plain("localplay.fortwo", two, "friends").Starting(Setups.PassAndPlayName, forTwo), "localplay.fortwo.note", y: 268),
            Way(Buttons.Plain("localplay.challenges", challenges, "power"), "localplay.challenges.note", y: 386),
            AchievementsScreen.OpenedBy(Buttons.OnTable("localplay.achievements", icon: "trophy")).Localized().Sized(Width, 48).At(Left, 504));
        return Frames.Menu(content, first: solo, back).With(menu, WayBack.To(solo, two, challenges)).With(SettingsButton.InMenu());
    });

    private static Button Firing(DataCompositionEvents events) => new Button().Calls(events, static events => events.Event_FireEvent());

    /// <summary>Makes the button stand for a set-up, and marks it while that has a saved game.</summary>
    private static SceneObject Starting(this SceneObject button, string scenario, DataCompositionEvents events)
    {
        var mark = SaveMark();
        return button.With(mark).With(
            new SubscriptionProvider(), new SerializedMatchDataProvider { scenarioName = scenario }, events, new GameSaveIconRenderer { saveIcon = mark });
    }

    private static SceneObject SaveMark() => new("Saved", active: false)
    {
        Place.TopRight(22, -15, 92, 26), Parts.Coat(Tag),
        new SceneObject("Icon") { Place.Left(11, 0, 17, 17), Parts.Icon("save", Palette.BrassLight) },
        new SceneObject("Words") { Place.Fill(30, 0, 10, 0), Texts.Fitted("localplay.saved", Letters.Text(14, FontWeight.SemiBold).In(Palette.BrassLight)) },
    };

    /// <summary>A large button, and below it a line on where it leads.</summary>
    private static SceneObject Way(SceneObject button, string note, float y)
    {
        button.GetBelow<Label>()!.FontSize = 24;
        return new SceneObject("Way")
        {
            Place.TopLeft(Left, y, Width, 92),
            button.Sized(Width, 58).At(0, 0),
            Texts.Line(note, Letters.Text(16).In(Palette.QuietOnLacquer), Alignment.Centre).At(Place.AlongBottom(26)),
        }.Localized();
    }
}
