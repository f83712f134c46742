/*
 * Acknowledges notices about the game at this table, so that they don't remain for the player to
 * read elsewhere. Each change of the notification version triggers one pass, in which an ended
 * game is first handed to a hook for subclasses.
 */
using Stage;
using Vesk.json.events;
using Vesk.messages;
using zyv.core;
using zyv.core.match;
using zyv.core.notifications;

namespace ravirorade.menus;

/// <summary>Spares a player at the table the notices of that very game.</summary>
public class PBMNotifications : Component, IOnStarted, IEveryFrame
{
    private Notifications notifications = null!;
    private MatchModel model = null!;
    private ulong? cachedVersion;

    public void OnStarted() => (notifications, model) = (Finder.FindOrThrow<Notifications>(), MatchModel.Find());

    public void EveryFrame()
    {
        if (!notifications.Initialized || notifications.Version == cachedVersion)
            return;
        // The list is copied because acknowledging may change the collection being read.
        foreach (var notice in notifications.All.Where(IsOfThisGame).ToList())
        {
            if (notice.Payload is IPBMGameEnded)
                DisplayGameEnded(notice.Payload);
            notifications.Acknowledge(notice);
        }
        // Read after the loop, so that its own acknowledgements don't cause another pass.
        cachedVersion = notifications.Version;
    }

    /// <summary>The table shows by itself how its game has ended.</summary>
    protected virtual void DisplayGameEnded(NetworkMessageEvent gameEnded) { }

    private bool IsOfThisGame(Notification notice) => notice.Payload switch
    {
        PBMTurnReady turn => turn.GameID == model.GameID,
        IPBMGameEnded end => end.GetGameID() == model.GameID,
        _ => false,
    };
}
