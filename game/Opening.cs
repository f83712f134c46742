using System.Collections;
using Stage;
using Tricks.Diagnostics;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.events;
using zyv.core.session;

namespace Tricks;

/// <summary>Sets up what lives as long as the program, as soon as the player has something to look at.</summary>
internal sealed class Opening : Component, IOnStartedRoutine
{
    public IEnumerator OnStarted()
    {
        yield return Stage.Wait.EndOfFrame;

        new SceneObject("Managers", Finder.TAG)
        {
            new PersistOnLoad(),
            new CommandExecutor(),
            new EventDispatcher(),
            new SessionProvider(),
            new ExitApplicationControl(),
            new WatchForScreenSettingsChange(),
        }.EnterScene();

        if (Prefs.AllowDiagnostics)
            Assets.Require<SceneObject>(DiagnosticsOverlay.Name).Copy().SurviveSceneChanges();
    }
}
