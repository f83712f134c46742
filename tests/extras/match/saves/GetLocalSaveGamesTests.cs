/*
 * Stores two games, spoils the file of one and checks that GetLocalSaveGames returns just the
 * other, with its ID and turn number.
 */
using Vesk;
using zyv.core.commands;
using zyv.core.match;

namespace Tests.match.saves;

public sealed class GetLocalSaveGamesTests : SavedGamesTest
{
    [Test]
    public void A_list_of_all_games_leaves_a_damaged_one_out()
    {
        Assert.That(All(), Is.Empty);
        var (damaged, sound) = (Game(), Game(turn: 4));
        Store(damaged, sound);
        // A lone brace is unfinished JSON, so this file can't be read as a game.
        File.WriteAllText(FileOf(damaged), "{");
        Assert.That(All().Select(game => (game.gameID, game.turnNumber)), Is.EqualTo([(sound.gameID, 4)]));

        List<SaveData> All()
        {
            var reading = new GetLocalSaveGames();
            CommandUtil.Execute(reading);
            Host.RunUntil(() => reading.Completed);
            return reading.Games;
        }
    }
}
