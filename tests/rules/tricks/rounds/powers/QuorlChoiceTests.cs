/*
 * Checks the choice that a three offers its player: to exchange a card of the hand with the decree
 * card or to decline, written as a dash. AfterQuorl stops right at that question, before the other
 * player has followed. The exchange changes the trumps for the trick on the table.
 */
namespace Tests.Rounds;

public class QuorlChoiceTests
{
    private static TricksTable AfterQuorl() => new TricksTable(TricksTable.Deal("K3 B2 M4 M8", "B4 B6 B8 B10", deck: "M6")).Start().Play("K3");

    [Test]
    public void The_player_may_drag_any_card_to_the_decree_while_the_other_is_told_so() => Assert.That(AfterQuorl().Lines()[^2..], Is.EqualTo(
    [
        "Playmat NonSelectionPromptText = 'MayExchangeWithDecree.opponent'",
        "to Ann: MayExchangeWithDecree [M4 M8 B2], DragTarget = Decree",
    ]));

    /// <summary>
    /// M6 is sorted in between M4 and M8 while B2 is still in the hand. The range skips the two
    /// lines that come before the exchange.
    /// </summary>
    [Test]
    public void The_decree_card_goes_to_its_place_in_the_hand() => Assert.That(AfterQuorl().FromNowOn().Play("B2").Lines()[2..6], Is.EqualTo(
    [
        "Ann QuorlSwapsMadeThisRound = 1",
        "M6 to Ann.Hand 1",
        "B2 to Decree 0",
        "PlayDecree at Decree",
    ]));

    /// <summary>
    /// With B2 as the decree, B4 is a trump and beats K3. If Ann declines, M stays trumps and B4
    /// loses because it does not follow K.
    /// </summary>
    [TestCase("B2", "B2", 0)]
    [TestCase("-", "M6", 1)]
    public void New_trumps_decide_the_very_trick(string given, string decree, int annsTricks)
    {
        var table = AfterQuorl().Play($"{given} B4");

        Assert.That((Cards.In(table.Match.TricksPlaymat.Decree), table.First.Tricks()), Is.EqualTo((decree, annsTricks)));
    }

    /// <summary>
    /// In the second case K3 is Ann's last card, which leaves nothing to exchange.
    /// </summary>
    [TestCase("K3 -", 1)]
    [TestCase("K4", 0)]
    public void It_asks_as_long_as_one_card_is_left(string annPlays, int questions)
    {
        var table = new TricksTable(TricksTable.Deal("K3 K4", "B2 B4")).Start().Play($"{annPlays} B2");

        Assert.That(table.Match.RoundNumber(), Is.EqualTo(2));
        Assert.That(table.Lines().Count(line => line.StartsWith("to Ann: MayExchange")), Is.EqualTo(questions));
    }
}
