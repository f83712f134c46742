using System.Collections;
using ravirorade.match.behaviours;
using Stage;
using Vesk.game.messages.chat;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.data;
using zyv.core.match;
using zyv.core.platform.providers;
using zyv.core.session;

namespace marro;

/// <summary>
/// What the players of an online match say to each other. Matches on this device have no chat. Up to where the player has read, and
/// what wasn't sent or heard, is known until the program ends: the table may be laid anew at any moment.
/// </summary>
public sealed class GameChatProvider : ChatProvider, IOnStartedRoutine, IOnDestroyed
{
    private static readonly Dictionary<(GameID Game, string? Player), long> lastViewed = [];
    private static readonly Dictionary<(GameID Game, string? Player), string> drafts = [];
    private static readonly Dictionary<(GameID Game, string? Player), UnheardLines> unheardLines = [];

    private (GameID Game, string? Player)? seat;
    private SessionProvider? session;
    private VeskMatch? match;

    static GameChatProvider() => Host.Made += static () =>
    {
        lastViewed.Clear();
        drafts.Clear();
        unheardLines.Clear();
    };

    public override bool IsInTouch => base.IsInTouch && match is not VeskOnlineMatch { IsInTouch: false };

    public override bool TakesLines => IsInTouch || match is VeskOnlineMatch { gameOver: false };

    public override string Draft
    {
        get => seat is { } known ? drafts.GetValueOrDefault(known, "") : "";
        set
        {
            if (seat is { } known)
                drafts[known] = value;
        }
    }

    private static GameID Game => Finder.FindOrThrow<ZOVMatchHub>().MatchData!.GetOne<IDComponent<GameID>>().ID;

    public IEnumerator OnStarted()
    {
        session = SessionProvider.Find();
        session.AddListener<GameChatMessages>(TakeHistory);
        session.AddListener<GameChatAdded>(TakeLine);
        // Until the table knows what is played, the model may still speak of the match before. And until it stands, it may have to connect
        // anew, which costs what was asked.
        while (!Finder.TryFind(out match) || Finder.FindOrThrow<ZOVMatchHub>().MatchData is null || match is VeskOnlineMatch { LeavesByItself: false })
            yield return null;
        if (chatAvailable())
            Init();
    }

    public void OnDestroyed()
    {
        if (!session.IsLive())
            return;
        session.RemoveListener<GameChatMessages>(TakeHistory);
        session.RemoveListener<GameChatAdded>(TakeLine);
    }

    public override void StoreMostRecentTimestamp()
    {
        if (seat is { } known)
            lastViewed[known] = MostRecentTimestamp;
    }

    /// <summary>Rules on this device know no chat, whatever the kind of match.</summary>
    private bool chatAvailable() => match is { Match: null } && !MatchModel.Find().IsOfflineMatch;

    protected override void getInitialChatMessages()
    {
        var player = (Game, PlatformProvider.Token?.AccountID);
        seat = player;
        UnheardLines = unheardLines.GetValueOrDefault(player) ?? (unheardLines[player] = new UnheardLines());
        LastViewedTimestamp = lastViewed.GetValueOrDefault(player);
        match.OrNone()?.Write(new GetGameChat());
    }

    protected override ClientChatMessage? convertToClientChatMessage(object? incoming) => incoming is not GameChatMessage line ? null : new()
    {
        Timestamp = line.Timestamp,
        AccountID = line.AccountID,
        ScreenName = line.ScreenName,
        Metadata = line.Metadata,
        Message = line.Message,
    };

    protected override object convertToOutgoingChatMessage(ClientChatMessage message) => new GameChatMessage
    {
        Timestamp = message.Timestamp,
        AccountID = message.AccountID,
        ScreenName = message.ScreenName,
        Metadata = message.Metadata,
        Message = message.Message,
    };

    /// <summary>A table that is given up loses what is written to it.</summary>
    protected override void addChatMessage(object outgoing)
    {
        if (match is not VeskOnlineMatch { LeftBecauseOf: not ReconnectBehaviour.None })
            match.OrNone()?.Write(new AddGameChat { Message = (GameChatMessage)outgoing });
    }

    private void TakeHistory(GameChatMessages history) => TakeHistory(history.Messages);

    private void TakeLine(GameChatAdded added) => ChatMessageAdded(added.Message!);
}
