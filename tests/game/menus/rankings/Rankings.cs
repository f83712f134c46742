/*
 * Builds a filled leaderboard prompt from made-up rows, with the player's own row last among all
 * and alone among friends.
 */
using ravirorade.data;
using ravirorade.menus.prompts;
using zyv.core.data;

namespace Tests;

/// <summary>Rankings for screens that need no service behind them.</summary>
internal static class Rankings
{
    private static readonly string[] Names =
    [
        "Bastian", "Anselm", "Ottilie", "Friederike", "Leontine", "Corvin", "Theodora", "Emil", "Hieronymus", "Walburga", "Kunibert",
        "<b>Ida</b>", "Κόρη", "Wilhelmina von der Weide", "Ada", "Ben", "Cleo", "Dora", "Finn", "Gus",
    ];

    /// <param name="players">How many there are; the player comes last.</param>
    public static LeaderboardPrompt Prompt(int players, string ownName = "Mira")
    {
        var data = new LeaderboardsData();
        // Place 1 has 2200 - 37 = 2163 points and each further place 37 fewer. After twenty names
        // they start over, so place 21 is "Bastian" again.
        for (var place = 1; place < players; place++)
            data.AllRanks.Add(Row(Names[(place - 1) % Names.Length], place, 2200 - place * 37));
        // With more than 20 players the own place is 38, which leaves a gap after the others: 24
        // players give places 1 to 23, then 38.
        if (players > 0)
            data.AllRanks.Add(Row(ownName, players > 20 ? 38 : players, 132, isOwn: true));
        data.FriendRanks.Add(Row(ownName, 1, 132, isOwn: true));
        return new LeaderboardPrompt(data);
    }

    private static DataComposition Row(string name, int rank, int points, bool isOwn = false) =>
        new(new BasicName(name), new LeaderboardScoreData(rank, points, isOwn));
}
