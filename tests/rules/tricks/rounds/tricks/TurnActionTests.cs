/*
 * Checks a trick from the side of the one who must act: which cards are offered, which prompt goes
 * with them, what is sent to clients, and which events scripts hear. The tests deal fixed hands,
 * play up to the moment in question, and then read either the open request or the log of lines.
 * The last test hands an answer straight to the rules' thread to see how they recover from a
 * useless one.
 */
using Networking.selection;
using tricks.vesk;
using Vesk.actions;
using Vesk.events;

namespace Tests.Rounds;

public class TurnActionTests
{
    /// <summary>
    /// With M11 led, a hand with M cards offers its highest and also M1 if held: M1 M4 M8 gives M1
    /// and M8, while M2 M4 M8 gives M8 alone. Without an M card the whole hand is valid.
    /// </summary>
    [TestCase("K6", "K2 K10 B4 M4", "K2 K10")]
    [TestCase("K6", "B2 B4 M1 M9", "B2 B4 M1 M9")]
    [TestCase("K6", "K2 B4 M4 M9", "K2", Description = "A Witch doesn't follow another suit, and the only card is still asked for")]
    [TestCase("M4", "K9 M2 M8 B4", "M2 M8", Description = "Nor does she follow trumps")]
    [TestCase("K9", "K2 B4 M4 M8", "K2", Description = "Her own suit is what must be followed")]
    [TestCase("M11", "M1 M4 M8 K10", "M1 M8")]
    [TestCase("M11", "M2 M4 M8 K1", "M8")]
    [TestCase("M11", "M1 K2 K4 K10", "M1")]
    [TestCase("M11", "B2 K1 K4 K10", "B2 K1 K4 K10")]
    public void The_suit_must_be_followed_and_a_Monarch_with_the_highest_card_or_the_Swan(string lead, string hand, string valid)
    {
        // Ann's three B cards only bring her hand to four, the size of Bob's.
        var table = new TricksTable(TricksTable.Deal($"{lead} B6 B8 B10", hand)).Start().Play(lead);

        Assert.That(table.Asked, Is.SameAs(table.Second));
        Assert.That(Cards.Text(table.Offered).Split(), Is.EquivalentTo(valid.Split()));
    }

    /// <summary>
    /// The M11 prompt has no variable for the rank, so that placeholder stays in the text as it is.
    /// </summary>
    [TestCase("K6", TricksPrompts.PickFollowCard, "6 Keys #7c97c4")]
    [TestCase("M11", TricksPrompts.PlayHighestOrOne, "[rank] Moons #663c81")]
    public void The_follower_is_told_what_was_led_and_where_the_card_goes(string lead, string prompt, string filled)
    {
        var table = new TricksTable(TricksTable.Deal($"{lead} B6", "B2 B4")).Start().Play(lead);

        Assert.That((table.Request!.TargetType, table.Request.Prompt!.ID), Is.EqualTo((TricksPickerKinds.PickFollowCard, prompt)));
        Assert.That(table.Request.Prompt.TextVars!.Apply("[rank] [suit] [color]"), Is.EqualTo(filled));
        Assert.That((table.Offer.Forced, table.Offer.NumberToSelect, table.Offer.MinimumToSelect), Is.EqualTo((true, 1, -1)));
        // The strong hint marks where the card will go, which is the follower's own play area and
        // not the leader's.
        Assert.That(table.Name(table.Offer.HintTargetMap![TargetStrength.Strong]), Is.EqualTo("[Bob.PlayArea]"));
    }

