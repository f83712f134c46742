using System.Collections;
using marro.matchMaking;
using marro.src.account;
using Networking.game.messages.pbm;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using Stage;
using Vesk.data;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.notifications;

namespace ravirorade.menus;

/// <summary>
/// Tells of the player's online games, one notice after another, by the <see cref="NotificationPopupDialog"/> on the same object.
/// What the menus' other notices say is up to <see cref="notifications.ZOVNotifications"/>.
/// </summary>
public class VornNotifications : Component, IOnStarted, IEveryFrame
{
    private Notifications notifications = null!;
    private NotificationPopupDialog popup = null!;
    private Notification? current;

    /// <summary>When there was last nothing to show.</summary>
    private ulong? cachedVersion;

    private bool isShowing;

    private static PlayQueue PlayQueue => Finder.FindOrThrow<PlayQueue>();

    private static RankedGameSelect Lobby => Finder.FindOrThrow<RankedGameSelect>();

    /// <summary>A notice of a kind that nobody here knows holds up none behind it.</summary>
    private Notification? Next => notifications.Initialized && AccountUtils.IsLoggedIn() && popup.shouldShow ? notifications.All.FirstOrDefault(IsForUs) : null;

    public void OnStarted() => (notifications, popup) = (Finder.FindOrThrow<Notifications>(), Get<NotificationPopupDialog>()!);

    public void EveryFrame()
    {
        if (!isShowing && notifications.Initialized && notifications.Version != cachedVersion)
            StartRoutine(ShowAll());
    }

    /// <summary>The player has read the notice, or has done with the last one.</summary>
    public void AcknowledgeNotification()
    {
        if (current is null)
            popup.Hide();
        else
            notifications.Acknowledge(current);
        current = null;
    }

    /// <summary>The notice stays until the player has left.</summary>
    public void GoToGame()
    {
        if (current is null)
            return;
        notifications.Acknowledge(current);
        var menu = Finder.FindOrThrow<ContinueGameMenu>();
        PlayQueue.ResetTurnPlayed(GetGameID(current)!);
        if (current.Payload is PBMTurnReady turn)
            menu.PlayPBMTurn(turn);
        else
            menu.ReconnectTo(GetGameID(current)!);
    }

    public static GameID? GetGameID(Notification notification) => notification.Payload switch
    {
        PBMTurnReady turn => turn.GameID,
        PBMMatchFound match => match.GameID,
        IPBMGameEnded end => end.GetGameID(),
        _ => null,
    };

    /// <summary>What is said of a turn, unless a friend has just begun the game.</summary>
    protected virtual NotificationPopupData ShowMultiplayerNotification(int turnNumber, GameID gameID, IEnumerable<string> usernames) =>
        new("playonline.yourTurn", "multiplayer.yourTurn", usernames, gameID, isActionable: true);

    /// <summary>The list of games shows how it has ended.</summary>
    protected virtual void handlePBMGameEnded(NetworkMessageEvent gameEnded) => AcknowledgeNotification();

    private static bool IsForUs(Notification notice) =>
        notice.NotificationType == NotificationTypes.NoPopup || notice.Payload is PBMTurnReady or PBMMatchFound or PBMGameResigned or IPBMGameEnded or ZOVGameResults;

    private static IEnumerable<string> NamesOf(AccountIDUsernameMetadata[]? players) => (players ?? []).Select(static player => player.username ?? "");

    private IEnumerator ShowAll()
    {
        isShowing = true;
        while (Next is { } notice)
        {
            current = notice;
            yield return Tell(notice);
            while (current is not null && notifications.Initialized)
            {
                if (IsOutdated(notice))
                    AcknowledgeNotification();
                yield return null;
            }
        }
        current = null;
        popup.Hide();
        cachedVersion = notifications.Initialized ? notifications.Version : null;
        isShowing = false;
    }

    /// <summary>Shows the notice, or acknowledges it if the player need not know.</summary>
    private IEnumerator Tell(Notification notice)
    {
        switch (notice)
        {
            case { NotificationType: NotificationTypes.NoPopup }:
                AcknowledgeNotification();
                break;
            case { Payload: PBMTurnReady turn }:
                // Without an answer the notice may well be true, and a click would tell.
                var check = new CheckActiveInGame(turn.GameID!);
                yield return check;
                ShowIf((check.ActiveInGame || check.IsUndecided) && PlayQueue.ReceivedPBMTurnReady(turn) && !Lobby.ReceivedPBMTurnReady(turn), () => WordsFor(turn));
                break;
            case { Payload: PBMMatchFound match }:
                ShowIf(PlayQueue.ReceivedPBMMatchFound(match) && !Lobby.ReceivedPBMMatchFound(match), () => WordsFor(match));
                break;
            case { Payload: PBMGameResigned resignation }:
                popup.Show(new NotificationPopupData(
                    "gameoptions.resigned", "multiplayer.matchResigned", NamesOf(resignation.playerSlots), gameID: null, isActionable: false));
                break;
            default:
                handlePBMGameEnded(notice.Payload!);
                break;
        }
    }

    private void ShowIf(bool isNews, Func<NotificationPopupData> words)
    {
        if (isNews)
            popup.Show(words());
        else
            AcknowledgeNotification();
    }

    private NotificationPopupData WordsFor(PBMTurnReady turn) => RunTurnReadyNotificationFlow.IsFriendsChallenge(turn)
        ? new("playonline.yourTurn", "multiplayer.yourTurn.friendMatchStart", NamesOf(turn.playerSlots), turn.GameID, isActionable: true)
        : ShowMultiplayerNotification(turn.TurnNumber, turn.GameID!, NamesOf(turn.playerSlots));

    private static NotificationPopupData WordsFor(PBMMatchFound match)
    {
        var isChallenge = match.GameOptions?.GetValueOrDefault(JYGameOptions.GameType) == RunMatchFoundFlow.FriendChallenge;
        return new(
            isChallenge ? "playonline.matchCreated" : "playonline.matchFound", "multiplayer.matchCreated", NamesOf(match.playerSlots), match.GameID,
            isActionable: true);
    }

    /// <summary>The player's turn in a game says more than that there is one.</summary>
    private bool IsOutdated(Notification notice) => notice.Payload is PBMMatchFound match
        && notifications.All.SkipWhile(other => other != notice).Any(other => other.Payload is PBMTurnReady turn && turn.GameID == match.GameID);
}
