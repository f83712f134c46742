/*
 * Waits until the push service reports whether it works, then until it delivers a device token,
 * and sends that token to the notification service in a web request. The push service answers
 * through callbacks that may run on other threads, so these only store a value, and execute polls
 * for it between yields. The request's status becomes the outcome.
 */
using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.networking.commands;

namespace zyv.core.notifications;

/// <summary>Tells the notification service how to reach this device. Where there is no push service, it fails at once.</summary>
/// <param name="notificationURL">Ends with a slash.</param>
/// <param name="platformToken">As requests carry it.</param>
public sealed class RegisterForGCMPushNotificationsCommand(string notificationURL, string platformToken, string client) : FailableCommand
{
    /// <summary>
    /// Volatile, as HandleToken may write it on another thread while execute polls it.
    /// </summary>
    private volatile string? registrationID;

    /// <summary>
    /// A service set for one host doesn't carry over to the next.
    /// </summary>
    static RegisterForGCMPushNotificationsCommand() => Host.Made += static () => PushService = new NoPushService();

    /// <summary>A phone's start-up puts its own here.</summary>
    public static IPushService PushService { get; set; } = new NoPushService();

    protected override ErrorInfo Outcome
    {
        // Reading throws until the command has completed, but execute can already set the value
        // before that.
        get => Completed ? base.Outcome : throw new InvalidOperationException("Command not completed");
        set => base.Outcome = value;
    }

    protected override IEnumerator execute()
    {
        var availability = new TaskCompletionSource<bool>();
        PushService.CheckAndFixDependencies(availability.SetResult);
        while (!availability.Task.IsCompleted)
            yield return null;
        if (!availability.Task.Result)
        {
            Outcome = CoreErrors.UNEXPECTED_EXCEPTION;
            yield break;
        }

        PushService.TokenReceived += HandleToken;
        try
        {
            while (registrationID is null)
                yield return null;
        }
        finally
        {
            // Also runs if the enumerator is disposed during the wait, so that the service's event
            // doesn't keep holding this command.
            PushService.TokenReceived -= HandleToken;
        }

        var request = new ZyvWebRequestCommand(
            $"{notificationURL}registerdevice?deviceType=GCM&deviceID={Uri.EscapeDataString(registrationID)}&game={Uri.EscapeDataString(client)}",
            requestHeaders: TokenHeader.With(platformToken));
        yield return request;
        Outcome = request.Status();
    }

    private void HandleToken(string token) => registrationID = token;
}
