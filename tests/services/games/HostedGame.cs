using Networking.selection.messages;
using tricks.vesk;
using tricks.vesk.networking;
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.game.messages.chat;
using Vesk.json;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Services;

/// <summary>
/// A match between two players who come and go. Its rules run here; each player is sent what they address to that player or to
/// all.
/// </summary>
/// <remarks>The rules show the faces of all cards to everybody. A service on a public network would have to hide them.</remarks>
internal sealed class HostedGame
{
    private readonly TricksMatch match;
    private readonly QueuedRunner computers = new();
    private readonly GameNotices notices;
    private readonly TurnContext turn;
    private readonly TimeProvider time;
    private readonly List<GameChatMessage> chat = [];
    private readonly Dictionary<Seat, SequenceMessage> requests = [];
    private bool hasBegun;

    public HostedGame(TricksMatchInitData setup, IEnumerable<Account> players, GameNotices notices, TurnContext turn, TimeProvider time)
    {
        (this.notices, this.turn, this.time) = (notices, turn, time);
        Seats = [.. players.Select(player => new Seat(player, time))];
        LastMove = Now;
        match = new TricksMatch { Runner = computers, Time = time };
        match.SetMessageDispatcher(Deliver);
        match.Configure(setup);
        match.UseTimers = match.IsLive;
    }

    public GameID ID => match.GameID!;

    public IReadOnlyList<Seat> Seats { get; }

    public TricksMatch Match => match;

    /// <summary>As lists and notices name them. They stay players when they have left.</summary>
    public List<AccountIDUsernameMetadata> Players => [.. Seats.Select(seat => new AccountIDUsernameMetadata
    {
        accountID = seat.AccountID,
        username = seat.Player.ScreenName,
        metadata = [],
    })];

    public Dictionary<string, string> Options => match.GameOptions!;

    /// <summary>As its results will say.</summary>
    public long CreatedAt => match.startTime;

    public long LastMove { get; private set; }

    /// <summary>None while the game goes on.</summary>
    public TricksGameResults? Results { get; private set; }

    public bool IsOver => Results is not null;

    private long Now => time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <param name="present">Players who come by themselves. The others are told of the game.</param>
    public void Start(IReadOnlyCollection<Account> present)
    {
        Run(match.Start);
        hasBegun = true;
        foreach (var seat in Seats)
        {
            if (present.Contains(seat.Player))
                seat.HasCome = true;
            else if (Asks(seat))
                notices.TellOfTurn(seat.Player, this);
            else
                notices.TellOfGame(seat.Player, this);
        }
    }

    public Seat? SeatOf(Account player) => Seats.FirstOrDefault(seat => seat.Player == player);

    /// <summary>Whether the game waits for that player.</summary>
    public bool Asks(Seat seat) => !IsOver && requests.TryGetValue(seat, out var request) && match.HasPendingResponse(((SelectionMessage)request.Msg!).Counter);

    /// <summary>The player sits down, and sees the game as it stands and what is asked.</summary>
    public void Welcome(Seat seat)
    {
        seat.Tell(JSON.ToJSON(new SequenceMessage(null, Snapshot())));
        if (Asks(seat))
            seat.Tell(JSON.ToJSON(requests[seat]));
        notices.Withdraw(seat.Player, ID);
    }

    /// <summary>The player's table still stands, and shows what was asked during the break.</summary>
    public void WelcomeBack(Seat seat)
    {
        if (!IsOver)
            notices.Withdraw(seat.Player, ID);
    }

    public SerializedGameState Snapshot() => new SerializeGameState(match.Playmat, match.Accounts, match).GetState();

    /// <summary>Takes whatever a player sends. The rules refuse what isn't that player's to say.</summary>
    public void Write(Seat seat, object? message)
    {
        switch (message)
        {
            case null:
                break;
            case GetGameChat:
                seat.Tell(JSON.ToJSON(new GameChatMessages { Messages = chat }));
                break;
            case AddGameChat { Message: { } line }:
                Chat(seat, line);
                break;
            default:
                Run(() => Take(seat, message));
                break;
        }
    }

    public void TellOthers(Seat seat, NetworkMessageEvent message)
    {
        var text = JSON.ToJSON(message);
        foreach (var other in Seats.Where(other => other != seat))
            other.Tell(text);
    }

    /// <summary>An answer may still be on its way when its player gives up, and is no fault then.</summary>
    private void Take(Seat seat, object message)
    {
        if (seat.AccountID != match.ResigningAccountID)
            match.Write(message, seat.AccountID);
    }

    private void Run(System.Action work) => turn.Run(() =>
    {
        work();
        computers.RunAll();
    });

    /// <summary>Who says it and when is ours to know.</summary>
    private void Chat(Seat seat, GameChatMessage line)
    {
        chat.Add(new GameChatMessage
        {
            Timestamp = Now,
            AccountID = seat.AccountID,
            ScreenName = seat.Player.FullName,
            Metadata = line.Metadata,
            Message = line.Message,
        });
        var text = JSON.ToJSON(new GameChatAdded { Message = chat[^1] });
        foreach (var listener in Seats)
            listener.Tell(text);
    }

    /// <summary>Called in the midst of the rules.</summary>
    private void Deliver(AccountID? to, ZYVEvent message)
    {
        if (message is SequenceMessage { Msg: StartSequence { Attributes: { } attributes } })
            PraiseOnline(attributes.GetAttributeValue(JYAttributes.GeneralEvents, null));

        string? text = null;
        foreach (var seat in Seats.Where(seat => to is null || to == seat.AccountID))
        {
            if (seat.IsListening)
                seat.Tell(text ??= JSON.ToJSON(message));
            if (message is SequenceMessage { Msg: SelectionMessage } request)
                Ask(seat, request);
        }
        if (message is SequenceMessage { Msg: TricksGameResults results })
            End(results);
    }

    /// <summary>The rules praise a winner, but don't know that this game is played online.</summary>
    private static void PraiseOnline(List<string>? praise)
    {
        if (praise?.Contains("win_any_game") == true)
            praise.Add("win_online_game");
    }

    private void Ask(Seat seat, SequenceMessage request)
    {
        requests[seat] = request;
        LastMove = Now;
        if (hasBegun && !seat.IsConnected)
            notices.TellOfTurn(seat.Player, this);
    }

    private void End(TricksGameResults results)
    {
        Results = results;
        LastMove = Now;
        foreach (var seat in Seats)
        {
            // A challenge that is taken back before the friend has come leaves no trace.
            seat.IsCleared = seat.AccountID == match.ResigningAccountID || (results.WasCalledOff && !seat.HasCome);
            if (seat.IsCleared)
                notices.Withdraw(seat.Player, ID);
            else if (!seat.IsConnected)
                notices.TellOfEnd(seat.Player, this);
        }
    }
}
