using Benchmarks.rules;
using Logging;
using Tricks.Solo;
using tricks.vesk;
using Vesk;
using static System.FormattableString;

namespace Benchmarks.game;

/// <summary>How hard the challenges are, and whether each of them always comes to a sound end.</summary>
public sealed class ChallengeOdds : IBenchmark
{
    /// <summary>
    /// This also sets the margin that is printed: 100 / √1000 is about 3.2 points.
    /// </summary>
    private const int Games = 1000;
    /// <summary>
    /// Keeps a game that never ends from holding up the benchmark; reaching it without an end
    /// counts as a failure.
    /// </summary>
    private const int MostRounds = 50;

    public string Name => "challenges";
    public string Summary => "how often a random and a Hard player win each challenge";

    public void Run()
    {
        // The counter is given the log that was current, and must be in place before the first
        // game.
        var errors = new ErrorCount(EngineLog.Current);
        EngineLog.Current = errors;

        Console.WriteLine($"Games won by a stand-in for the person, out of {Games} with the seeds 1 to {Games}, and their mean and most rounds:");
        Console.WriteLine($"{"",-22}{"random",10}{"rounds",8}{"most",6}{"Hard",14}{"rounds",8}{"most",6}");
        List<(string? Difficulty, Outcome[] Random, Outcome[] Hard)> played = [];
        foreach (var challenge in ChallengeLadder.All())
        {
            var (random, hard) = (PlayMany(challenge, SimulatedGame.Random, errors), PlayMany(challenge, SimulatedGame.Hard, errors));
            played.Add((challenge.difficulty, random, hard));
            PrintRow($"{challenge.scenarioName} {challenge.difficulty}", random, hard);
        }

        Console.WriteLine();
        // The games of a difficulty are pooled. As each challenge has the same number of them, the
        // pooled rate equals the mean of the challenges' rates.
        foreach (var step in played.GroupBy(row => row.Difficulty))
            PrintRow($"Mean of {step.Key}", [.. step.SelectMany(row => row.Random)], [.. step.SelectMany(row => row.Hard)]);

        // Two standard deviations of a fair coin.
        Console.WriteLine(Invariant($"Chance alone moves a challenge's rate by up to {100 / Math.Sqrt(Games):0.0} points."));
        var all = played.SelectMany(row => row.Random.Concat(row.Hard)).ToList();
        Console.WriteLine($"{all.Count(game => game.HasFailed)} of {all.Count} games failed");
    }

    private static void PrintRow(string title, Outcome[] random, Outcome[] hard) => Console.WriteLine($"{title,-22}{Columns(random)}    {Columns(hard)}");

    /// <summary>
    /// Share of wins, mean rounds and most rounds: 250 wins in 1,000 games print as 25.0 %. Failed
    /// games stay in all three, and count as not won. An empty array would make Average throw.
    /// </summary>
    private static string Columns(Outcome[] games) => Invariant(
        $"{100.0 * games.Count(game => game.IsWon) / games.Length,8:0.0} %{games.Average(game => game.Rounds),8:0.0}{games.Max(game => game.Rounds),6}");

    /// <summary>One after the other, so that an error belongs to the game during which it was logged.</summary>
    private static Outcome[] PlayMany(TricksMatchInitData challenge, int level, ErrorCount errors) => [.. Enumerable.Range(1, Games).Select(seed =>
    {
        // The counter runs on through all games, so only its growth during this one tells whether
        // it logged an error.
        var errorsBefore = errors.Count;
        var match = Play(challenge, level, seed);
        // The current round isn't counted. Play stops once the round number is 51, which gives 50
        // and so meets the limit below.
        var rounds = match.RoundNumber() - 1;
        var fault = errors.Count > errorsBefore ? "logged an error"
            : match.IsGameOver() ? null
            : rounds >= MostRounds ? $"took more than {MostRounds} rounds"
            : "came to a halt";
        Soundness.Check(fault is null, $"{challenge.scenarioName} with a stand-in of level {level} and the seed {seed} {fault}");
        return new Outcome(IsWon: fault is null && match.IsWonByFirstSeat(), rounds, HasFailed: fault is not null);
    })];

    /// <summary>The stand-in sits as a person: some rules hold only between a person and the computer.</summary>
    private static TricksMatch Play(TricksMatchInitData challenge, int level, int seed)
    {
        var setup = (TricksMatchInitData)challenge.Clone();
        setup.randomSeed = seed;
        setup.tricksPlayers![0].aiLevel = level;

        var computer = new QueuedRunner();
        var match = new TricksMatch { Runner = computer, KeepsSave = false };
        match.Configure(setup);
        match.Start();
        // The computer's work is only queued, so it has to be run here before the first request to
        // the person can be looked for.
        computer.RunAll();

        var person = match.Players[0];
        // Goes on only while a request still waits for its answer; a match that is over or has
        // come to a halt leaves the loop here, and PlayMany tells the two apart.
        while (match.RoundNumber() <= MostRounds && match.LastSelectionMessage is { } request && match.HasPendingResponse(request.Counter))
        {
            person.aiProfile.MakeChoice(request, new(match, person, request));
            // If the choice hasn't answered the request, asking again could go on forever, so the
            // match is left as it stands and judged by the caller.
            if (match.HasPendingResponse(request.Counter))
                break;
            computer.RunAll();
        }
        return match;
    }

    private readonly record struct Outcome(bool IsWon, int Rounds, bool HasFailed);
}
