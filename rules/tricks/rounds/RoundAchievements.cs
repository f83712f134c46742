using tricks.vesk.networking.effects;

namespace tricks.vesk;

/// <summary>What a player may be proud of after a round, seldom of its outcome alone.</summary>
internal static class RoundAchievements
{
    /// <summary>Fixed: in games with fewer cards nobody wins all tricks.</summary>
    private const int AllTricks = 13;

    /// <summary>To be asked when the round is scored and its tricks are still counted.</summary>
    public static List<string> EarnedBy(TricksPlayer player)
    {
        List<string> earned = [];
        if (player.Tricks() == AllTricks)
            earned.Add("win_all_tricks");
        else if (player.Tricks() == 0)
            earned.Add("lose_all_tricks");

        if (player.EachRoundResults().TryGetValue(((TricksMatch)player.Match).RoundNumber(), out var round))
            AddFor(round, player, earned);
        else
            Logging.Debug.LogError($"Failed to get round results for {player}, for the previous round!");
        return earned;
    }

    private static void AddFor(EndOfRoundEffectEntry round, TricksPlayer player, List<string> earned)
    {
        var cards = (round.cardsPlayed ?? []).ConvertAll(id => player.Match.Entities[id]);
        if (cards.Count(card => card.Rank() == 1) > 2)
            earned.Add("play_all_swans");
        if (cards is [.., var last] && last.Rank() == 11)
            earned.Add("last_trick_monarch");
        if (round.swapsMade > 1)
            earned.Add("quorl_swap_twice");
    }
}
