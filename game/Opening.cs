using System.Collections;
using Stage;
using Tricks.Diagnostics;
using vorn.src.preferences;

namespace Tricks;

/// <summary>Sets up what lives as long as the program, as soon as the player has something to look at.</summary>
internal sealed class Opening : Component, IOnStartedRoutine
{
    public IEnumerator OnStarted()
    {
        yield return Stage.Wait.EndOfFrame;

        Managers.Start();
        if (Prefs.AllowDiagnostics)
            Assets.Require<SceneObject>(DiagnosticsOverlay.Name).Copy().SurviveSceneChanges();
    }
}
