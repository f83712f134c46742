using System.Collections;
using marro.src.account;
using Networking.game.messages.pbm;
using ravirorade.menus.commands;
using ravirorade.settings;
using Stage;
using Vesk.json.events;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.finders;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.notifications;

/// <summary>
/// Tells a player in the menus what has happened in their online games, one notice after another. While another question is open,
/// a match begins or ends or nobody is logged in, the notices wait.
/// </summary>
public class ZOVNotifications : Component, IOnStarted, IEveryFrame
{
    private Notifications notifications = null!;
    private Notification? current;

    /// <summary>When there was last nothing to show.</summary>
    private ulong cachedVersion;
    private bool isShowing;

    /// <summary>Of the notice that is shown.</summary>
    public NotificationID? CurrentID => current?.NotificationID;

    /// <summary>A notice of another kind is left to whoever knows it.</summary>
    private Notification? Next => notifications.Initialized ? notifications.All.FirstOrDefault(IsForUs) : null;

    private static bool IsPlayerFree =>
        AccountUtils.IsLoggedIn()
        && GenericPrompterFinder.FindPrompterForScope(ModalScopes.Find().Modal, fallbackToNoScope: true) is { CurrentPrompt: null or IPanelPrompt }
        && !CommandRegistry.IsRunning<RunFeedbackFlow>()
        && !CommandRegistry.IsRunning<ILeadsElsewhere>();

    public void OnStarted() => notifications = Finder.FindOrThrow<Notifications>();

    public void EveryFrame()
    {
        if (isShowing || !notifications.Initialized || notifications.Version == cachedVersion)
            return;
        if (Next is null)
            cachedVersion = notifications.Version;
        else if (IsPlayerFree)
            StartRoutine(ShowAll());
    }

    /// <summary>The player has seen the notice that is shown. If the login has ended meanwhile, it comes again after the next one.</summary>
    public void AcknowledgeNotification()
    {
        if (current is { NotificationID: { } id } && AccountUtils.IsLoggedIn())
            notifications.Acknowledge(id);
        current = null;
    }

    protected virtual IEnumerator ShowNotifications() => ShowNotifications(static results => new RunGameCompleteNotificationFlow(results));

    /// <param name="gameComplete">Makes the flow for a game that has ended.</param>
    protected IEnumerator ShowNotifications(Func<ZOVGameResults, Command> gameComplete)
    {
        while (IsPlayerFree && Next is { } notice)
        {
            current = notice;
            if (notice.NotificationType != NotificationTypes.NoPopup)
                yield return new ExceptionHandledCommand(FlowFor(notice.Payload!, gameComplete));

            // Also one whose flow broke off, or it would hold up all behind it.
            AcknowledgeNotification();
        }
    }

    private static bool IsForUs(Notification notice) =>
        notice.NotificationType == NotificationTypes.NoPopup || notice.Payload is PBMTurnReady or PBMMatchFound or ZOVGameResults or PBMGameResigned;

    private static Command FlowFor(NetworkMessageEvent payload, Func<ZOVGameResults, Command> gameComplete) => payload switch
    {
        PBMTurnReady turn => new RunTurnReadyNotificationFlow(turn),
        PBMMatchFound match => new RunMatchFoundFlow(match),
        ZOVGameResults results => gameComplete(results),
        PBMGameResigned resignation => new ShowGameResigned(resignation),
        _ => throw new ArgumentException($"No notice is made of a {payload.GetType().Name}."),
    };

    private IEnumerator ShowAll()
    {
        isShowing = true;
        yield return ShowNotifications();
        isShowing = false;
    }
}
