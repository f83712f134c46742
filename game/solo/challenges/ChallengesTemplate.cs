/*
 * Registers the builder of the challenge prompt at start-up and assembles its scene from title,
 * tally, ladder and sheet. The parts meet in one ChallengesSelectPromptBehaviour: both buttons
 * call it, Ladder gives it a row template and a place for the rows, and Tally reads its
 * challenges. It is attached to the frame last, so code that looks upwards for it can't run while
 * the parts are being built.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.menus.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Rooms;
using Tricks.Skins;
using Tricks.Solo;
using Vesk.utils.localization;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

[assembly: RunAtStart(typeof(ChallengesTemplate), nameof(ChallengesTemplate.Register))]

namespace Tricks.Solo;

/// <summary>The challenge screen: the ladder on the left, all about the chosen challenge on the right.</summary>
internal static class ChallengesTemplate
{
    private const float RowsInset = 20;

    public static void Register() => Templates.For<ChallengesSelectPrompt>(static () =>
    {
        // The provider is both a field of the screen and a component of the frame, so the With at
        // the end must add this same instance.
        var screen = new ChallengesSelectPromptBehaviour { provider = new SubscriptionProvider() };
        var back = new Button().Calls(screen, static screen => screen.Event_Back());
        var play = new Button().Calls(screen, static screen => screen.Event_Play());
        var content = new SceneObject("Challenges")
        {
            Place.Fill(), Room.Bare(),
            Room.Frame(
                Room.Title("challenges.title", back).Localized(),
                Tally.Build().At(Place.TopRight(92, 30, 420, 28)),
                Ladder(screen).At(Place.TopLeft(56, 100, 560, 640)),
                ChallengeSheet.Build(play).At(Place.TopLeft(640, 100, 584, 640))),
        };

        // Keys begin at the chosen challenge, which only its row knows.
        return Frames.Menu(content, back: back).With(screen, screen.provider).With(SettingsButton.InMenu());
    });

    private static SceneObject Ladder(ChallengesSelectPromptBehaviour screen)
    {
        // One row serves as the template for the entries. The screen is handed the row's provider,
        // so the row must carry one; the row itself stays under the inactive Templates object.
        var row = CategoryRow.Build();
        screen.challengeEntryPrefab = row.Get<SubscriptionProvider>()!;
        screen.challengeEntryParentTransform = Place.Fill(RowsInset, 54, RowsInset, 22);
        return new SceneObject("Ladder")
        {
            new Panel(Surfaces.Panel), Array.ConvertAll(Enum.GetValues<ChallengeDifficulties>(), ColumnHeading),
            new SceneObject("Rows") { screen.challengeEntryParentTransform, new VerticalLayout() },
            new SceneObject("Templates", active: false) { row },
        };
    }

    /// <summary>
    /// The heading is 92 wide and starts half of that, 46, left of its column's middle. For a
    /// column at 100 it spans 74 to 166, round 120, which is RowsInset + 100.
    /// </summary>
    private static SceneObject ColumnHeading(ChallengeDifficulties difficulty) =>
        Texts.Line(SelectedChallengeDifficultyRenderer.KeyOf(difficulty), Letters.Note, Alignment.Centre).Localized()
            .At(Place.TopLeft(RowsInset + CategoryRow.ColumnOf(difficulty) - 46, 22, 92, 24));

    /// <summary>How much of the ladder has been won.</summary>
    private sealed class Tally : Component, IOnStarted
    {
        [Authored] private ProgressBar bar = null!;
        [Authored] private Label words = null!;

        public static SceneObject Build()
        {
            var tally = new Tally
            {
                bar = new ProgressBar { IsOnLacquer = true },
                words = Texts.Fitted("", Letters.Text(16, FontWeight.Medium).In(Palette.QuietOnLacquer)),
            };
            return new SceneObject("Tally")
            {
                tally, new HorizontalLayout { Spacing = 20, Alignment = Alignment.Right },
                Marks.Progress(tally.bar).Sized(170, 16), new SceneObject("Words") { tally.words },
            };
        }

        /// <summary>
        /// Counts once, when the tally starts. Build would be too early, as the screen isn't above
        /// the tally yet.
        /// </summary>
        public void OnStarted()
        {
            var challenges = GetAbove<ChallengesSelectPromptBehaviour>()!.Challenges;
            // The count is cast before it is divided to keep the fraction: 4 won of 16 give 0.25,
            // where whole-number division would give 0.
            var won = challenges.Count(challenge => ProgressionData.Of(challenge).Complete);
            (bar.Done, words.Text) = ((float)won / challenges.Count, L.LT("challenges.completed.some", won, challenges.Count));
        }
    }
}
