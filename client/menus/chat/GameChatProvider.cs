using System.Collections;
using Stage;
using tricks.match;
using Vesk.game.messages.chat;
using zyv.core;
using zyv.core.match;
using zyv.core.session;

namespace marro;

/// <summary>What the players of an online match say to each other. Matches on this device have no chat.</summary>
public sealed class GameChatProvider : ChatProvider, IOnStartedRoutine, IOnDestroyed
{
    private SessionProvider? session;
    private VeskMatch? match;

    public IEnumerator OnStarted()
    {
        session = SessionProvider.Find();
        session.AddListener<GameChatMessages>(TakeHistory);
        session.AddListener<GameChatAdded>(TakeLine);
        while (!Finder.TryFind(out match) || MatchOptions.TryFind() is null)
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

    /// <summary>Only the match hub knows the kind of every match. Rules on this device know no chat, whatever the kind.</summary>
    private bool chatAvailable() => match is { Match: null } && MatchOptions.TryFind() is { IsOfflineMatch: false };

    protected override void getInitialChatMessages() => match.OrNone()?.Write(new GetGameChat());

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

    protected override void addChatMessage(object outgoing) => match.OrNone()?.Write(new AddGameChat { Message = (GameChatMessage)outgoing });

    private void TakeHistory(GameChatMessages history)
    {
        foreach (var line in history.Messages ?? [])
            ChatMessageAdded(line);
    }

    private void TakeLine(GameChatAdded added) => ChatMessageAdded(added.Message!);
}
