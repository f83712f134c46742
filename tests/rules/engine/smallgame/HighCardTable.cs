/*
 * Wires a game to a queued runner and to callbacks that record its messages, so that a test can
 * drive it step by step on its own thread. Start and Answer hand something to the game and then
 * run the queue. Meanwhile Receive logs what is sent and keeps the latest request, which PlayOn
 * answers until the results are in. Logs of two games can be compared because identifiers are
 * replaced by numbers.
 */
using System.Text.RegularExpressions;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Vesk;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;
using zyv.core.match.messages.outgoing;

namespace Tests.SmallGame;

/// <summary>Hosts a game of <see cref="HighCard"/>: notes what it sends and answers for the people at the table.</summary>
public sealed partial class HighCardTable : IHandleErrorInfo
{
    private readonly Dictionary<string, int> identifiers = [];
    private readonly QueuedRunner runner = new();
    /// <summary>
    /// The results arrive in the middle of the game's own work. Whoever awaits Ended must not go on
    /// inside that call, hence the asynchronous continuations.
    /// </summary>
    private readonly TaskCompletionSource ended = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public HighCard Game { get; } = new();

    /// <summary>Everything that was sent, with identifiers numbered by their first appearance.</summary>
    public List<string> Log { get; } = [];

    /// <summary>What a person is asked right now.</summary>
    public SelectionMessage? Request { get; private set; }
    public ErrorInfo Error { get; private set; }
    public Task Ended => ended.Task;

    public HighCardTable(MatchInitData setup, bool listens = true)
    {
        // All of this must be set before Start. A test may still replace the runner or turn saving
        // on between the constructor and Start.
        Game.Runner = runner;
        Game.SetErrorHandler(this);
        if (listens)
            Game.SetMessageDispatcher(Receive);
        Game.KeepsSave = false;
        Game.Configure(setup);
    }

    public static MatchInitData Setup(int seed, int people, int computers)
    {
        var setup = new MatchInitData(new GameID()) { randomSeed = seed };
        for (var seat = 0; seat < people; seat++)
            setup.AddPlayer(new PlayerMatchInitData($"Person {seat}"));
        for (var seat = 0; seat < computers; seat++)
            setup.AddPlayer(new PlayerMatchInitData(1, null, $"Computer {seat}"));
        return setup;
    }

    public HighCardTable Start()
    {
        Game.Start();
        runner.RunAll();
        return this;
    }

    public void Answer(object answer, AccountID? account = null)
    {
        Game.Write(answer, account);
        runner.RunAll();
    }

    /// <summary>Answers every request by <see cref="FixedAnswer"/> until the game is over.</summary>
    public HighCardTable PlayOn()
    {
        while (Request is { } request && !Game.IsOver)
        {
            // Must be cleared before the answer is given, because Answer may already bring in the
            // next request, which clearing afterwards would lose.
            Request = null;
            Answer(FixedAnswer(request));
        }
        return this;
    }

    /// <summary>An allowed answer that depends on nothing but the request.</summary>
    public static object FixedAnswer(SelectionMessage request)
    {
        // The choice stays within 1 to 3: counter 5 gives 1 + 2 = 3, counter 6 gives 1.
        if (request is not SelectionWithTargetsRequired targets)
            return new GameCustomChoice(request.GameID, 1 + request.Counter % 3, request.Counter);

        var (source, blocks) = targets.TargetMap.Single();
        var valid = ((EntityListTargetInformation)blocks[0]).ValidTargets!;
        // The remainder keeps the index within the list: counter 6 with four valid cards picks
        // index 2.
        return new SelectionWithTargets(request, source, [new EntityListTargetResponse([valid[request.Counter % valid.Length]])]);
    }

    void IHandleErrorInfo.Handle(ErrorInfo error) => Error = error;

    private void Receive(AccountID? account, ZYVEvent message)
    {
        Log.Add($"{Anonymous(account?.ToString() ?? "all")}: {Anonymous(JSON.ToJSON(message))}");
        if (message is SequenceMessage { Msg: SelectionMessage request })
            Request = request;
        else if (message is SequenceMessage { Msg: ZOVGameResults })
            ended.SetResult();
    }

    private string Anonymous(string text) => Identifier().Replace(text, match =>
    {
        // TryAdd leaves a known identifier with its number. The first one seen becomes #0, the
        // next new one #1, and a repeat of the first is #0 again.
        identifiers.TryAdd(match.Value, identifiers.Count);
        return $"#{identifiers[match.Value]}";
    });

    /// <summary>
    /// Matches only lower-case hexadecimal with hyphens; an identifier written otherwise would stay
    /// in the log and make equal games look different.
    /// </summary>
    [GeneratedRegex("[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}")]
    private static partial Regex Identifier();
}
