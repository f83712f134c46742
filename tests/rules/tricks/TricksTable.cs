using Networking.selection.messages;
using tricks.vesk;
using Vesk;
using Vesk.json.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;

namespace Tests;

/// <summary>Hosts a match of the card game: steps its computer players and notes what it sends.</summary>
public sealed class TricksTable : IHandleErrorInfo
{
    private readonly QueuedRunner computers = new();

    public TricksMatch Match { get; } = new();

    /// <summary>What was sent, taken out of its wrapping, with the addressee.</summary>
    public List<(AccountID? To, ZYVEvent Message)> Sent { get; } = [];
    public ErrorInfo Error { get; private set; }

    /// <summary>What a person is asked right now.</summary>
    public SelectionMessage? Request { get; private set; }

    public TricksTable(TricksMatchInitData setup, bool listens = true, bool saves = false)
    {
        Match.Runner = computers;
        Match.KeepsSave = saves;
        Match.SetErrorHandler(this);
        if (listens)
            Match.SetMessageDispatcher(Receive);
        Match.Configure(setup);
    }

    /// <summary>Two seats: people first, computer players after them.</summary>
    public static TricksMatchInitData Setup(int seed = 1, int people = 0, string? matchType = null)
    {
        var setup = new TricksMatchInitData(new GameID()) { randomSeed = seed };
        for (var seat = 0; seat < 2; seat++)
        {
            var player = seat < people ? new TricksPlayerMatchInitData($"Person {seat}") : new(0, null, $"Computer {seat}");
            setup.AddTricksPlayer(player);
            setup.AddPlayer(player);
        }
        if (matchType is not null)
            setup.AddOption(Vesk.data.JYGameOptions.MatchType, matchType);
        return setup;
    }

    public TricksTable Start()
    {
        Match.Start();
        computers.RunAll();
        return this;
    }

    public IEnumerable<T> SentOf<T>() => Sent.Select(sent => sent.Message).OfType<T>();

    void IHandleErrorInfo.Handle(ErrorInfo error) => Error = error;

    private void Receive(AccountID? account, ZYVEvent message)
    {
        var inner = (message as SequenceMessage)?.Msg as ZYVEvent ?? message;
        Sent.Add((account, inner));
        if (inner is SelectionMessage request)
            Request = request;
    }
}
