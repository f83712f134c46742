/*
 * Checks which pointer moments reach the collider components of a card, once by mouse and once by
 * finger. WireCard gives Keys4 one listener for each moment, and each listener adds a word to
 * Happened. The tests play gestures with the inherited Press, Move, Release and Click, and compare
 * the words that TakeHappened returns.
 */
using Stage;
using Stage.Events;
using Stage.UI;
using Tests.table.input;
using zyv.core.events;
using zyv.core.input.click;
using zyv.core.match;

namespace Tests.table.pointer;

/// <summary>Mouse or finger on a card that has only the components that a scene wires.</summary>
[TestFixture(false)]
[TestFixture(true)]
public sealed class PointerEventTests(bool byFinger) : DriverTest(byFinger)
{
    private readonly bool byFinger = byFinger;

    [SetUp]
    public void WireCard()
    {
        Managers.Add<EventDispatcher>();
        Table.Services.Add<ClickDispatcher>();
        var card = Table.Card("Keys4").gameObject;
        card.Add<EventsForMouseEnterOnCollider>().onMouseEvent.Add(() => Happened.Add("enter"));
        card.Add<EventsForMouseDownOnCollider>().onMouseEvent.Add(() => Happened.Add("down"));
        card.Add<EventsForMouseDragOnCollider>().onMouseEvent.Add(() => Happened.Add("drag"));
        card.Add<EventsForMouseExitOnCollider>().onMouseEvent.Add(() => Happened.Add("exit"));
        card.Add<EventsForMouseUpOnCollider>().onMouseEvent.Add(() => Happened.Add("up"));
        card.Add<ColliderProxy>().onMouseUp.Add(() => Happened.Add("click"));
        Host.RunFrames(2);
    }

    [Test]
    public void A_press_on_a_card_is_told_moment_by_moment()
    {
        Press(On("Keys4"));
        Move(On("Bells7"));
        Release(On("Bells7"));
        // The pointer leaves Keys4 while pressed, so exit comes before drag, and up is still told
        // to Keys4 although the release lies over Bells7. The proxy's click is missing for the
        // same reason: press and release were on different cards. A finger sets off none of these.
        Assert.That(TakeHappened(), Is.EqualTo(byFinger ? "" : "enter, down, exit, drag, up"));
    }

    [Test]
    public void A_click_counts_unless_a_control_lies_over_the_card_or_the_proxy_is_off()
    {
        string Clicks()
        {
            Click(On("Keys4"));
            Host.RunSeconds(1);
            // Drops the moments that only a mouse causes, so that both fixtures can expect the
            // same text.
            return string.Join(" ", TakeHappened().Split(", ").Where(moment => moment == "click"));
        }
        Assert.That(Clicks(), Is.EqualTo("click"));

        // The hit area fills a canvas over the whole table, so it takes the press before the card
        // can.
        var screen = new SceneObject("Screen") { new Canvas(), new CanvasRayCaster(), new SceneObject { Place.Fill(), new HitArea() } }.EnterScene();
        Assert.That(Clicks(), Is.Empty);

        screen.Destroy();
        var proxy = Table.Card("Keys4").Get<ColliderProxy>()!;
        proxy.enabled = false;
        Assert.That(Clicks(), Is.Empty);
        proxy.enabled = true;
        Assert.That(Clicks(), Is.EqualTo("click"));
    }
}
