/*
 * Checks the pose that a FanView gives each card, and that cards glide to their new slots when
 * groups come, go or change order.
 */
using ravirorade.match.layouts;
using Stage;

namespace Tests.match.layouts;

public sealed class FanViewTests : FlightTest
{
    [TestCase(0, 1, 0, 0, 0, 0)]
    [TestCase(0, 2, -0.49979f, -0.012497f, -0.025f, 2.8648f)]
    [TestCase(1, 2, 0.49979f, -0.012497f, 0.025f, -2.8648f)]
    [TestCase(15, 16, 6.46605f, -2.37175f, 0.375f, -42.9718f, TestName = "A crowded fan moves its cards closer, and keeps their tilt")]
    public void Cards_sit_on_an_arc_and_lean_outwards(int index, int total, float x, float y, float z, float degreesAgainstTheClock)
    {
        var pose = new FanView().getFanTransform(index, total);

        Assert.That(pose.position, Close.To(x, y, z));
        Assert.That(Vector2.SignedAngle(Vector2.Up, (pose.rotation * Vector3.Up).XY), Is.EqualTo(degreesAgainstTheClock).Within(0.01));
    }

    [TestCase("Deck", "Hand", "d1 e9")]
    [TestCase("Hand", "Deck", "b0")]
    [TestCase("Hand", "Hand", "c2 b2 a2")]
    public void Its_cards_glide_to_their_new_places_whichever_come_or_go(string from, string to, string cardsAndSlots)
    {
        Lay("Hand: a b c, Deck: d e", name => name == "Hand" ? new FanView { unitSpacing = CardDistance, maxArea = 450, positionRadius = 2000 } : null);

        RunSmoothly(3 * FramesOfAFlight, () => Start(Group(from, to, cardsAndSlots)));

        AssertAtRest();
    }
}
