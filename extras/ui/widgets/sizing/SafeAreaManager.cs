using marro;
using Stage;
using zyv.core;

namespace ravirorade;

/// <summary>A service that reports itself changed when the screen's size or its safe area is another.</summary>
public sealed class SafeAreaManager : DirtyBehaviour, IOnCreated, IOnStarted, IEveryFrame
{
    private (Rect Screen, Rect SafeArea) lastSeen;
    private UpdateManager? updateManager;

    public Rect SafeArea => Host.Current.Screen.SafeArea;

    public Rect ScreenSize => new(Vector2.Zero, Host.Current.ScreenSize);

    public void OnCreated() => lastSeen = (ScreenSize, SafeArea);

    public void OnStarted() => updateManager = Finder.FindOrThrow<UpdateManager>();

    public void EveryFrame()
    {
        if (lastSeen == (ScreenSize, SafeArea))
            return;
        lastSeen = (ScreenSize, SafeArea);
        updateManager?.Add(this);
    }
}