    [Test]
    public void What_the_clients_are_told_of_a_trick()
    {
        // The log restarts after Start, so the deal and the first request to Ann are left out.
        var table = new TricksTable(TricksTable.Deal("K7 K8 K10", "K2 K4 K6")).Start().FromNowOn().Play("K7 K2");

        // The comparison is exact and ordered, so an added, lost or moved message fails it. Note
        // that the follower's card travels inside the effect and the leader's after it, and that
        // tricks and points are set before the next lead is asked for.
        Assert.That(table.Lines(), Is.EqualTo(
        [
            "Playmat NonSelectionPromptText = ''",
            "to Ann: SelectionFinished",
            "K7 to Ann.PlayArea 0",
            "PlayKeys at K7",
            "Ann CardsPlayedThisRound = [K7]",
            "Playmat PlayCardMoment = None",
            "Playmat TurnMoment = PickingFollowCard",
            "Playmat PlayCardMoment = None",
            "Playmat PassedToPlayerID = Bob",
            "Playmat OnTurn = 2",
            "Playmat PlayCardMoment = Start",
            "Playmat NonSelectionPromptText = 'OpponentDeciding'",
            "to Bob: PickFollowCard [K2 K4 K6]",

            "Playmat NonSelectionPromptText = ''",
            "to Bob: SelectionFinished",
            "K2 to Bob.PlayArea 0",
            "PlayKeys at K2",
            "Bob CardsPlayedThisRound = [K2]",
            "Playmat PlayCardMoment = None",
            "Playmat TurnMoment = AssigningTrickWinner",
            "begin AssignTricksWinner, AnimationDestinationOverrides = [K2: Ann.PlayArea]",
            "TakeTrick at Ann.PlayArea, VFXTags = [Keys]",
            "K2 to Ann.TakenTricks 0",
            "end AssignTricksWinner",
            "K7 to Ann.TakenTricks 1",
            "Ann Tricks = 1",
            "Ann Points = 1",
            "Ann TreasuresEarnedThisGame = 1",
            "Playmat Leader = Ann",
            "Playmat TurnMoment = PickingLeadCard",
            "Playmat PassedToPlayerID = Ann",
            "Playmat PlayCardMoment = Start",
            "Playmat NonSelectionPromptText = 'OpponentDeciding'",
            "to Ann: PickLeadCard [K8 K10]",
        ]));
    }

    [Test]
    public void A_computer_is_seen_to_think_and_is_sent_nothing()
    {
        // With one person Bob is the computer, so playing K8 also brings his answer. K2 is his
        // only card of that suit, which makes the answer certain.
        var table = new TricksTable(TricksTable.Deal("K8 K10 B2", "K2 M2 M4", people: 1)).Start().FromNowOn().Play("K8");

        // Requests begin with the receiver's name, whereas the line of the moving card begins with
        // K2 and so doesn't count as sent to Bob.
        Assert.That(table.Lines(), Has.One.EqualTo("AIDelayEffect").And.One.EqualTo("K2 to Bob.PlayArea 0").And.None.StartsWith("to Bob"));
    }

    [Test]
    public void Scripts_hear_of_every_step_of_a_round()
    {
        var setup = TricksTable.Deal("K3 K7", "K5 K8", "M6 B2");
        // One point is enough to win, so the game ends with this round and no second deal adds
        // events.
        setup.victoryScore = 1;
        var table = new TricksTable(setup);
        List<string> heard = [];
        // Reflection over the fields picks up a newly added event by itself. The listeners must be
        // in place before Start, which already raises GameStarted.
        foreach (var name in typeof(TricksEvents).GetFields().Select(field => field.Name))
            table.Match.EventReactor.When(new Event(name), new AnonymousAction(_ => heard.Add(name), table.Match));

        // The dash declines the choice that K3 offers, and B2 answers the one of K5. Bob wins with
        // K5, and then the last cards, K8 and K7, fall without being asked for, which gives the
        // second trick and its TreasurePlayed.
        table.Start().Play("K3 - K5 B2");

        Assert.That(string.Join(" ", heard), Is.EqualTo(
            "GameStarted PostRoundDealt "
            + "PreLead PreQuorlChoice PostLead PreFollow PreWoodcutterChoice PostWoodcutterChoice PostFollow "
            + "PreLead PostLead PreFollow TreasurePlayed PostFollow "
            + "PreEndOfRoundScoring PostRound"));
    }

    [Test]
    public void A_request_that_ends_without_a_card_plays_a_valid_one()
    {
        // Of Bob's cards only K2 follows K8, so the card that the rules choose for him is known
        // beforehand.
        var table = new TricksTable(TricksTable.Deal("K8 K10 B2", "K2 M2 M4")).Start().Play("K8");
        var rules = table.Match.GetThread(Vesk.MatchThread.MAIN_THREAD);

        // Past the check that every answer from outside goes through.
        rules.ConsumeCounter(table.Request!.Counter, table.AnswerWith());
        // ConsumeCounter only hands over the empty answer; Run lets the rules go on with it.
        rules.Run();

        Assert.That(Cards.In(table.First.TakenTricks), Is.EqualTo("K2 K8"));
        Assert.That(LoggedErrors.Take(), Has.One.Contains("Bad selection"));
    }
}
