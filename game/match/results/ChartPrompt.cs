/*
 * Makes the score chart prompt and the table button that opens it. Register hands Build to the
 * templates under the flavor that TricksScoreChartButton names, and Button passes its click to
 * that component's Event_ShowPrompt. Build makes a sheet for each TricksScoreChart and gives them
 * to the renderer along with the anchor for the chart. TreasureNote then looks at the match setup
 * once the prompt has started, and may shorten the panel.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Matches;
using Tricks.Prompts;
using Tricks.Skins;
using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.behaviours;
using ScoreChartPair = tricks.match.TricksChallengeScoreChartPromptRenderer.ScoreChartPair;

[assembly: RunAtStart(typeof(ChartPrompt), nameof(ChartPrompt.Register))]

namespace Tricks.Matches;

/// <summary>The score chart of the match, and the round button in the table's corner that opens it.</summary>
internal static class ChartPrompt
{
    /// <summary>
    /// Both the height of the row and part of what TreasureNote takes off the panel, so the two
    /// stay in step.
    /// </summary>
    private const float NoteHeight = 30;

    public static void Register() => Templates.For<FlavoredDismissablePrompt>(Build, TricksScoreChartButton.Flavor);

    /// <summary>For the table, whose keys then reach it. It is the second of the corner: the first place is the settings'.</summary>
    public static SceneObject Button()
    {
        var opener = new TricksScoreChartButton();
        var button = new Button().Calls(opener, static opener => opener.Event_ShowPrompt());
        return ButtonName.On(Buttons.RoundOnTable("score", button).Named("Score chart").At(78, 20).With(opener), "table.scorechart");
    }

    private static SceneObject Build()
    {
        var closing = new DismissablePromptBehaviour();
        var close = closing.Dismissing();
        // The pairs come from the enum itself, so a new chart gets its sheet without a change
        // here. The sheets are kept under the inactive object below, where they serve as prefabs
        // and are not seen.
        var charts = new TricksChallengeScoreChartPromptRenderer
        {
            scoreChartAnchor = Place.Top(0, 124, ChartSheet.Size.X, ChartSheet.Size.Y),
            scoreChartPairs = Array.ConvertAll(Enum.GetValues<TricksScoreChart>(), chart => new ScoreChartPair { ScoreChart = chart, Prefab = ChartSheet.Build(chart) }),
        };
        var panel = Panels.Titled("table.scorechart", close).Localized().Sized(ChartSheet.Size.X + 80, 356).With(
            Texts.Line("match.scorechart.note", Letters.Body.In(Palette.QuietInk)).Localized().At(Place.AlongTop(26, y: 84, left: 40, right: 40)),
            new SceneObject("Chart") { charts.scoreChartAnchor, charts },
            new SceneObject("All charts", active: false) { Place.Fill(), Array.ConvertAll(charts.scoreChartPairs, static pair => pair.Prefab) },
            new SceneObject("Treasures")
            {
                Place.AlongBottom(NoteHeight, y: 38, left: 40, right: 40), new TreasureNote(),
                new HorizontalLayout { Spacing = 10, Alignment = Alignment.Centre },
                Marks.Icon("gem", 28), Texts.Line("match.scorechart.treasures", Letters.Body).Localized(),
            });
        return Frames.Panel(panel, first: close, back: close).With(closing);
    }

    /// <summary>Leaves the panel, and takes its room along, where the deck has no Treasures.</summary>
    private sealed class TreasureNote : Component, IOnStarted
    {
        public void OnStarted()
        {
            // Without options, or with a setup of another type, the note stays. It goes only when
            // the setup is known to have no Treasures.
            if (MatchOptions.TryFind()?.MatchInitData is not TricksMatchInitData setup || setup.HasTreasures())
                return;
            // The parent loses 30 + 20 = 50 in height, from 356 to 306. The subtraction is
            // relative, so running it twice would take the room twice.
            gameObject.IsActive = false;
            ((RectangleTransform)transform.Parent!).SizeDelta -= new Vector2(0, NoteHeight + 20);
        }
    }
}
