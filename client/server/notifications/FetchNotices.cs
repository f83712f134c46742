using System.Collections;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.platform;

namespace platformCore.notifications;

/// <summary>Asks the notification service what the player has yet to see, on whichever device.</summary>
/// <param name="notificationURL">Ends with a slash.</param>
/// <param name="client">The name by which the servers know the game.</param>
public sealed class FetchNotices(string notificationURL, string client) : FailableCommand
{
    /// <summary>None if no answer came, or one that says nothing of notices.</summary>
    public Notification[]? Notices { get; private set; }

    /// <inheritdoc cref="ZyvWebRequestCommand.LogsErrors"/>
    public bool LogsErrors { get; init; } = true;

    /// <summary>The service says that the player has seen it. For one that it holds, or has held.</summary>
    public bool IsSettled(NotificationID notice) => Notices is not null && !IsWaiting(notice);

    /// <summary>The service says that the player hasn't seen it.</summary>
    public bool IsWaiting(NotificationID notice) => Notices?.Any(one => one?.NotificationID == notice) == true;

    protected override IEnumerator execute()
    {
        var request = new ZyvWebRequestCommand($"{notificationURL}get?client={Uri.EscapeDataString(client)}", requestInitializer: TokenHeader.Add) { LogsErrors = LogsErrors };
        yield return request;
        Outcome = request.Status();
        if (Outcome.Succeeded)
            Notices = JSON.Deserialize<Notification[]>(request.Response.Text);
    }
}
