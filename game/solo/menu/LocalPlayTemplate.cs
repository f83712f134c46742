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
using zyv.core;
using zyv.core.data;
using zyv.core.input.ui.selectable.advancedNavigation;
using zyv.core.match;
using zyv.core.ui.circuitBehaviours;
using zyv.core.ui.prompt.behaviours;
using static ravirorade.vesk.data.ZOVMatchTypes;

[assembly: RunAtStart(typeof(LocalPlayTemplate), nameof(LocalPlayTemplate.Register))]

namespace Tricks.Solo;

/// <summary>All that is played on this device, in the shade where the landing menu has its buttons.</summary>
internal static class LocalPlayTemplate
{
    private const float Left = 66;
    private const float Width = 324;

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
            Way(Buttons.Plain("localplay.challenges", challenges, "power").MarkedForSavesOf(ChallengeType), "localplay.challenges.note", y: 386),
            AchievementsScreen.OpenedBy(Buttons.OnTable("localplay.achievements", icon: "trophy")).Localized().Sized(Width, 48).At(Left, 504));

        // The arrow's middle lies left of all ways, and the third is most in line with it.
        back.gameObject.Add<AdvancedSelectableNavigation>().NavigateDown.TargetSelectables.Add(solo);
        var start = new BeginsAtSave { Ways = [solo, two, challenges] };
        return Frames.Menu(content, back: back).With(menu, start, WayBack.To(solo, two, challenges)).With(SettingsButton.InMenu());
    });

    /// <summary>Keys begin at the first way that leads to a saved game, or else at the first of all.</summary>
    private sealed class BeginsAtSave : PromptBehaviour
    {
        private static readonly string[] Kinds = [SoloType, PassAndPlayType, ChallengeType];

        [Authored]
        public Button[] Ways { get; init; } = [];

        protected override void initialize()
        {
            var saves = Finder.TryFind<SaveMetaDataProvider>()?.GetGames() ?? [];
            FocusRank.MarkFirst(Ways[Math.Max(0, Array.FindIndex(Kinds, kind => saves.Exists(game => game.matchType == kind)))]);
        }
    }

    private static Button Firing(DataCompositionEvents events) => new Button().Calls(events, static events => events.Event_FireEvent());

    /// <summary>Makes the button stand for a set-up, and marks it while that has a saved game.</summary>
    private static SceneObject Starting(this SceneObject button, string scenario, DataCompositionEvents events)
    {
        var (saved, unsaved) = (SaveMark.Build(), SaveMark.BuildUnsaved());
        return button.With(saved, unsaved).With(
            new SubscriptionProvider(), new SerializedMatchDataProvider { scenarioName = scenario }, events, new GameSaveIconRenderer { saveIcon = saved, unsavedIcon = unsaved });
    }

    /// <summary>A large button, and below it a line on where it leads.</summary>
    public static SceneObject Way(SceneObject button, string note, float y)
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
