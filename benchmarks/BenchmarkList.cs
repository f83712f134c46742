/*
 * Builds the benchmarks once, as a static list in which the program looks a name up and from which
 * it prints its help.
 */
using Benchmarks.client;
using Benchmarks.foundation;
using Benchmarks.rules;
using Benchmarks.game;

namespace Benchmarks;

/// <summary>A new benchmark is added here.</summary>
public static class BenchmarkList
{
    /// <summary>
    /// Each constructor here runs before a benchmark is chosen, so costly preparation belongs in
    /// Run. If two had the same Name, the earlier one would be started.
    /// </summary>
    public static IReadOnlyList<IBenchmark> All { get; } =
    [
        new AttributeReading(),
        new ChallengeOdds(),
        new Commands(),
        new Subscribers(),
        new Copies(),
        new Evening(),
        new Flights(),
        new Frames(),
        new FullDisk(),
        new Games(),
        new Hosts(),
        new JsonGameState(),
        new Kills(),
        new LookUps(),
        new Match(),
        new Network(),
        new News(),
        new Prompts(),
        new Restless(),
        new Screens(),
        new SixtyCards(),
        new Soak(),
        new Start(),
        new Opponents(),
        new Rounds(),
        new TextLoading(),
        new Transforms(),
        new TypeRegistration(),
        new Words(),
    ];
}
