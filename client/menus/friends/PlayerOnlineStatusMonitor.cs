/*
 * Turns the session's join and leave messages into one status per account. OnCreated finds the
 * session and adds both listeners, each handler ends in Note, and OnDestroyed takes the same two
 * listeners away.
 */
using Networking.service;
using Stage;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.session;

namespace ravirorade.ui;

/// <summary>Knows who is at the table of an online match, from what the server has told since this was made.</summary>
public sealed class PlayerOnlineStatusMonitor : Component, IOnCreated, IOnDestroyed
{
    private readonly Dictionary<AccountID, Status> playerStatus = [];
    private SessionProvider? session;

    public event Action<AccountID, Status> OnStatusChanged = static (_, _) => { };

    public enum Status { Online, Offline }

    /// <summary>Offline for whoever has not been heard of.</summary>
    public Status GetStatus(AccountID accountID) => playerStatus.GetValueOrDefault(accountID, Status.Offline);

    public void OnCreated()
    {
        // Without a session nothing is ever noted, so GetStatus answers Offline for everybody.
        if (!Finder.TryFind(out session))
            return;
        session.AddListener<GameSessionJoined>(onJoined);
        session.AddListener<GameSessionLeft>(onLeft);
    }

    public void OnDestroyed()
    {
        if (!session.IsLive())
            return;
        session.RemoveListener<GameSessionJoined>(onJoined);
        session.RemoveListener<GameSessionLeft>(onLeft);
    }

    private void onJoined(GameSessionJoined message) => Note(message.PlayerAccountID, Status.Online);

    private void onLeft(GameSessionLeft message) => Note(message.PlayerAccountID, Status.Offline);

    private void Note(AccountID? player, Status status)
    {
        // A message may name no account, and null can't be a key of the dictionary.
        if (player is null)
            return;
        // Stored before the event is raised, so a handler that calls GetStatus gets the new
        // status.
        playerStatus[player] = status;
        OnStatusChanged(player, status);
    }
}
