/*
 * Checks when a preview opens, which card it belongs to, where it lies and what closes it. The
 * tests run once for each of the two controllers, chosen by sourcesAsk, and expect the same of
 * both except for a held mouse button. MakeController sets up the controller, its bounds, an
 * offset and the two cards with their sources. A test then moves the pointer and lets time pass,
 * mostly through After, and reads from Shown whose data the preview holds.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using zyv.core;
using zyv.core.data;
using zyv.core.input.click;
using zyv.core.ui.wyl;
using zyv.core.ui.wyl.cameraspace;
using zyv.core.ui.wyl.implementations;

namespace Tests.ui.previews;

/// <summary>Both controllers, each with its kind of source: the card in the middle, and another 300 pixels to its right.</summary>
[TestFixture(true)]
[TestFixture(false)]
public sealed class WylControllersTests(bool sourcesAsk) : PreviewTest
{
    private Transform other = null!;

    /// <summary>
    /// Looked up anew at each use, since the controller may not have made its content yet; it is
    /// null until then.
    /// </summary>
    private static WylCamSpaceContentSimple? Content => Scenes.Find<WylCamSpaceContentSimple>();

    /// <summary>
    /// Finds the card by comparing its data with those of the content, and gives null if neither
    /// matches. It relies on the cards having different data, as two matches would throw. A
    /// destroyed card is passed over before its components are asked for.
    /// </summary>
    private string? Shown => new[] { Card, other }.SingleOrDefault(card => card.IsLive() && card.Get<SubscriptionProvider>()!.Data == Content?.TargetData)?.Name;

    [SetUp]
    public void MakeController()
    {
        // Not in the middle of the canvas: from 200 to 1000 pixels.
        var bounds = OnCanvas(Place.Fill(100, 0, 140, 0));
        Services.Add<ClickDispatcher>();
        Services.Add<Component>(sourcesAsk
            ? new WylControllerCamSpace { contentCamera = Camera, contentCameraDepth = 5, screenBoundsRect = bounds, wylContentPrefab = NewContent() }
            : new WylControllerSimple { watcher = Services.Add<WylMarkupWatcher>(), content = NewContent().Copy(), screenBordersRect = bounds });
        // One source height upwards: the cards are 100 pixels high, so the preview's centre lies
        // 100 pixels above that of its card.
        Services.Add(new WylOffsetSimple { wylPositionOffset = Vector2.Up, offsetIsFactored = true });

        other = NewBox("Other", x: 3).transform;
        foreach (var card in new[] { Card, other })
        {
            card.gameObject.Add<SubscriptionProvider>().Data = new DataComposition();
            card.gameObject.Add<Component>(sourcesAsk ? new WylInputDispatcherCamSpace() : new WylProviderSourceMarkup());
        }
        Host.RunFrames();
    }

    [Test]
    public void The_delay_runs_from_the_latest_source_and_the_preview_follows_that_within_the_bounds()
    {
        // The first 0.4 seconds over the card do not count for the other one: after 0.8 seconds in
        // total nothing is shown, but after 0.6 over the other it is.
        Assert.That(new[] { After(0.4f, over: Middle), After(0.4f, over: Right(300)), After(0.2f, over: Right(300)) }, Is.EqualTo(new[] { null, null, "Other" }));
        // The other card is at 640 + 300 = 940. A preview of 200 pixels would reach to 1040, past
        // the bound at 1000, so it is pushed back by 40 to 900.
        Assert.That(Camera.WorldToScreenPoint(Content!.transform.Position).XY.Approximately(new Vector2(900, 500)));

        other.Position += Vector3.Down * 0.2f;
        Host.RunFrames();
        // The card went down by 0.2 units, or 20 pixels, and the open preview follows it from 500
        // to 480.
        Assert.That(Camera.WorldToScreenPoint(Content.transform.Position).Y, Is.EqualTo(480).Within(0.01));

        var first = Content;
        Assert.That(new[] { After(0, over: Middle), After(0.6f, over: Middle) }, Is.EqualTo(new[] { null, "Card" }));
        // The content is used again for the next card, not made anew.
        Assert.That(Content, Is.SameAs(first));
        Assert.That(After(0, over: Beside), Is.Null);
    }

    [Test]
    public void A_finger_holds_it_open_and_a_held_button_only_for_the_watcher()
    {
        Host.PutFinger(Middle);
        Host.RunSeconds(1);
        Assert.That(Shown, Is.EqualTo("Card"));
        Host.LiftFinger(Middle);
        Assert.That(Shown, Is.Null);

        After(1, over: Right(300));
        Host.HoldMouse();
        Host.RunSeconds(1);
        // With WylControllerCamSpace a held button closes the preview; with the watcher it stays
        // open until a finger goes down elsewhere.
        Assert.That(Shown, Is.EqualTo(sourcesAsk ? null : "Other"));
        Host.PutFinger(Beside);
        Assert.That(Shown, Is.Null);
    }

    [Test]
    public void A_source_that_is_switched_off_during_a_long_press_does_not_come_back_with_it()
    {
        var source = (Component)Card.Get<IWylSource>()!;
        Host.PutFinger(Middle);
        Host.RunSeconds(1);
        source.enabled = false;
        Host.RunFrames();
        Assert.That(Shown, Is.Null);

        Host.LiftFinger(Middle);
        source.enabled = true;
        Host.RunSeconds(1);
        Assert.That(Shown, Is.Null);
    }

    [Test]
    public void A_source_that_is_destroyed_during_the_delay_is_not_shown()
    {
        // Shorter than the delay, so that the preview is still pending when the card goes.
        After(0.3f, over: Middle);
        Card.gameObject.Destroy();
        Host.RunSeconds(1);
        // Asks for the data and not for Shown, which skips a destroyed card and would be null even
        // if its preview had opened.
        Assert.That(Content?.TargetData, Is.Null);
    }

    private string? After(float seconds, Vector2 over)
    {
        Host.MoveMouse(over);
        Host.RunSeconds(seconds);
        return Shown;
    }
}
