/*
 * Plays holds and pinches with one or two fingers and reads what the driver makes of them. Keys4
 * may be clicked in both tests, so the missing click at the end shows that the hold or pinch has
 * used up the touch. Zoom is judged by the camera's distance from the table, which shrinks when
 * zooming in.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.UI;
using zyv.core.match;
using static zyv.core.match.VornClickAndDrag.Gesture;

namespace Tests.table.input;

/// <summary>What only fingers do: one holds still, two pinch.</summary>
public sealed class FingerTests() : DriverTest(byFinger: true)
{
    private float Distance => Table.CameraManager.GetDistanceFromEnvironmentPlane();

    [Test]
    public void A_finger_that_holds_still_for_more_than_half_a_second_is_no_click_but_may_still_drag([Values] bool drags)
    {
        // Four frames of 0.125 make exactly 0.5 seconds, which is not yet enough; the fifth makes
        // 0.625. The length is exact in binary, so rounding cannot blur the limit.
        Host.FrameLength = 0.125f;
        Driver.EnableClick(Id("Keys4"));
        Driver.EnableClickAndDrag([Id("Keys4")]);
        var place = On("Keys4");
        Press(place);
        Host.RunFrames(4);
        Assert.That(Gesture, Is.EqualTo(None));
        Host.RunFrames();
        Assert.That((Gesture, Driver.tapAndHolding?.EntityName), Is.EqualTo((TapAndHold, "Keys4")));

        if (drags)
            Move(place + new Vector2(50, 0));
        Assert.That(Driver.dragging?.EntityName, Is.EqualTo(drags ? "Keys4" : null));

        Release(place);
        Assert.That((Gesture, Driver.lastClicked), Is.EqualTo((None, (EntityComponent?)null)));
    }

    [TestCase(1, false)]
    [TestCase(-1, false)]
    [TestCase(1, true)]
    public void Two_fingers_that_spread_zoom_in_unless_one_is_on_a_control(int spread, bool isOverControl)
    {
        if (isOverControl)
            new SceneObject("Screen") { new Canvas(), new CanvasRayCaster(), new SceneObject { Place.Centre(100, 100), new HitArea() } }.EnterScene();
        Driver.EnableClick(Id("Keys4"));
        var (middle, before) = (Host.ScreenSize / 2, Distance);
        Host.PutFinger(middle, 0);
        Host.PutFinger(On("Keys4"), 1);
        // The second finger moves by a tenth of its distance from the first, away from it for 1
        // and towards it for -1.
        Host.MoveFinger(On("Keys4") + (On("Keys4") - middle) * 0.1f * spread, 1);

        Assert.That(Gesture, Is.EqualTo(Pinch));
        Assert.That(MathF.Sign(before - Distance), Is.EqualTo(isOverControl ? 0 : spread));

        Host.LiftFinger(middle, 0);
        Assert.That((Gesture, Driver.lastClicked), Is.EqualTo((None, (EntityComponent?)null)));
    }
}
