/*
 * Ties the tutorial's focus on the score chart to the lesson's night. On adds a dimming layer to
 * the table and returns a manager that fades it; whenever the manager's focus changes, Show asks
 * LessonNight to lift the scores or withdraws that wish.
 */
using ravirorade.match.tutorial;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.tutorialScripts;
using zyv.core;

namespace Tricks.Matches;

/// <summary>The tutorial's only focus: the night deepens, and the table of scores shines.</summary>
internal sealed class ChartInFocus : Component
{
    /// <summary>What has a look joins the table.</summary>
    public static TutorialFocusManager On(TableLook table)
    {
        var dimming = new CanvasGroup { Alpha = 0, BlocksRays = false };
        var focus = new ChartInFocus();
        table.gameObject.Add(new SceneObject("Dimming")
        {
            new Canvas { OverridesSorting = true, SortingOrder = TableLayers.Veil }, dimming, focus, Parts.Coat(PanelLook.Plain(Palette.Night)),
        });

        var manager = new TutorialFocusManager { fadeTime = 0.4f, Focuses = [new() { identifier = TricksTutorialConstants.ScoreChart, canvas = dimming }] };
        // Any identifier but the chart's counts as leaving the focus.
        manager.onFocusChanged.Call(focus, static (focus, identifier) => focus.Show(identifier == TricksTutorialConstants.ScoreChart));
        return manager;
    }

    private void Show(bool isInFocus)
    {
        var night = Finder.FindOrThrow<LessonNight>();
        // The wish is filed under this component, so releasing it leaves a narrator's own wish,
        // and with it the night, in place.
        if (isInFocus)
            night.Fall(this, Lit.Scores);
        else
            night.Release(this);
    }
}
