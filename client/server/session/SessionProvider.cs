using Stage;
using Vesk.json;
using Vesk.json.events;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.events;
using zyv.core.match.commands;

namespace zyv.core.session;

/// <summary>
/// Where the client hears the server and speaks to it. Listeners name the type of message that they want, and can't tell
/// whether it came from a session, a socket or a match on this machine. All of it happens on the main thread.
/// </summary>
/// <remarks>Listeners are held weakly: one hears only as long as somebody else holds its owner.</remarks>
public partial class SessionProvider : DataProvider, IAccountSessionWriter, IOnStarted, IEveryFrame, IOnQuitting, IOnDestroyed
{
    private readonly EventHandlers eventHandlers = new();
    private IMessageToCommandFactory? messageFactory;

    /// <summary>Is offered every message before the listeners are; the command that it makes is started at once.</summary>
    public IMessageToCommandFactory? MessageFactory
    {
        set
        {
            if (messageFactory is not null && value is not null)
                Log.Warning($"Overriding existing message factory {messageFactory.GetType().Name} with {value.GetType().Name}");
            messageFactory = value;
        }
    }

    /// <summary>Meanwhile the server's messages wait. Offline ones don't.</summary>
    public bool QueueSuspended { get; private set; }

    public static SessionProvider Find() => Finder.FindOrThrow<SessionProvider>();

    public virtual void AddListener<T>(Action listener) => eventHandlers.AddHandler(typeof(T), listener, withParam: false);

    public virtual void AddListener<T>(Action<T> listener) => eventHandlers.AddHandler(typeof(T), listener, withParam: true);

    public virtual void RemoveListener<T>(Action listener) => eventHandlers.RemoveHandler(typeof(T), listener, withParam: false);

    public virtual void RemoveListener<T>(Action<T> listener) => eventHandlers.RemoveHandler(typeof(T), listener, withParam: true);

    public void SuspendQueue() => QueueSuspended = true;

    public void ResumeQueue() => QueueSuspended = false;

    /// <summary>Delivers a message within this call, as if the server had sent it.</summary>
    /// <param name="message">What a match, a socket or a cache has brought forth.</param>
    /// <param name="sanitize">Listeners get a copy that went through JSON, and so share nothing with the sender.</param>
    public void DispatchOfflineMessage(ZYVEvent message, bool sanitize) => deliver(sanitize ? AsFromTheWire(message) : message, logUnhandled: true);

    public void OnStarted() => Scenes.Loaded += ForgetDeadListeners;

    public void OnQuitting()
    {
        if (Scenes.Find<ExitApplicationControl>() is null)
            Log.Warning("OnApplicationQuit is unsafe. Add ExitApplicationControl to your project and use IApplicationQuitHandler instead.");
    }

    public virtual void OnDestroyed()
    {
        Scenes.Loaded -= ForgetDeadListeners;
        eventHandlers.Clear();
        CloseRunningSession();
    }

    /// <summary>The way of every message: first to the factory, then to the listeners.</summary>
    protected void deliver(ZYVEvent message, bool logUnhandled)
    {
        if (messageFactory?.Create(message) is { } command)
            CommandUtil.Execute(command);
        dispatch(message, logUnhandled);
    }

    /// <summary>To the listeners alone.</summary>
    protected void dispatch(ZYVEvent message, bool logUnhandled)
    {
        if (!eventHandlers.DispatchEvent(message) && logUnhandled)
            Log.Warning($"Dropping unhandled event: {message.GetType().Name}");
    }

    private static ZYVEvent AsFromTheWire(ZYVEvent message)
    {
        var copy = JSON.Deserialize(JSON.ToJSON(message));
        return copy as ZYVEvent ?? throw new InvalidOperationException($" Got :{copy}");
    }

    private void ForgetDeadListeners(string loadedScene) => eventHandlers.Cleanup(logCleanedTypes: true);
}
