/*
 * Checks how a trick of two cards is settled: who takes it, who leads next, what is scored and
 * praised at once, and which effect a lone winning Witch sets off. Every test passes its lead and
 * follow card to Trick, which deals, starts, plays both and returns the table after the trick. The
 * assertions then read the players' state or the table's log.
 */
using tricks.vesk;
using tricks.vesk.enums;

namespace Tests.Rounds;

public class AssignTrickWinnerTests
{
    /// <summary>Ann leads, Bob follows, and both keep two cards of a suit that plays no part.</summary>
    private static TricksTable Trick(string lead, string follow, string decree = "M6")
    {
        // The kept H cards leave the follower free to answer a K, B or M lead with any card, and
        // they keep the round going, so somebody is still asked to lead.
        var setup = TricksTable.Deal($"{lead} H2 H4", $"{follow} H6 H8", decree, deckType: TricksDeckType.ExtraSuit);
        var table = new TricksTable(setup).Start().Play(lead);
        // The log restarts between the cards, so later checks of lines see only the follow card
        // and what it causes.
        return table.FromNowOn().Play(follow);
    }

    [TestCase("K4", "K8", "Bob", "Bob")]
    [TestCase("K8", "K4", "Ann", "Ann")]
    [TestCase("K4", "M2", "Bob", "Bob")]
    [TestCase("M2", "K10", "Ann", "Ann")]
    [TestCase("K4", "B11", "Ann", "Ann")]
    // A Witch alone is the 9 of trumps, and two are what they show.
    [TestCase("K10", "B9", "Bob", "Bob")]
    [TestCase("K11", "K9", "Bob", "Bob")]
    [TestCase("K9", "M8", "Ann", "Ann")]
    [TestCase("M10", "B9", "Ann", "Ann")]
    [TestCase("K9", "M11", "Bob", "Bob")]
    [TestCase("K9", "B9", "Ann", "Ann")]
    [TestCase("K9", "M9", "Bob", "Bob")]
    // A Swan that loses leads.
    [TestCase("K1", "K6", "Bob", "Ann")]
    [TestCase("K6", "K1", "Ann", "Bob")]
    [TestCase("K6", "M1", "Bob", "Bob")]
    [TestCase("K1", "B1", "Ann", "Bob")]
    public void With_Moons_as_trumps(string lead, string follow, string winner, string nextLeader)
    {
        var table = Trick(lead, follow);

        // Single also fails when both players or neither have exactly one trick.
        var taker = table.Match.Players.Single(player => player.Tricks() == 1);
        Assert.That((taker.PlayerName, table.Asked!.PlayerName), Is.EqualTo((winner, nextLeader)));
        Assert.That(Cards.In(taker.TakenTricks).Split(), Is.EquivalentTo([lead, follow]));
    }

    /// <summary>
    /// A 7 scores for whoever takes it: K7 and M7 together give Bob 2. B9 beats K11 as a trump but
    /// loses to M11, hence no praise there.
    /// </summary>
    [TestCase("K7", "K2", 1, 0, "")]
    [TestCase("K7", "K8", 0, 1, "")]
    [TestCase("K7", "M7", 0, 2, "Bob two_treasure_trick")]
    [TestCase("K11", "B9", 0, 0, "Bob witch_defeat_monarch")]
    [TestCase("M11", "B9", 0, 0, "")]
    public void Treasures_count_at_once_and_rare_tricks_are_praised(string lead, string follow, int annsPoints, int bobsPoints, string praise)
    {
        var table = Trick(lead, follow);

        Assert.That((table.First.Points(), table.Second.Points()), Is.EqualTo((annsPoints, bobsPoints)));
        Assert.That(string.Concat(table.Achievements()), Is.EqualTo(praise));
    }

    /// <summary>
    /// The effect is named after the decree's suit, not the Witch's. Two Witches, a beaten one, or
    /// H as trumps give none.
    /// </summary>
    [TestCase("K4", "B9", "M6", "TransformedMoons at B9")]
    [TestCase("K4", "B9", "B6", "TransformedBells at B9")]
    [TestCase("B9", "M4", "K6", "TransformedKeys at B9")]
    [TestCase("K9", "B9", "M6", null)]
    [TestCase("M10", "B9", "M6", null)]
    [TestCase("K4", "B9", "H10", null)]
    public void A_Witch_who_wins_alone_turns_into_trumps_where_there_is_an_effect_for_it(string lead, string follow, string decree, string? effect) =>
        Assert.That(
            Trick(lead, follow, decree).Lines().Where(line => line.Contains(" at ") && !line.StartsWith("Play") && !line.StartsWith(TricksFXNames.TakeTrick)),
            Is.EqualTo(effect is null ? [] : new[] { effect }));
}
