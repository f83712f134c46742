/*
 * Checks when a game is saved and that a change of moment takes effect only from the moment it
 * names. A turn passes through a turn moment, such as picking a lead or follow card, and within it
 * through the moments of playing a card. The saves are recorded by the table and described by turn
 * number, active player and both moments.
 */
using tricks.vesk;
using tricks.vesk.enums;
using Vesk;

namespace Tests.Rounds;

public class MomentTransitionTests
{
    [Test]
    public void A_game_is_saved_whenever_control_passes_and_before_each_choice_but_that_of_a_Gift()
    {
        var setup = TricksTable.Deal("K3 K7 K10 B2", "K5 B4 B6 B8", "M6 M2", deckType: TricksDeckType.GiftsReplaceTreasures);
        // One point is enough to win, so the game and its list of saves end with the first round.
        setup.victoryScore = 1;

        // K3 declines its exchange, and K5 draws M2 and puts it back. Bob keeps winning until K7
        // sets off the Gift, when each hand has a single card left to give.
        var table = new TricksTable(setup, saves: true).Start().Play("K3 - K5 M2  B4 B2  B6 K7");

        Assert.That(table.Saves.Select(save => Describe(save, table)), Is.EqualTo(
        [
            "0 Ann StartRound None",
            "1 Ann PickingLeadCard Start",
            "1 Ann PickingLeadCard MakeQuorlChoice",
            "2 Bob PickingFollowCard None",
            "2 Bob PickingFollowCard Start",
            "2 Bob PickingFollowCard MakeWoodcutterChoice",
            // Bob won the trick and has control already.
            "2 Bob PickingLeadCard Start",
            "3 Ann PickingFollowCard None",
            "3 Ann PickingFollowCard Start",
            "3 Bob PickingLeadCard None",
            "3 Bob PickingLeadCard Start",
            "4 Ann PickingFollowCard None",
            "4 Ann PickingFollowCard Start",
            // Nothing for the Gift, nor for the last cards, which aren't chosen.
            "4 Bob PickingLeadCard None",
            "5 Ann PickingFollowCard None",
            "5 Bob PickingLeadCard None",
        ]));
    }

    [Test]
    public void A_transition_from_another_moment_does_nothing()
    {
        var table = new TricksTable(TricksTable.Deal("K2 K4", "K6 K8"), saves: true).Start().FromNowOn();
        // No message may be sent from here on, while the saves are compared with the number made
        // so far.
        var (mat, saves) = (table.Match.TricksPlaymat, table.Saves.Count);

        // The match waits in PickingLeadCard and Start. Both transitions name another starting
        // moment, so neither may change the active player, although they ask for the second one.
        table.Match.Run(MatchThread.CHEATS_THREAD, mat.TransitionTurnMoment(TricksTurnMoments.EndRound, TricksTurnMoments.StartRound, table.Second));
        table.Match.Run(MatchThread.CHEATS_THREAD, mat.TransitionPlayCardMoment(TricksPlayCardMoments.None, TricksPlayCardMoments.None, table.Second));

        Assert.That((table.Sent.Count, table.Saves.Count, table.Match.ActiveAccountID), Is.EqualTo((0, saves, table.First.AccountID)));
    }

    private static string Describe(SaveData save, TricksTable table)
    {
        // The root entity of a saved state is the playmat, which carries both moments. They are
        // read from the save because the match itself has moved on since.
        var mat = save.currentState!.Entities!.Attributes!;
        return $"{save.turnNumber} {table.Name(save.activePlayer)} {mat.GetAttributeValue(TricksAttributes.TurnMoment, default)} "
            + mat.GetAttributeValue(TricksAttributes.PlayCardMoment, default);
    }
}
