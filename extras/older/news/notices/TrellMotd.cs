using Stage;
using zyv.core;
using zyv.core.data;
using zyv.core.session;

namespace vorn.src.menus;

/// <summary>Keeps the message of the day that the game server tells, once somebody has asked for it.</summary>
public sealed class TrellMotd : DataProvider, IAsyncData, IOnStarted, IOnDestroyed
{
    private TrellMotdSource? source;

    /// <summary>Empty until it is known, and on a day without a message.</summary>
    public string Title { get; private set; } = "";

    /// <inheritdoc cref="Title"/>
    public string Body { get; private set; } = "";

    public void OnStarted() => source = new TrellMotdSource(this, Finder.FindOrThrow<SessionProvider>());

    public void OnDestroyed() => source?.End();

    public void Request()
    {
        if (!Initialized)
            source?.Initialize();
    }

    internal void Show(string title, string body)
    {
        (Title, Body) = (title, body);
        Initialized = true;
    }
}
