using tricks.vesk;
using tricks.vesk.enums;
using Vesk.json;
using Vesk.messages;

namespace Tests.Matches;

/// <summary>Goes on with a game from every state that it saved, and holds what follows against the game that never stopped.</summary>
/// <remarks>
/// A save holds neither the state of the random sources nor what a computer remembers. So both games seed the sources anew
/// with each saved state, and people sit at the table, who answer by a fixed rule.
/// </remarks>
public class SavedGamesTests
{
    [Test]
    public void A_short_game_goes_on_from_each_of_its_saves_as_if_it_had_never_stopped() => Compare(games: 30, seed => Setup(seed, cards: 3, victoryScore: 7));

    [Test]
    public void So_does_a_round_of_full_length() => Compare(games: 2, seed => Setup(seed, cards: 13, victoryScore: 2));

    [Test]
    public void So_does_a_challenge_in_which_the_hand_changes([Values] TricksRuleSet rule) => Compare(games: 3, seed =>
    {
        // The computer plays at random, for which it needs no memory.
        var setup = TricksTable.Setup(seed, people: 1, matchType: "Challenge");
        (setup.RuleSet, setup.numCardsToDeal, setup.victoryScore) = ([rule], 4, 9);
        return setup;
    });

    [Test, Explicit("Takes minutes. Run it after a change to what is saved or to when it is.")]
    public void So_do_hundreds_of_whole_games() => Compare(games: 300, seed => Setup(seed, cards: 13, victoryScore: 21));

    private static TricksMatchInitData Setup(int seed, int cards, int victoryScore)
    {
        var setup = TricksTable.Setup(seed, people: 2, matchType: seed % 2 == 0 ? "Live" : "PassAndPlay");
        (setup.numCardsToDeal, setup.victoryScore) = (cards, victoryScore);
        setup.DeckType = seed % 3 == 0 ? TricksDeckType.GiftsReplaceTreasures
            : cards < 10 ? TricksDeckType.OnlyOneThroughSeven
            : TricksDeckType.Standard;
        return setup;
    }

    private static void Compare(int games, Func<int, TricksMatchInitData> setupFor)
    {
        var resumes = 0;
        // Without a limit the pool takes slow games for stuck ones and adds threads, until all games and their saves fill the memory.
        Parallel.For(1, games + 1, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, seed =>
        {
            var whole = Play(setupFor(seed), seed, savesBefore: 0);
            var course = CourseOf(whole);
            for (var index = 0; index < whole.Saves.Count; index++)
            {
                var resumed = Play(whole.Resuming(whole.Saves[index]), seed, savesBefore: index + 1);
                Assert.That(CourseOf(resumed), Is.EqualTo(course[(index + 1)..]), $"Seed {seed}, save {index}");
                Interlocked.Increment(ref resumes);
            }
        });
        TestContext.Out.WriteLine($"{games} games, resumed {resumes} times");
    }

    private static TricksTable Play(TricksMatchInitData setup, int seed, int savesBefore)
    {
        var table = new TricksTable(setup, saves: true);
        table.Saved += Reseed;
        Reseed();
        return table.Start().PlayOn();

        void Reseed() => table.Match.SeedRandom(1000 * seed + savesBefore + table.Saves.Count);
    }

    /// <summary>Who had control at each save, then the whole table as the game left it, with its results.</summary>
    private static List<string> CourseOf(TricksTable table) =>
    [
        .. table.Saves.Select(save => $"{save.turnNumber} {save.activePlayer}"),
        JSON.ToJSON(table.Results!.results) + Describe(AsLoaded(table.Match.Playmat.Serialize())!),
    ];

    // The order of attributes means nothing, and a card that changes its face after a load has them in another.
    private static string Describe(SerializedEntity entity) => string.Join(" ", (string[])
    [
        $"{entity.EntityName} {entity.EntityID} in {entity.ParentID} of {entity.OwningPlayerID}",
        .. entity.Attributes!.OrderBy(attribute => attribute.Name).Select(attribute => JSON.ToJSON(attribute)),
        .. entity.Children!.Select(Describe),
    ]);

    // The engine's list of seats comes back without what only the card game's list needs.
    private static SerializedEntity? AsLoaded(SerializedEntity table) => JSON.Deserialize<SerializedEntity>(JSON.ToJSON(table));
}
