using Vesk.json.events;

namespace zyv.core.session.commands;

/// <summary>What the commands that write a message and await its answer have in common.</summary>
internal static class SessionRequest
{
    public static void Send(SessionProvider sessionProvider, object message, bool dispatchOffline)
    {
        if (dispatchOffline)
            sessionProvider.DispatchOfflineMessage((ZYVEvent)message, sanitize: true);
        else
            sessionProvider.Write(message);
    }

    public static ErrorInfo ErrorOf(SessionProvider.Disconnected end) => new Exception($"Disconnected. Reason: {end.Reason}");
}
