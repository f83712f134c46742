/*
 * Hands seeds to a RestlessPlayer, which plays on the fixture's Game, with animations running
 * where a test turns skipping off.
 */
namespace Tests.Restless;

/// <summary>To play one seed again: <c>benchmarks -- soak SEED</c>, or <c>soak SEED animated</c>.</summary>
[Category("Long")]
public class RestlessPlayerTests : MatchTest
{
    [Test]
    public void Games_with_random_input_and_breaks_are_sound([Range(1, 10)] int seed) => Play(seed);

    [Test]
    public void So_are_they_while_everything_moves([Values(10, 12, 15, 19)] int seed)
    {
        Host.SkipsAnimations = false;
        Play(seed);
    }

    [Test, Explicit("Takes ten minutes.")]
    public void So_are_hundreds_of_restless_games()
    {
        Host.SkipsAnimations = false;
        var player = new RestlessPlayer(Game);
        // The second argument is a count, so the seeds run from 1001 to 1300.
        foreach (var seed in Enumerable.Range(1001, 300))
        {
            Assert.DoesNotThrow(() => player.PlayGame(seed), $"Seed {seed}");
            Game.Forget();
        }
    }

    private void Play(int seed)
    {
        var player = new RestlessPlayer(Game);

        player.PlayGame(seed);

        // A game in which nothing was compared would otherwise pass without having proved
        // anything.
        Assert.That(player.Comparisons, Is.Positive);
    }
}
