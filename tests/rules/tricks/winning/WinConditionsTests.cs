/*
 * Checks when a game to 21 counts as won under each win condition. No cards are played: the test
 * writes points, past rounds and the opponent's last points straight into the players' attributes,
 * and then asks both the player and the match.
 */
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.networking.effects;
using static tricks.vesk.enums.TricksWinCondition;

namespace Tests.Winning;

public class WinConditionsTests
{
    /// <summary>
    /// Don't read the treasure limits from the names: with 25 points, 2 + 1 = 3 treasures win under
    /// AlsoRequire5Treasures and 2 don't, while AlsoRequire7Treasures takes 5 and refuses 4. A
    /// humble round has at most 3 tricks.
    /// </summary>
    [TestCase(Standard, 20, "7/0", 1, false)]
    [TestCase(Standard, 21, "7/0", 1, true)]
    [TestCase(Standard, 5, "3/0", 0, false)]
    [TestCase(AlsoRequire5Treasures, 25, "7/1 7/1", 1, false)]
    [TestCase(AlsoRequire5Treasures, 25, "7/2 7/1", 1, true)]
    [TestCase(AlsoRequire5Treasures, 20, "7/3 7/3", 1, false)]
    [TestCase(AlsoRequire7Treasures, 25, "7/3 7/1", 1, false)]
    [TestCase(AlsoRequire7Treasures, 25, "7/3 7/2", 1, true)]
    [TestCase(AlsoOpponentEarned0Points, 0, "", null, false)]
    [TestCase(AlsoOpponentEarned0Points, 6, "3/0", 0, true)]
    [TestCase(AlsoOpponentEarned0Points, 6, "9/0", 1, false)]
    [TestCase(AlsoOpponentEarned0Points, 21, "9/0", 1, true)]
    [TestCase(AlsoNeedOneHumbleRound, 25, "4/0 9/0", 1, false)]
    [TestCase(AlsoNeedOneHumbleRound, 25, "3/0 9/0", 1, true)]
    [TestCase(AlsoNeedOneHumbleRound, 20, "3/0 9/0", 1, false)]
    public void A_game_to_21_is_won(TricksWinCondition condition, int points, string tricksAndTreasures, int? opponentsLastPoints, bool isWon)
    {
        var setup = TricksTable.Setup(people: 2);
        setup.tricksPlayers![0].winCondition = condition;
        var table = new TricksTable(setup).Start();

        table.First.SetAttribute(TricksAttributes.Points, points);
        table.First.SetAttribute(TricksAttributes.EachRoundResults, Rounds(tricksAndTreasures));
        table.Second.SetAttribute(TricksAttributes.PointsEarnedLastRound, opponentsLastPoints);

        // The match must be over exactly when the player has won.
        Assert.That((table.First.DidWin(), table.Match.IsGameOver()), Is.EqualTo((isWon, isWon)));
    }

    /// <summary>
    /// Turns "7/2 7/1" into round 1 with 7 tricks and 2 treasures and round 2 with 7 and 1. An
    /// empty text gives no rounds.
    /// </summary>
    private static Dictionary<int, EndOfRoundEffectEntry> Rounds(string tricksAndTreasures) => tricksAndTreasures
        .Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(round => Array.ConvertAll(round.Split('/'), int.Parse))
        .Index()
        .ToDictionary(round => round.Index + 1, round => new EndOfRoundEffectEntry { tricksWon = round.Item[0], treasuresTaken = round.Item[1] });
}
