using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using tricks.vesk;
using tricks.vesk.networking;
using Vesk;
using Vesk.entities;
using Vesk.json.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.errorInfo;

namespace Tests;

/// <summary>
/// Hosts a match of the card game: steps its computer players, notes what it sends and answers for the people. Cards are
/// written as in <see cref="Cards"/>.
/// </summary>
/// <example><c>new TricksTable(TricksTable.Deal("K4 B2", "K8 M1", deck: "M6")).Start().Play("K4 K8")</c></example>
public sealed partial class TricksTable : IHandleErrorInfo
{
    private readonly QueuedRunner computers = new();
    private (AccountID? To, SelectionWithTargetsRequired Request)? lastRequest;

    public TricksMatch Match { get; } = new();
    public TricksPlayer First => Match.Players[0];
    public TricksPlayer Second => Match.Players[1];

    /// <summary>What was sent, taken out of its wrapping, with the addressee.</summary>
    public List<(AccountID? To, ZYVEvent Message)> Sent { get; } = [];

    /// <summary>One save for each state that was saved, if the table saves.</summary>
    public List<SaveData> Saves { get; } = [];
    public ErrorInfo Error { get; private set; }

    /// <summary>Called in the midst of the rules, when <see cref="Saves"/> has grown.</summary>
    public event System.Action? Saved;

    /// <summary>Called in the midst of the rules with each message, still in its wrapping.</summary>
    public event Action<ZYVEvent>? Dispatched;

    /// <summary>What a person is asked right now.</summary>
    public SelectionWithTargetsRequired? Request =>
        lastRequest is (_, var request) && Match.HasPendingResponse(request.Counter) ? request : null;

    public TricksPlayer? Asked => Request is null ? null : Match.PlayersMap[lastRequest!.Value.To!];
    public EntityListTargetInformation Offer => (EntityListTargetInformation)Request!.TargetMap.Values.Single().Single();
    public List<Entity> Offered => [.. Offer.ValidTargets!.Select(id => Match.Entities[id])];

    /// <summary>None while the game goes on.</summary>
    public TricksGameResults? Results => SentOf<TricksGameResults>().SingleOrDefault();

    public TricksTable(TricksMatchInitData setup, bool listens = true, bool saves = false)
    {
        Match.Runner = computers;
        Match.KeepsSave = saves;
        Match.SetErrorHandler(this);
        Match.SetSaveData(saves ? setup.saveData : null);
        Match.SetWriteNewSaveData(Keep);
        Match.SetWriteSaveData((save, _) => Keep(save));
        if (listens)
            Match.SetMessageDispatcher(Receive);
        Match.Configure(setup);
    }

    public TricksTable Start()
    {
        Match.Start();
        return RunComputers();
    }

    public TricksTable RunComputers()
    {
        computers.RunAll();
        return this;
    }

    public TricksTable Write(object message, AccountID? from = null)
    {
        Match.Write(message, from);
        return RunComputers();
    }

    /// <summary>The answer to the open request that names these entities, whether it may or not.</summary>
    public SelectionWithTargets AnswerWith(params EntityID[] chosen) =>
        new(Request!, Request!.TargetMap.Keys.Single(), [new EntityListTargetResponse(chosen)]);

    /// <summary>Answers the next requests with these cards, whoever is asked. "-" declines.</summary>
    public TricksTable Play(string cards)
    {
        foreach (var card in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var request = Request ?? throw new InvalidOperationException($"Nobody is asked for {card}.");
            Write(card == "-" ? AnswerWith() : AnswerWith(Card(card).EntityID));
            if (Request == request)
                throw new InvalidOperationException($"{card} was refused. {Asked} may choose from {Cards.Text(Offered)}.");
        }
        return this;
    }

    /// <summary>Gives an allowed answer that depends on nothing but the request.</summary>
    public TricksTable PlayAny()
    {
        var valid = Offer.ValidTargets!;
        var choice = Request!.Counter % (Offer.Forced ? valid.Length : valid.Length + 2);
        return Write(choice < valid.Length ? AnswerWith(valid[choice]) : AnswerWith());
    }

    /// <summary>Answers by <see cref="PlayAny"/> until nobody is asked any more.</summary>
    public TricksTable PlayOn()
    {
        while (Request is { } request)
        {
            if (PlayAny().Request == request)
                throw new InvalidOperationException($"An allowed answer to {request} was refused.");
        }
        return this;
    }

    /// <summary>The card of that face; where there are several, the one on offer.</summary>
    public Entity Card(string face) =>
        (Request is null ? [] : Offered).Concat(Match.Entities.Values).First(card => card is TricksEntity && Cards.Text(card) == face);

    public IEnumerable<T> SentOf<T>() => Sent.Select(sent => sent.Message).OfType<T>();

    /// <summary>Forgets what was sent so far, so that a test sees only what its next step causes.</summary>
    public TricksTable FromNowOn()
    {
        Sent.Clear();
        return this;
    }

    void IHandleErrorInfo.Handle(ErrorInfo error) => Error = error;

    private void Receive(AccountID? account, ZYVEvent message)
    {
        var inner = (message as SequenceMessage)?.Msg as ZYVEvent ?? message;
        Sent.Add((account, inner));
        Dispatched?.Invoke(message);
        if (inner is SelectionWithTargetsRequired request)
            lastRequest = (account, request);
    }

    // Each request hands the writer the last state once more.
    private Task Keep(SaveData save)
    {
        if (save.currentState != (Saves.LastOrDefault()?.currentState ?? Match.matchInitData.gameState))
        {
            Saves.Add(save);
            Saved?.Invoke();
        }
        return Task.CompletedTask;
    }
}
