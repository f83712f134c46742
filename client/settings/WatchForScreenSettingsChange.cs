using System.Collections;
using Stage;
using zyv.core.commands;
using zyv.core.settings.playerPrefs;
using zyv.core.util;

namespace vorn.src.preferences;

/// <summary>
/// Keeps <see cref="Prefs.Screen"/> equal to what the screen really is, whoever changed it: a menu, the player's hand at the
/// window's edge, or the system. It never changes the screen itself.
/// </summary>
/// <remarks>It stores what it finds when it starts, so the window must have been opened with the stored values.</remarks>
public sealed class WatchForScreenSettingsChange : Component, IOnStarted, IEveryFrame, IScreenResizeHandler
{
    private ScreenResolution lastAcceptedResolution;
    private bool wasWindowed;

    public void OnStarted() => confirmCurrentScreenSettings();

    public void EveryFrame()
    {
        // A window can be as large as the full screen.
        var hasChanged = ScreenSettings.Current != new ScreenSettings(lastAcceptedResolution, wasWindowed);

        // A command that is at work tells when it is done.
        if (!hasChanged || CommandRegistry.IsRunning<SetResolutionCommand>())
            return;

        confirmCurrentScreenSettings();
    }

    public IEnumerator PreScreenResize() => new Noop();

    // As a command of its own: a listener that fails must not keep the other handlers from their turn.
    public void PostScreenResize() => CommandUtil.Execute(new AtomicAction(confirmCurrentScreenSettings));

    private void confirmCurrentScreenSettings()
    {
        (lastAcceptedResolution, wasWindowed) = ScreenSettings.Current;

        // A hand at the window's edge changes the size in every frame.
        using (PrefStorage.WithoutFlush())
            Prefs.Screen.Set(ScreenSettings.Current);
        foreach (var listener in Scenes.FindAll<IScreenChangeSettingListener>())
            listener.Handle();
    }
}
