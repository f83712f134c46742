/*
 * Checks the text a badge puts below its button for a count: nothing at 0, the number itself at
 * 12, "99+" at 250.
 */
using Stage.UI;
using Tricks.Skins;

namespace Tests;

public class BadgeTests : SkinTest
{
    [TestCase(0, null)]
    [TestCase(12, "12")]
    [TestCase(250, "99+")]
    public void A_badge_shows_how_many_and_nothing_for_none(int count, string? shown)
    {
        var button = Show(Buttons.RoundOnTable("chat").With(Badge.Of(1)).Its(out Badge badge));

        badge.Count = count;

        Assert.That(button.GetBelow<Label>()?.Text, Is.EqualTo(shown));
    }
}
