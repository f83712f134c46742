using ravirorade.match.tutorial;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.tutorialScripts;
using zyv.core;
using zyv.core.match.data;

namespace Tricks.Matches;

/// <summary>The tutorial's only focus: the night deepens, the ring's sockets shine, and the chart lies where the hand was.</summary>
internal sealed class ChartInFocus : Component
{
    private SceneObject? chart;

    /// <summary>What has a look joins the table.</summary>
    public static TutorialFocusManager On(TableLook table)
    {
        var dimming = new CanvasGroup { Alpha = 0, BlocksRays = false };
        var focus = new ChartInFocus();
        table.gameObject.With(
            new SceneObject("Dimming") { Layer(TableLayers.Veil), dimming, Parts.Coat(PanelLook.Plain(Palette.Night)) },
            new SceneObject("Chart in focus") { Layer(TableLayers.Hinted), focus });

        var manager = new TutorialFocusManager { fadeTime = 0.4f, Focuses = [new() { identifier = TricksTutorialConstants.ScoreChart, canvas = dimming }] };
        manager.onFocusChanged.Call(focus, static (focus, identifier) => focus.Show(identifier == TricksTutorialConstants.ScoreChart));
        return manager;

        static Canvas Layer(int order) => new() { OverridesSorting = true, SortingOrder = order };
    }

    private void Show(bool isInFocus)
    {
        var night = Finder.FindOrThrow<LessonNight>();
        chart.OrNone()?.Destroy();
        if (!isInFocus)
        {
            night.Release(this);
            return;
        }
        night.Fall(this, Lit.Sockets | Lit.ChartButton);
        chart = gameObject.Add(Chart(EntitiesProvider.Find().Entities.Playmat!.Setup()));
    }

    private static SceneObject Chart(TricksMatchInitData setup)
    {
        var points = Enumerable.Range(0, setup.CardsPerPlayer + 1).Select(tricks => TricksScoreChartUtils.PointsPerTricks(setup.scoreChart, tricks, false));
        return new SceneObject("Chart")
        {
            Place.Bottom(0, 130, 520, 84), ScoreChart.Build([.. points]).At(Place.Fill()), RowName("lesson.chart.tricks", 8), RowName("lesson.chart.points", 44),
        };

        static SceneObject RowName(string key, float y) =>
            Texts.Line(key, Letters.Display(19).In(Palette.Porcelain), Alignment.Right).Localized().At(Place.TopLeft(-156, y, 140, 28));
    }
}
