using Vesk;
using Vesk.attributes;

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
        Parallel.For(0, 2 * games, index => (index < games ? first : second)[index % games] = LogOfRandomGame(1 + index % games));

        Assert.That(second, Is.EqualTo(first));
        Assert.That(first.Distinct().Count(), Is.EqualTo(games), "Different seeds must give different games.");
    }

    private static string LogOfRandomGame(int seed)
    {
        var table = new HighCardTable(HighCardTable.Setup(seed, people: 0, computers: 3)).Start();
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

    [TestCase(1)]
    [TestCase(2)]
    [TestCase(3)]
    public void A_game_saved_at_any_choice_is_played_on_to_the_same_end(int seed)
    {
        var setup = HighCardTable.Setup(seed, people: 2, computers: 1);
        var saves = new List<SaveData>();
        var whole = PlaySaving(setup, saves, firstSave: 0);

        Assert.That(saves, Has.Count.EqualTo(HighCard.Rounds * HighCard.CardsPerPlayer * 4));
        for (var index = 0; index < saves.Count; index++)
        {
            var state = saves[index].currentState;
            var resumed = PlaySaving(new MatchInitData(setup) { gameState = state }, [], firstSave: index);
            Assert.That(PointsOf(resumed), Is.EqualTo(PointsOf(whole)), $"Resumed from save {index}");
        }
    }

    /// <summary>
    /// Plays to the end. A save doesn't hold the state of the generators, so they begin anew at each, whoever plays it.
    /// </summary>
    private static HighCard PlaySaving(MatchInitData setup, List<SaveData> saves, int firstSave)
    {
        var table = new HighCardTable(setup);
        table.Game.KeepsSave = true;
        table.Game.StateSaved = () =>
        {
            table.Game.SeedRandom(1 + firstSave + saves.Count);
            saves.Add(table.Game.SaveData!.DeepCopy());
        };
        table.Start().PlayOn();
        Assert.That(table.Game.IsOver);
        return table.Game;
    }

    private static string PointsOf(HighCard game) =>
        string.Join("; ", game.Players.Select(player => string.Join(",", player.GetAttributeValue(JYAttributes.LogIndices, null) ?? [])));
}
