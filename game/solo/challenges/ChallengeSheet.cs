using ravirorade.data;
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
using static ravirorade.utils.ZOVConstants;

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
        var saved = SavedMark();
        return new SceneObject("Sheet")
        {
            new Panel(Surfaces.Panel), new SelectedChallengeRenderer { selectedChallengeProvider = about }, new ChallengeSaveIconRenderer { saveIcon = saved },
            new SceneObject("About")
            {
                Place.Fill(), about, ChallengePicture.Build().At(24, 24),
                new SceneObject("Name") { Place.TopLeft(Left, 214, 218, 46), name, new SubscriberNameRenderer { text = name } },
                DifficultyScale.Build().At(Place.TopRight(Left, 219, 288, 36)),
                new SceneObject("Description") { Place.TopLeft(Left, 266, Width, 54), description, new SubscriberDescriptionRenderer() },
            },
            new SceneObject("Goal") { Place.TopLeft(Left, 318, Width, 26), goal, new TricksRulesDescriptionRenderer { rulesDescription = goal } },
            new SceneObject("Chart's heading")
            {
                Place.TopLeft(Left, 356, Width, 30), new HorizontalLayout { Spacing = 12, Alignment = Alignment.Left },
                Texts.Line("table.scorechart", Letters.Name), Texts.Line("challenges.chart.note", Letters.Text(15).In(Paints.Hint)),
            }.Localized(),
            Charts().At(Place.TopLeft(Left, 390, Width, 84)),
            ChallengeFacts.Build().At(Place.TopLeft(Left, 484, Width, 56)),
            Buttons.Brass("challenges.play", play).Localized().At(Place.TopLeft(Left, 554, Width, 56)),
            saved.At(Place.TopRight(Left + 16, 568, 130, 28)),
        };
    }

    /// <summary>It lies on the button that leads to the saved game.</summary>
    private static SceneObject SavedMark() => new("Saved")
    {
        Parts.Coat(PanelLook.Plain(Palette.Lacquer, Paints.Round)), new HorizontalLayout { Spacing = 6, Alignment = Alignment.Centre },
        Marks.Icon("save", 16, Palette.BrassLight), Texts.Line("challenges.saved", Letters.Note.In(Palette.Porcelain)).Localized(),
    };

    private static SceneObject Charts()
    {
        var charts = new TricksSelectedChallengeScoreChartRenderer
        {
            scoreChartAnchor = Place.Fill(),
            scoreChartPairs = [.. Enum.GetValues<TricksScoreChart>().Select(chart =>
                new TricksSelectedChallengeScoreChartRenderer.ScoreChartPrefabPair { ScoreChart = chart, Prefab = Strip(chart) })],
        };
        return new SceneObject("Charts")
        {
            charts, new SceneObject("Chart") { charts.scoreChartAnchor },
            new SceneObject("All charts", active: false) { Array.ConvertAll(charts.scoreChartPairs, static pair => pair.Prefab) },
        };
    }

    /// <summary>The person's points. Where the computer's differ, the description says so.</summary>
    private static SceneObject Strip(TricksScoreChart chart)
    {
        var counts = Enumerable.Range(0, TricksScoreChartUtils.MostTricks(chart) + 1);
        return ScoreChart.Build([.. counts.Select(tricks => TricksScoreChartUtils.PointsPerTricks(chart, tricks, isAI: false))]).At(Place.Fill());
    }

    /// <summary>Looks like tabs, but takes no press: only the ladder's buttons know what is locked.</summary>
    private sealed class DifficultyScale : VersionedSubscriber<ChallengeDifficultyData>
    {
        private static readonly ChallengeDifficulties[] Steps = Enum.GetValues<ChallengeDifficulties>();
        private static readonly float[] Bounds = [0, 92, 176, 288];
        private static readonly PanelLook Groove = Paints.Inked(Palette.Hex(0xead9b3), Paints.Round, 2.2f);
        private static readonly PanelLook Brass = Paints.Inked(Paints.BrassFill, Paints.Round);

        [Authored] private RectangleTransform mark = null!;

        public static SceneObject Build()
        {
            var scale = new DifficultyScale { mark = PlaceOf(ChallengeDifficulties.Normal) };
            var chosen = Texts.Fitted("", Letters.Display(15));
            return new SceneObject("Difficulty")
            {
                scale, Parts.Coat(Groove), Array.ConvertAll(Steps, Word),
                new SceneObject("Mark")
                {
                    scale.mark, Parts.Coat(Brass), new SceneObject("Words") { chosen, new SelectedChallengeDifficultyRenderer { text = chosen } },
                },
            };
        }

        protected override void dirtyUpdate()
        {
            var place = PlaceOf(Model.Difficulty);
            (mark.AnchoredPosition, mark.SizeDelta) = (place.AnchoredPosition, place.SizeDelta);
        }

        private static SceneObject Word(ChallengeDifficulties step) =>
            Texts.Line(SelectedChallengeDifficultyRenderer.KeyOf(step), Letters.Display(15).In(Palette.Hex(0x5d4a24)), Alignment.Centre).Localized().At(PlaceOf(step));

        private static RectangleTransform PlaceOf(ChallengeDifficulties step) => Place.Left(Bounds[(int)step], 0, Bounds[(int)step + 1] - Bounds[(int)step], 36);
    }
}
