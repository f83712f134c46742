/*
 * Lets a Wanderer roam the program by seed and judges it by its Travels; an error or a missing way
 * home throws inside Wander and fails the test.
 */
namespace Tests.Restless;

/// <summary>To play one seed again: <c>benchmarks -- restless SEED</c>.</summary>
[Category("Long")]
public class WandererTests
{
    /// <summary>
    /// Reaching the table is required, since a run stuck in the menus would log no error either.
    /// </summary>
    [Test]
    public void Random_input_anywhere_in_the_program_logs_no_error_and_leaves_a_way_home([Values(1, 2, 4)] int seed) =>
        Assert.That(Wander(seed).Arrivals, Does.ContainKey("scene Playmat"));

    [Test]
    public void A_seed_goes_the_same_way_each_time()
    {
        var (first, second) = (Wander(3), Wander(3));

        Assert.That(second.Arrivals, Is.EqualTo(first.Arrivals));
        Assert.That(second.Frames, Is.EqualTo(first.Frames));
    }

    private static Travels Wander(int seed)
    {
        using var wanderer = new Wanderer(seed);
        wanderer.Wander();
        return wanderer.Travels;
    }
}
