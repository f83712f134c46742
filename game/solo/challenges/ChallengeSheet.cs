/*
 * Lays out the panel of the chosen challenge by fixed coordinates and hands its labels to the
 * renderers that fill them. SelectedChallengeRenderer is given the provider on the About object,
 * and picture, name, difficulty and description stand inside that object; goal, charts and facts
 * stand outside it. The play button arrives with its action already bound and gets only its looks
 * and place here. PlayWords then switches its text by whether there is a save.
 */
using localization;
using ravirorade.menus;
using ravirorade.menus.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.menus.challenges;
using tricks.vesk.enums;
using zyv.core.data;

namespace Tricks.Solo;

/// <summary>The panel that tells what is different in the chosen challenge and how it is won, and starts it.</summary>
internal static class ChallengeSheet
{
    private const float Left = 32;
    private const float Width = 520;

    public static SceneObject Build(Button play)
    {
        var about = new SubscriptionProvider();
        var name = Texts.Fitted("", Letters.Display(32), Alignment.Left);
        var description = new Label("", Letters.Text(16).In(Palette.QuietInk), Alignment.TopLeft) { SmallestFontSize = 13 };
        var goal = Texts.Fitted("", Letters.Text(16, FontWeight.SemiBold), Alignment.Left);
        var difficulty = Texts.Fitted("", Letters.Text(17, FontWeight.SemiBold).In(Palette.QuietInk), Alignment.Right);
        // Not complete yet: its words are set only when the brass button is built further down,
        // through Its(out saved.words). The icon made here is placed last, over the button and not
        // in it.
        var saved = new PlayWords { saveIcon = Marks.Icon("save", 24, Palette.Ink) };
        return new SceneObject("Sheet")
        {
            new Panel(Surfaces.Panel), new SelectedChallengeRenderer { selectedChallengeProvider = about }, saved,
            new SceneObject("About")
            {
                Place.Fill(), about, ChallengePicture.Build().At(24, 24),
                new SceneObject("Name") { Place.TopLeft(Left, 214, 300, 46), name, new SubscriberNameRenderer { text = name } },
                new SceneObject("Difficulty") { Place.TopRight(Left, 222, 210, 36), difficulty, new SelectedChallengeDifficultyRenderer { text = difficulty } },
                new SceneObject("Description") { Place.TopLeft(Left, 266, Width, 54), description, new SubscriberDescriptionRenderer() },
            },
            new SceneObject("Goal") { Place.TopLeft(Left, 318, Width + 14, 26), goal, new TricksRulesDescriptionRenderer { rulesDescription = goal } },
            new SceneObject("Chart's heading")
            {
                Place.TopLeft(Left, 356, Width, 30), new HorizontalLayout { Spacing = 12, Alignment = Alignment.Left },
                Texts.Line("table.scorechart", Letters.Name), Texts.Line("challenges.chart.note", Letters.Text(15).In(Paints.Hint)),
            }.Localized(),
            Charts().At(Place.TopLeft(Left, 390, Width, 84)),
            ChallengeFacts.Build().At(Place.TopLeft(Left, 484, Width, 56)),
            Buttons.Brass("challenges.play", play).Localized().Its(out saved.words).At(Place.TopLeft(Left, 554, Width, 56)),
            saved.saveIcon.At(Place.TopLeft(Left + 172, 569, 24, 24)),
        };
    }

    private static SceneObject Charts()
    {
        // Makes one strip per value of TricksScoreChart, so a new chart gets its strip with no
        // change here.
        var charts = new TricksSelectedChallengeScoreChartRenderer
        {
            scoreChartAnchor = Place.Fill(),
            scoreChartPairs = [.. Enum.GetValues<TricksScoreChart>().Select(chart =>
                new TricksSelectedChallengeScoreChartRenderer.ScoreChartPrefabPair { ScoreChart = chart, Prefab = Strip(chart) })],
        };
        // The strips are kept under an inactive object, where they don't show. The anchor has to
        // be in the scene too, as it is the place the renderer is given for a chart.
        return new SceneObject("Charts")
        {
            charts, new SceneObject("Chart") { charts.scoreChartAnchor },
            new SceneObject("All charts", active: false) { Array.ConvertAll(charts.scoreChartPairs, static pair => pair.Prefab) },
        };
    }

    /// <summary>The person's points. Where the computer's differ, the description says so.</summary>
    private static SceneObject Strip(TricksScoreChart chart)
    {
        // Runs from 0 up to and including the most tricks, hence the + 1: a most of 13 gives 14
        // entries, 0 to 13.
        var counts = Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1);
        return ScoreChart.Build([.. counts.Select(tricks => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI: false))]).At(Place.Fill());
    }

    /// <summary>With a saved game, the button says that it leads there.</summary>
    private sealed class PlayWords : ChallengeSaveIconRenderer
    {
        [Authored] public GlxLocalizer words = null!;

        protected override void dirtyUpdate()
        {
            // This override replaces the base update, which must still run, as the save icon is
            // handed to that class. The key is set in both cases, so the button gets its first
            // words back once there is no save.
            base.dirtyUpdate();
            words.LocKey = HasSave ? "challenges.continue" : "challenges.play";
        }
    }
}
