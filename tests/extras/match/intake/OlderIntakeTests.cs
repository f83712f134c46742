/*
 * Plays a solo match to its results and then starts a second one, with a MirrorCheck comparing
 * along the way. The exchange of the components hangs on Scenes.Loaded, so it is made again for
 * each table that loads, and the handler is taken off after the test.
 */
using marro.network;
using ravirorade.match.vesk;
using Stage;
using tricks.match;
using zyv.core;

namespace Tests.match.intake;

/// <summary>The game's own table, with the older pair in the place of its dispatcher and its consumer.</summary>
public sealed class OlderIntakeTests : MatchTest
{
    [SetUp]
    public void ListenForTables() => Scenes.Loaded += PlaceOlderPair;

    [TearDown]
    public void ForgetTables() => Scenes.Loaded -= PlaceOlderPair;

    [Test]
    public void A_game_against_the_computer_is_played_to_its_results_and_the_next_one_can_start()
    {
        var check = new MirrorCheck();
        StartAtChoice(Solo());
        Game.Play(random: new Random(1));
        Game.RunUntil(() => Game.Prompts.OfType<EndOfGamePrompt>().Any());
        Assert.That(MirrorCheck.Compare(Game.Rules.Playmat.Serialize()), Is.Null);

        Game.ConfirmResults();
        StartAtChoice(Solo(seed: 2));
        Assert.That(Game.Play(choices: 5), Is.EqualTo(5));
        // The number of comparisons is tested too, since a check that never ran would also report
        // no disagreement.
        Assert.That((check.Disagreement, check.Comparisons > 200), Is.EqualTo((default(string), true)));
    }

    private static void PlaceOlderPair(string scene)
    {
        // The event comes for scenes without a match as well; those have no such consumer and stay
        // as they are.
        if (!Finder.TryFind<ZOVMatchMessageConsumer>(out var consumer))
            return;
        // Taken before the consumer is destroyed, because the dispatcher and the new consumer are
        // reached through this object.
        var services = consumer.gameObject;
        consumer.DestroyNow();
        services.Get<ZOVMatchMessageDispatcher>()!.DestroyNow();
        services.Add(new VornMatchMessageConsumer());
        new SceneObject("Messages") { new CommandParser() }.EnterScene();
    }
}
