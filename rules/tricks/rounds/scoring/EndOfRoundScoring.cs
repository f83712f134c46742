/*
 * Scores a finished round: Do goes through the seats in order, and Score looks up what a player's
 * tricks are worth on the match's chart, adds that to the player's points and keeps an entry of
 * the round. With an audience, the entries are then shown together in one effect, after all seats
 * are scored. The trick counts and the piles of taken cards must still stand as the round left
 * them, since both are read here.
 */
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using Vesk.actions;
using Vesk.entities;

namespace tricks.vesk.actions.round;

/// <summary>Turns each player's tricks into points, and keeps and shows how the round went.</summary>
public sealed class EndOfRoundScoring(TricksMatch m) : InstantTricksAction(m)
{
    protected override void Do()
    {
        var entries = new EndOfRoundEffectEntry[TricksMatch.Players.Count];
        for (var seat = 0; seat < entries.Length; seat++)
            entries[seat] = Score(TricksMatch.Players[seat]);
        if (Match.HasAudience)
            RunNow(new EndOfRoundEffect { playerEntries = entries }.Play(Match));
    }

    private EndOfRoundEffectEntry Score(TricksPlayer player)
    {
        // Points for treasures are not in this number: AssignTrickWinner has already added them
        // trick by trick, so the entry below merely counts the treasures for show.
        var points = TricksScoreChartUtils.PointsPerTricks(TricksMatch.TricksMatchInitData.scoreChart, player.Tricks(), player);
        player.SetWithNews(TricksAttributes.Points, player.Points() + points);

        var entry = new EndOfRoundEffectEntry
        {
            accountID = player.AccountID,
            playerName = player.PlayerName,
            endOfRoundPoints = points,
            tricksWon = player.Tricks(),
            treasuresTaken = CountTreasures(player.TakenTricks),
            cardsPlayed = player.GetAttributeValue(TricksAttributes.CardsPlayedThisRound, null) ?? [],
            swapsMade = player.GetAttributeValue(TricksAttributes.QuorlSwapsMadeThisRound, 0),
        };
        player.SetWithNews(TricksAttributes.PointsEarnedLastRound, points);
        // Never the old map changed: saves still hold it.
        player.SetWithNews(TricksAttributes.EachRoundResults, new(player.EachRoundResults()) { [TricksMatch.RoundNumber()] = entry });
        return entry;
    }

    private static int CountTreasures(Entity pile)
    {
        var treasures = 0;
        foreach (var card in pile.Children)
        {
            if (card.ArchID() == RankCards.Treasure.archID)
                treasures++;
        }
        return treasures;
    }
}
