/*
 * Checks how a single card looks and reacts on the gallery's table: rising and straightening under
 * the pointer, turning over, its large view and its copies. The tests move the mouse to a point of
 * a card with On, let time run, and then read transforms or compare pictures.
 */
using Stage;
using Stage.Drawing;
using Stage.UI;
using Tricks.Motion;
using Tricks.Table;

namespace Tests;

public sealed class CardLookTests : TableTest
{
    [TestCase("6 of Moons", 24, true)]
    [TestCase("10 of Bells", 8, false)]
    public void A_card_rises_under_the_pointer_and_only_a_playable_one_straightens(string name, float lift, bool isStraight)
    {
        var picture = Card(name).GetBelow<CardRenderer>()!.transform;
        var atRest = picture.LocalPosition;

        Host.MoveMouse(On(Card(name), -50, 50));
        Host.RunSeconds(0.2f);
        // Compared exactly, so the motion has to be finished within the 0.2 seconds, not just
        // close to its end.
        Assert.That(picture.LocalPosition.Y, Is.EqualTo(lift));
        // Up has no sideways part only when the picture stands upright, whatever the tilt of the
        // card in the hand.
        Assert.That(Math.Abs(picture.Up.X) < 1e-5f, Is.EqualTo(isStraight));

        Host.MoveMouse(Vector2.Zero);
        Host.RunSeconds(0.2f);
        Assert.That((picture.LocalPosition, picture.LocalRotation), Is.EqualTo((atRest, Quaternion.Identity)));
    }

    [TestCase(-98, TestName = "at the lower edge, which the card has left")]
    [TestCase(120, TestName = "at the upper edge, where the card has gone")]
    public void A_risen_card_keeps_the_pointer(float y)
    {
        var card = Card("11 of Moons");
        Host.MoveMouse(On(card, -50, 50));
        // The points are counted from the card itself and not from its risen picture, so one lies
        // below the picture and the other above the card's place at rest.
        Host.MoveMouse(On(card, -50, y));
        Host.RunSeconds(0.2f);

        Assert.That(card.IsHovered);
    }

    [Test]
    public void A_card_that_is_turned_over_shows_its_back_and_not_its_face()
    {
        var card = Table.Decree.Anchor.GetBelow<CardLook>()!;
        card.IsCovered = true;
        using var back = Picture();

        (card.IsCovered, card.transform.LocalRotation) = (false, Quaternion.FromEuler(0, 180, 0));
        using var turnedOver = Picture();
        card.transform.LocalRotation = Quaternion.Identity;
        using var open = Picture();

        // A picture turned in space needn't match the covered card to the pixel, so the limit is
        // relative: if the open card differs from the back by 50, the turned one may differ by
        // less than 10.
        Assert.That(Pictures.Difference(turnedOver, back), Is.LessThan(Pictures.Difference(open, back) / 5), () => Pictures.Both(turnedOver, back));
    }

    [TestCase("3 of Moons", true)]
    [TestCase("10 of Bells", false)]
    public void The_large_card_comes_after_a_while_stays_in_the_window_and_has_a_plate_only_for_a_power(string name, bool hasPlate)
    {
        Host.MoveMouse(On(Card(name), -50, 50));
        // Stops 0.1 seconds short of the delay; the 0.2 seconds further down then end 0.1 seconds
        // after it.
        Host.RunSeconds(Timing.PointerRestsBeforeLargeView - 0.1f);
        Assert.That(Scenes.Find<LargeCard>(), Is.Null);

        Host.RunSeconds(0.2f);
        var large = Scenes.Find<LargeCard>()!;
        var parts = large.gameObject.GetAllBelow<Graphic>().Select(graphic => graphic.Rectangle.ScreenArea).ToList();

        Assert.That(large.Get<Image>()!.Sprite, Is.SameAs(Card(name).Face));
        Assert.That(large.GetBelow<Label>() is not null, Is.EqualTo(hasPlate));
        // 1280 is the width of the window in which the table is laid, so no part may cross either
        // side.
        Assert.That(parts, Has.All.Matches<Rect>(area => area.Left > 0 && area.Right < 1280));
    }

    [Test]
    public void A_copy_of_a_card_changes_only_itself()
    {
        var card = Table.Decree.Anchor.GetBelow<CardLook>()!;
        var copy = card.Copy(card.transform.Parent);

        copy.State = CardState.NotPlayable;

        // The veil marks a card that can't be played. Only the copy may have it, though both share
        // one face.
        Assert.That((copy.GetBelow<CardRenderer>()!.IsVeiled, card.GetBelow<CardRenderer>()!.IsVeiled), Is.EqualTo((true, false)));
        Assert.That(copy.Face, Is.SameAs(card.Face));
    }
}
