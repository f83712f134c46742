using System.Collections;
using ravirorade.notifications;
using tricks.menus.commands;

namespace tricks.notifications;

/// <summary>The notices of the card game, which has a summary of its own for games that have ended.</summary>
public sealed class TricksNotifications : ZOVNotifications
{
    protected override IEnumerator ShowNotifications() => ShowNotifications(static results => new TricksRunGameCompleteNotificationFlow(results));
}
