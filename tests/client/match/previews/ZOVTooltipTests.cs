/*
 * Checks where a tooltip opens, what it says and when it goes. MakeOverlay gives the screen's
 * canvas to OverlayUI as the place for tooltips, and Control puts a small target with a tooltip at
 * a given pixel. The tests then point at it by mouse or finger and read the label that Shown
 * finds, which is null while no tooltip is open.
 */
using localization;
using ravirorade.wyl;
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tests.ui.widgets;
using Vesk.utils.localization;

namespace Tests;

/// <summary>A unit of the canvas is two pixels, and the tooltip has 200 x 40 of those.</summary>
public sealed class ZOVTooltipTests : WidgetTest
{
    private static Label? Shown => Scenes.Find<GlxLocalizer>()?.Label;

    [SetUp]
    public void MakeOverlay()
    {
        L.Localizer.SetPairs([new("tip", "By its key")]);
        var canvas = Screen.Get<Canvas>()!;
        (canvas.ReferenceSize, canvas.Scaling) = (new Vector2(640, 400), CanvasScaling.Fit);
        Managers.Add<WylManager>();
        Managers.Add(new OverlayUI { wylCanvas = canvas.Rectangle, tooltipCanvas = canvas.Rectangle });
    }

    /// <summary>
    /// Left of the middle the corner lies at the pointer; right of it the width is taken off, 900 -
    /// 200 = 700, and in the upper half the height, 700 - 40 = 660. A finger adds a gap of 128
    /// pixels: 900 - 128 - 200 = 572. A margin of 20 pixels is kept: 1274 - 200 = 1074 would end at
    /// 1274, so on a screen 1280 wide it becomes 1060.
    /// </summary>
    [TestCase(300, 300, false, 300, 300)]
    [TestCase(900, 300, false, 700, 300)]
    [TestCase(900, 700, false, 700, 660)]
    [TestCase(900, 300, true, 572, 300)]
    [TestCase(1274, 796, false, 1060, 740)]
    [TestCase(4, 6, false, 20, 20)]
    public void It_opens_towards_the_middle_beside_a_finger_and_off_the_edges(float x, float y, bool byFinger, float left, float bottom)
    {
        var control = Control(x, y);
        if (byFinger)
            Host.PutFinger(control);
        else
            Host.MoveMouse(control);
        Host.RunSeconds(0.5f);
        Assert.That(Vector2.Distance(Shown!.Rectangle.ScreenArea.Corner, new Vector2(left, bottom)), Is.LessThan(0.01));
    }

    /// <summary>
    /// "tip" is also a key with a text of its own, so the first row shows that a source's words
    /// aren't looked up. Only when they are empty does the tooltip's key decide.
    /// </summary>
    [TestCase("tip", "tip")]
    [TestCase("", "By its key")]
    public void A_source_s_words_are_shown_as_they_are_and_go_with_the_pointer(string words, string expected)
    {
        Host.MoveMouse(Control(300, 300, new Words(words)));
        Host.RunSeconds(0.5f);
        Assert.That(Shown!.Text, Is.EqualTo(expected));

        Host.MoveMouse(Vector2.One);
        Assert.That(Shown, Is.Null);
    }

    [TestCase(false, 300)]
    [TestCase(true, 428)]
    public void On_a_thing_of_the_world_it_opens_at_the_pointer(bool byFinger, float left)
    {
        // This tooltip belongs to no control on the canvas, so it has only the pointer to go by.
        // For a finger the gap leads to the right: 300 + 128 = 428.
        var tooltip = Managers.Add(Tooltip());
        Host.RunFrames();
        if (byFinger)
            Host.PutFinger(new Vector2(300, 300));
        else
            Host.MoveMouse(new Vector2(300, 300));

        tooltip.Event_ToggleWylOnButtonPress();
        Host.RunFrames(2);

        Assert.That(Vector2.Distance(Shown!.Rectangle.ScreenArea.Corner, new Vector2(left, 300)), Is.LessThan(0.01));
    }

    private static ZOVTooltip Tooltip()
    {
        // The label lets rays through, or an open tooltip could come between the pointer and its
        // control.
        var template = new SceneObject("Tooltip", active: false) { Place.Centre(100, 20), new Label { BlocksRays = false }, new GlxLocalizer { locKey = "tip" } };
        return new ZOVTooltip { tooltipPrefab = template, localizationKey = "tip" };
    }

    private Component Control(float x, float y, Component? source = null)
    {
        // Turns pixels into canvas units and centres a square of 4 units on the point: for x = 300
        // it reaches from 148 to 152, whose middle, 150, is pixel 300.
        var control = Screen.Add(new SceneObject("Control") { Place.BottomLeft(x / 2 - 2, y / 2 - 2, 4, 4), new Image() });
        var tooltip = control.Add(Tooltip());
        if (source is not null)
            control.Add(source);
        Host.RunFrames();
        return tooltip;
    }

    private sealed class Words(string text) : Component, ITooltipSource
    {
        public string GetLocalizedTooltip() => text;
    }
}
