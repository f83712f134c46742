using System.Collections.Concurrent;
using System.Globalization;
using Networking.game;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetinformation;
using Networking.selection.targetresponse;
using Networking.service;
using tricks.vesk.networking;
using Vesk.attributes;
using Vesk.game.messages.chat;
using Vesk.json;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using vorn.src.matchMaking.messages;

namespace Services;

/// <summary>
/// A <see cref="Peer"/> at the table of an online match. It answers what it is asked as soon as it hears it, unless a test wants
/// to see the question first.
/// </summary>
public sealed class PeerMatch : IDisposable
{
    private const int TagLength = 8;

    /// <summary>The name of a message stands at its beginning.</summary>
    private const int LengthOfHead = 120;

    private readonly ConcurrentQueue<string> heard = [];
    private readonly PeerSocket socket;
    private int counter;
    private volatile bool answersAtOnce;
    private SelectionWithTargetsRequired? request;
    private volatile TricksGameResults? results;

    internal PeerMatch(ZYVPlayerSession seat, string token, bool answersAtOnce)
    {
        var session = seat.GameSession!;
        (Seat, this.answersAtOnce) = (seat, answersAtOnce);
        socket = new PeerSocket(new Uri($"ws://{session.IPAddress}:{session.Port}/{StandIn.GameInAddresses}"), Hear);
        Say(JSON.ToJSON(new JoinGameSession { GameSessionID = session.GameSessionID, PlayerSessionID = seat.PlayerSessionId, Token = token, AckClientMessages = true }));
    }

    public GameID GameID => Seat.GameSession!.GameID!;

    internal ZYVPlayerSession Seat { get; }

    /// <summary>What the peer is asked right now.</summary>
    public SelectionWithTargetsRequired? Request => Volatile.Read(ref request);

    /// <summary>None while the match goes on.</summary>
    public TricksGameResults? Results => results;

    /// <summary>The messages of the match so far, without their numbers.</summary>
    public IReadOnlyList<string> Heard => [.. heard];

    /// <summary>What the rules have praised that player for, so far.</summary>
    public List<string> PraiseFor(AccountID player) =>
    [
        .. from text in heard
           where text.Contains("\"GeneralEvent\"")
           let said = ((JSON.Deserialize(text) as SequenceMessage)?.Msg as StartSequence)?.Attributes
           where said?.GetAttributeValue(JYAttributes.CurrentTurnPlayer, null) == player
           from feat in said.GetAttributeValue(JYAttributes.GeneralEvents, null) ?? []
           select feat,
    ];

    /// <summary>Chooses a card that the open request allows; which one depends on nothing but the request.</summary>
    public void Answer() => PeerSocket.Do(() => TryAnswer() ?? throw new InvalidOperationException("The peer isn't asked anything."));

    /// <summary>From now on the peer answers by itself.</summary>
    public void PlayOn()
    {
        answersAtOnce = true;
        PeerSocket.Do(() => TryAnswer() ?? Task.CompletedTask);
    }

    public void Chat(string text) => Write(new AddGameChat { Message = new GameChatMessage { Message = text } });

    public void Resign() => Say(JSON.ToJSON(new ResignPBMGame(GameID)));

    /// <summary>Sends a message with the next number.</summary>
    public void Write(object message) => PeerSocket.Do(() => SendCounted(message));

    /// <summary>Sends a frame as it is, also one that no real game would send.</summary>
    public void Say(string frame) => PeerSocket.Do(() => socket.Send(frame));

    /// <summary>The match goes on without the peer.</summary>
    public void Leave()
    {
        Say(JSON.ToJSON(new LeaveWithoutResigningSession()));
        socket.Close();
    }

    public void Dispose() => socket.Dispose();

    private async Task Hear(string frame)
    {
        // Confirmations and pongs, of which a peer without a network between needs none.
        if (frame[0] == '9')
            return;
        await socket.Send(JSON.ToJSON(new AckMsg { Counter = frame[..TagLength] }));
        var text = frame[TagLength..];
        heard.Enqueue(text);

        var head = text.AsSpan(0, Math.Min(LengthOfHead, text.Length));
        if (head.Contains(nameof(TricksGameResults), StringComparison.Ordinal))
            results = Read<TricksGameResults>(text);
        else if (head.Contains(nameof(SelectionWithTargetsRequired), StringComparison.Ordinal))
        {
            Volatile.Write(ref request, Read<SelectionWithTargetsRequired>(text));
            if (answersAtOnce)
                await (TryAnswer() ?? Task.CompletedTask);
        }
    }

    private static T? Read<T>(string text) where T : class => (JSON.Deserialize(text) as SequenceMessage)?.Msg as T;

    /// <summary>None if there is no question, or another call has taken it.</summary>
    private Task? TryAnswer()
    {
        if (Interlocked.Exchange(ref request, null) is not { } question)
            return null;
        var (source, steps) = question.TargetMap.Single();
        var cards = ((EntityListTargetInformation)steps.Single()).ValidTargets!;
        return SendCounted(new SelectionWithTargets(question, source, [new EntityListTargetResponse([cards[question.Counter % cards.Length]])]));
    }

    private Task SendCounted(object message) =>
        socket.Send(string.Create(CultureInfo.InvariantCulture, $"{Interlocked.Increment(ref counter):D8}{JSON.ToJSON(message)}"));
}
