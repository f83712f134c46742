using marro;
using Stage;
using Stage.Animation;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.localization;
using vorn.src.challenges;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Solo;

/// <summary>
/// The achievements: the player's level on the left, the list on the right. It is no prompt but a dialog, which lies over the menu
/// that opened it. It is built when it is first asked for, and then stays with its scene.
/// </summary>
internal sealed class AchievementsScreen : Component
{
    // Over the menus, below the settings and any question.
    private const int Layer = 15;

    private readonly Challenges store = Finder.FindOrThrow<Challenges>();
    private readonly GameChallengeDialogRenderer dialog = new();
    private readonly LevelUtil levels = Finder.FindOrThrow<LevelUtil>();
    private readonly Label toNextLevel = Texts.Fitted("", Letters.Text(16, FontWeight.Medium).In(Palette.QuietOnLacquer));
    private readonly AchievementClock clock;
    private readonly AchievementList list;

    public AchievementsScreen() =>
        (clock, list) = (new AchievementClock(store.Challenges.Count), new AchievementList(dialog, store.NumberOfChallengesActive()));

    /// <summary>The bar stands where its parameter says. At a level-up the title swells and changes.</summary>
    private static AnimatorController LevelMotion => field ??= new AnimatorController { IsUnscaled = true }
        .State("Filled", new Clip().On("Progress").At(0).Set<ProgressBar>(bar => bar.Done, 0).At(1).Set<ProgressBar>(bar => bar.Done, 1),
            placedBy: LevelUpBarRenderer.ProgressProperty)
        .State("Risen", new Clip().At(0).Sound(GameSounds.TrickYours).On("Title").At(0.16f, Easing.Out).Scale(1.2f).At(0.5f, Easing.InOut).Scale(1))
        .GoFromAnywhere("Risen", When.Triggered(LevelUpBarRenderer.LeveledUpProperty))
        .Go("Risen", "Filled");

    /// <summary>Makes a button open the screen.</summary>
    public static SceneObject OpenedBy(SceneObject button)
    {
        var way = new GotoChallenges();
        button.Get<Button>()!.Calls(way, static way =>
        {
            if (Finder.TryFind<AchievementsScreen>(out var screen))
                screen.list.ScrollToTop();
            else
                // A dialog's model reports to an update manager, and the menus have no other.
                new AchievementsScreen().Build().With(new UpdateManager()).EnterScene();
            way.gotoChallenges();
        });
        return button.With(way);
    }

    /// <summary>The scene must have an <see cref="UpdateManager"/>.</summary>
    public SceneObject Build()
    {
        var back = new Button().Calls(dialog, static dialog => dialog.GoBack());
        var trays = new Button().Calls(dialog, TraysScreen.Open);
        var gear = SettingsButton.InMenu().Its(out Button settings);
        var content = new SceneObject("Achievements")
        {
            Place.Fill(), clock.Scenery, Room.Frame(Room.Title("achievements.title", back).Localized(), LevelBar(trays), list.Panel), gear,
        };

        // The rows do nothing when pressed, so keys scroll by the bar.
        list.Bar.Navigation = new Navigation(NavigationMode.Explicit) { Left = trays, Right = settings };
        trays.Navigation = new Navigation(NavigationMode.Explicit) { Up = back, Right = list.Bar };
        back.Navigation = new Navigation(NavigationMode.Explicit) { Right = list.Bar, Down = trays };
        settings.Navigation = new Navigation(NavigationMode.Explicit) { Left = list.Bar, Down = list.Bar };

        var frame = Frames.Menu(content, first: list.Bar, back);
        frame.Get<CreateInputContext>()!.UpdateContextLayer(Layer, combineLayers: false);
        (dialog.animator, dialog.doneButtons, frame.IsActive) = (frame.Get<Animator>()!, back.gameObject, false);
        dialog.SlotsChanged.Add(ShowStanding);

        return new SceneObject("Achievements", Finder.TAG) { Design.Canvas(Layer), new CanvasRayCaster(), dialog, this, frame };
    }

    private SceneObject LevelBar(Button trays)
    {
        var bar = dialog.levelUpBar = new LevelUpBarRenderer
        {
            text = Texts.Fitted("", Letters.Display(30).In(Palette.Porcelain)),
            XpBar = new Animator { Controller = LevelMotion },
            curve = new Curve { { 0, 0 }, { 0.5f, 1, Easing.InOut } },
        };
        bar.OnLevelChanged.Add(bar.Event_UpdateLevelTitle);
        bar.OnLevelChanged.Add(ShowLevel);
        return new SceneObject("Level")
        {
            Place.TopLeft(AchievementClock.Middle - 260, 668, 520, 110), bar.XpBar, bar,
            new SceneObject("Title") { Place.Centre(520, 44, y: -33), bar.text },
            Marks.Progress(new ProgressBar { IsOnLacquer = true }).At(Place.TopLeft(0, 54, 350, 16)),
            new SceneObject("Next") { Place.TopLeft(0, 78, 350, 26), toNextLevel },
            Buttons.OnTable("tray.title", trays, icon: "cards").Localized().At(Place.TopRight(0, 57, 150, 42)),
        };
    }

    private void ShowStanding()
    {
        list.Show(store.Challenges);
        ShowLevel();
    }

    private void ShowLevel()
    {
        var level = levels.GetCurrentLevel()!;
        var missing = levels.GetChallengesRequiredAtCurrentLevel() - levels.GetChallengesCompletedForLevel();
        clock.Show(store.Challenges, level);
        toNextLevel.Text = missing > 0 ? L.LT("level.next", missing, level.Level + 1) : L.LT("level.highest");
    }
}
