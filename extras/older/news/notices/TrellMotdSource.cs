/*
 * Sends one GetMotd over the session and waits for either Motd or NoMotdSet, whose handlers pass
 * the result to the TrellMotd given at construction. The listeners for these answers stay only
 * while a request is pending. An answer, a disconnect or End removes them and lets Initialize ask
 * again.
 */
using zyv.core.data;
using zyv.core.session;

namespace vorn.src.menus;

/// <summary>Asks the game server for the message of the day, one request at a time. Without a session it asks nothing.</summary>
public class TrellMotdSource : TrellSource
{
    private readonly TrellMotd motd;
    private bool loadingMotd;

    public TrellMotdSource(TrellMotd motd, SessionProvider sessionProvider) : base(sessionProvider)
    {
        this.motd = motd;
        sessionProvider.AddListener<SessionProvider.Disconnected>(StopWaiting);
    }

    public override void Initialize()
    {
        if (loadingMotd || !sessionProvider.Initialized)
            return;
        // Listening starts before the write, so that no answer can come unheard.
        sessionProvider.AddListener<NoMotdSet>(HandleNone);
        sessionProvider.AddListener<Motd>(Handle);
        loadingMotd = true;
        sessionProvider.Write(new GetMotd());
    }

    /// <summary>The session outlives whoever asked.</summary>
    public void End()
    {
        StopWaiting();
        sessionProvider.RemoveListener<SessionProvider.Disconnected>(StopWaiting);
    }

    private void Handle(Motd message)
    {
        StopWaiting();
        motd.Show(message.Title?.Text ?? "", message.Message?.Text ?? "");
    }

    private void HandleNone()
    {
        StopWaiting();
        motd.Show("", "");
    }

    /// <summary>
    /// After a disconnect the answer may never come, and a flag left set would block each later
    /// request.
    /// </summary>
    private void StopWaiting()
    {
        loadingMotd = false;
        sessionProvider.RemoveListener<NoMotdSet>(HandleNone);
        sessionProvider.RemoveListener<Motd>(Handle);
    }
}
