/*
 * Registers at start how a LeaderboardPrompt is built, and divides the ranks that arrive among the
 * parts of the page. The builder makes a Screen with three podium steps, and Panel fills in its
 * list, own row and note. From then on Screen.Show does the work: it feeds the steps, passes the
 * remaining ranks to the base class for the list, and updates the own row and the note. A second
 * behaviour only handles dismissal.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;
using zyv.core.ui.prompt.behaviours;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(RankingsTemplate), nameof(RankingsTemplate.Register))]

namespace Tricks.Menus;

/// <summary>The rankings: the best three on their steps, all others in a list, and below it the player's own place.</summary>
internal static class RankingsTemplate
{
    public static void Register() => Templates.For<LeaderboardPrompt>(static () =>
    {
        var closing = new DismissablePromptBehaviour();
        var back = closing.Dismissing();
        // Their order is that of the ranks: Show gives the first player to the first step.
        var screen = new Screen { steps = [PodiumStep.Build(0), PodiumStep.Build(1), PodiumStep.Build(2)] };

        // Its hands are behind the winner.
        var clock = TowerClock.Build(scale: 0.7f).Its(out TowerClock time);
        time.Time = new TimeOnly(6, 0);
        var content = new SceneObject("Rankings")
        {
            Place.Fill(), Room.Beside(clock, Room.RailAboveSeats),
            Room.Frame([Room.Title("leaderboard.title", back).Localized(), .. screen.steps.Select(step => step.gameObject), Rules(), Panel(screen)]),
        };
        // Panel sets screen.view while the content is built, so the content has to come first.
        return Frames.Menu(content, first: screen.view.VerticalBar, back).With(closing, screen);
    });

    private static SceneObject Rules() =>
        Texts.Line("leaderboard.rules", Letters.Note.In(Palette.QuietOnLacquer), Alignment.Centre).Localized().At(Place.TopLeft(20, Room.RailAboveSeats + 112, 600, 24));

    /// <summary>
    /// Also completes the screen: it sets the instantiator, view, own row and note, which Show and
    /// the base class rely on.
    /// </summary>
    private static SceneObject Panel(Screen screen)
    {
        // The toggle's new value is dropped; the behaviour is only told that there was a change.
        var friends = new Toggle().Calls(screen, static (screen, _) => screen.Event_ToggleFriends());
        screen.providerInstantiator = new ProviderInstantiator { BasicPrefab = RankRow.Build() };
        var list = Lists.Scrolling().At(Place.Fill(20, 84, 14, 116)).Its(out screen.view);
        // Sits on the scrolled content, so that the copies of the row are laid out there.
        screen.view.Content!.gameObject.Add(screen.providerInstantiator);
        // The rows bring their own hairlines and fixed height, and so stand edge to edge.
        screen.view.Content.gameObject.Get<VerticalLayout>()!.Spacing = 0;

        // The rows do nothing when pressed, so keys scroll by the bar.
        screen.view.VerticalBar!.Navigation = new Navigation(NavigationMode.Horizontal);
        screen.own = RankRow.BuildOwn();
        screen.note = Texts.Paragraph("", Letters.Body.In(Palette.QuietInk), Alignment.Centre).Its(out Label note);
        return new SceneObject("Panel")
        {
            Room.PanelPlace(), new Panel(Surfaces.Panel),
            Tabs.Of(("leaderboard.everyone", new Toggle()), ("leaderboard.friends", friends)).Localized().At(Place.AlongTop(46, y: 30, left: 30, right: 30)),
            list, screen.note.At(Place.Fill(60, 84, 60, 116)),
            screen.own.gameObject.At(Place.AlongBottom(68, y: 30, left: 28, right: 28)),
        };
    }

    private sealed class Screen : LeaderboardPromptBehaviour
    {
        [Authored] public PodiumStep[] steps = [];
        [Authored] public ScrollView view = null!;
        [Authored] public SubscriptionProvider own = null!;
        [Authored] public SceneObject note = null!;

        /// <summary>
        /// Expects the ranks best first. Of ten players, three go to the steps and seven to the
        /// list.
        /// </summary>
        protected override void Show(VersionedList<DataComposition> ranks)
        {
            foreach (var (place, step) in steps.Index())
                step.Show(ranks.ElementAtOrDefault(place));
            base.Show(new VersionedList<DataComposition>(ranks.Skip(steps.Length)));
            // Returns to the top, as another set of ranks would otherwise open where the last one
            // was left.
            view.Content!.AnchoredPosition = Vector2.Zero;

            // Looks through all ranks, not just those in the list, so the own row also appears for
            // a player on the podium. If the local player isn't among them, the data is null and
            // the row is hidden.
            own.Data = ranks.FirstOrDefault(player => player.GetOne<LeaderboardScoreData>().IsLocalPlayer);
            own.gameObject.IsActive = own.Data is not null;
            // The note has the list's place, and shows when nobody is left for the list: with
            // three players or fewer, also with none.
            note.IsActive = ranks.Count <= steps.Length;
            note.Get<Label>()!.Text = L.LT("leaderboard.nobody");
        }
    }
}
