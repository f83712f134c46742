using Stage.Drawing;
using Tricks.Solo;
using tricks.vesk;

namespace Tests;

/// <summary>
/// For tests of the real table: a fresh <see cref="HeadlessGame"/> for each, which fails if an error was logged. A test that
/// expects some takes them with <see cref="HeadlessGame.TakeErrors"/>.
/// </summary>
public abstract class MatchTest
{
    protected HeadlessGame Game { get; private set; } = null!;

    /// <summary>Animations take no time, unless a test turns <see cref="HeadlessHost.SkipsAnimations"/> off.</summary>
    protected HeadlessHost Host => Game.Host;

    [SetUp]
    public void OpenGame() => Game = new HeadlessGame();

    [TearDown]
    public void CloseGame()
    {
        Game.Dispose();
        Assert.That(Game.TakeErrors(), Is.Empty);
    }

    protected static TricksMatchInitData Solo(int seed = 1) => Seeded(Setups.Solo(), seed);

    protected static TricksMatchInitData ForTwo(int seed = 1) => Seeded(Setups.PassAndPlay(), seed);

    protected static TricksMatchInitData Tutorial(int seed = 1) => Seeded(Setups.Tutorial(), seed);

    protected static TricksMatchInitData Challenge(int number, int seed = 1) => Seeded(ChallengeLadder.All().ElementAt(number - 1), seed);

    /// <summary>Starts the game and runs to its first choice. For chosen hands, see <see cref="TricksTable.Deal"/>.</summary>
    protected void StartAtChoice(TricksMatchInitData setup)
    {
        Game.Start(setup);
        Assert.That(Game.RunToChoice(), "No choice came.");
    }

    private static TricksMatchInitData Seeded(TricksMatchInitData setup, int seed)
    {
        setup.randomSeed = seed;
        return setup;
    }
}
