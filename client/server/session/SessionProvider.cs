using Stage;
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.data;
using zyv.core.events;

namespace zyv.core.session;

/// <summary>
/// Where the client hears the server and speaks to it. Listeners name the type of message that they want.
/// </summary>
public class SessionProvider : DataProvider, IAccountSessionWriter
{
    private readonly EventHandlers eventHandlers = new();

    public static SessionProvider Find() => Finder.FindOrThrow<SessionProvider>();

    public virtual void AddListener<T>(Action listener) => eventHandlers.AddHandler(typeof(T), listener, withParam: false);

    public virtual void AddListener<T>(Action<T> listener) => eventHandlers.AddHandler(typeof(T), listener, withParam: true);

    public virtual void RemoveListener<T>(Action listener) => eventHandlers.RemoveHandler(typeof(T), listener, withParam: false);

    public virtual void RemoveListener<T>(Action<T> listener) => eventHandlers.RemoveHandler(typeof(T), listener, withParam: true);

    public virtual void Write(object message) => throw new InvalidOperationException("Session not initialized.");

    public virtual void WriteFromAccount(object message, AccountID accountID) => Write(message);

    protected void dispatch(ZYVEvent message, bool logUnhandled)
    {
        if (!eventHandlers.DispatchEvent(message) && logUnhandled)
            Log.Warning($"Dropping unhandled event: {message.GetType().Name}");
    }

    /// <summary>The session has ended, for whatever reason.</summary>
    public class Disconnected : ZYVEvent;
}
