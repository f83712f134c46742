/*
 * Plays whole games through HighCardTable and compares how they went or ended. Games with the same
 * seed must agree whether they run in parallel, without a listener, on the clock or from a save.
 * Full logs are compared where both games send the same messages, and points or snapshots where
 * they can't. PlaySaving reseeds the game at each stored save, which makes a resumed game
 * comparable with the whole one.
 */
using Vesk;
using Vesk.attributes;
using Vesk.json;
using Vesk.messages;

namespace Tests.SmallGame;

/// <summary>The engine as a whole, seen through one small game.</summary>
public class HighCardTests
{
    [Test]
    public void Random_players_play_the_same_game_for_the_same_seed_on_all_cores()
    {
        var games = 1000;
        var first = new string[games];
        var second = new string[games];
        // Each seed is played twice, as the two halves of the range share the results of the
        // remainder: with 1000 games, indices 3 and 1003 both play seed 4, one into first and the
        // other into second.
        Parallel.For(0, 2 * games, index => (index < games ? first : second)[index % games] = LogOfRandomGame(1 + index % games));

        Assert.That(second, Is.EqualTo(first));
        Assert.That(first.Distinct().Count(), Is.EqualTo(games), "Different seeds must give different games.");
    }

    private static string LogOfRandomGame(int seed)
    {
        var table = new HighCardTable(HighCardTable.Setup(seed, people: 0, computers: 3)).Start();
        // Without people nobody has to be waited for, so Start alone must bring the game to its
        // end.
        Assert.That(table.Game.IsOver, $"Game {seed} stopped at {table.Game.GetThread("match").DebugInfo()}");
        Assert.That(table.Error.Succeeded);
        return string.Join("\n", table.Log);
    }

    [Test]
    public void A_game_without_an_audience_comes_to_the_same_end()
    {
        var heard = new HighCardTable(HighCardTable.Setup(7, 0, 3)).Start();
        var unheard = new HighCardTable(HighCardTable.Setup(7, 0, 3), listens: false).Start();

        Assert.That(unheard.Log, Is.Empty);
        Assert.That(PointsOf(unheard.Game), Is.EqualTo(PointsOf(heard.Game)));
    }

    [Test]
    public async Task Computer_players_on_the_clock_come_to_the_same_end()
    {
        var queued = new HighCardTable(HighCardTable.Setup(7, 0, 3)).Start();
        var timed = new HighCardTable(HighCardTable.Setup(7, 0, 3));
        // The runner has to be exchanged before Start, which hands the rules to it.
        timed.Game.Runner = TimedRunner.Instance;

        // The timed runner goes on after Start has returned, so the test waits for the results
        // message. A game that hangs fails with a TimeoutException after two minutes.
        await timed.Start().Ended.WaitAsync(TimeSpan.FromMinutes(2));

        Assert.That(timed.Log, Is.EqualTo(queued.Log));
    }

    [TestCase(1)]
    [TestCase(2)]
    [TestCase(3)]
    public void A_game_saved_at_any_choice_is_played_on_to_the_same_end(int seed)
    {
        var setup = HighCardTable.Setup(seed, people: 3, computers: 0);
        var files = new List<string>();
        var whole = PlaySaving(setup, files, firstSave: 0);

        // A trick is saved four times, once before each of the three cards and once before the
        // winner names the points: 2 * 4 * 4 = 32 saves.
        Assert.That(files, Has.Count.EqualTo(HighCard.Rounds * HighCard.CardsPerPlayer * 4));
        for (var index = 0; index < files.Count; index++)
        {
            var state = JSON.Deserialize<SaveData>(files[index])!.currentState;
            // The setup is copied so that the saved state doesn't get into the one shared by all
            // rounds of this loop.
            var resumed = PlaySaving(new MatchInitData(setup) { gameState = state }, [], firstSave: index);

            Assert.That(resumed.Log[0], Does.StartWith("all:").And.Contains(nameof(SerializedGameState)));
            Assert.That(JSON.ToJSON(resumed.Game.Snapshot()), Is.EqualTo(JSON.ToJSON(whole.Game.Snapshot())), $"From save {index}");
        }
    }

    /// <summary>
    /// Plays to the end, and keeps the save that is written with each request. A save doesn't hold the state of the
    /// generators, so they begin anew at each, whoever plays it.
    /// </summary>
    private static HighCardTable PlaySaving(MatchInitData setup, List<string> files, int firstSave)
    {
        var table = new HighCardTable(setup);
        table.Game.KeepsSave = true;
        table.Game.SetWriteSaveData((save, storeNow) =>
        {
            if (storeNow)
            {
                // The seed depends on the place of the save in the whole game. Save 5 of the whole
                // game seeds with 1 + 0 + 5, and a game resumed from it seeds with 1 + 5 + 0 at
                // its first save, so later shuffles agree. This must come before Add, which
                // changes the count.
                table.Game.SeedRandom(1 + firstSave + files.Count);
                files.Add(JSON.ToJSON(save));
            }
            return Task.CompletedTask;
        });
        table.Start().PlayOn();
        Assert.That(table.Game.IsOver);
        return table;
    }

    /// <summary>
    /// Lists the points in the order in which they were awarded, so games with equal sums but
    /// another course still differ. A player without a win gives an empty part.
    /// </summary>
    private static string PointsOf(HighCard game) =>
        string.Join("; ", game.Players.Select(player => string.Join(",", player.GetAttributeValue(JYAttributes.LogIndices, null) ?? [])));
}
