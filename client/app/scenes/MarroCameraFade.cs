using System.Collections;
using zyv.core.commands;

namespace zyv.core;

/// <summary>Fades by the <see cref="SceneTransitionManager"/>. Where there is none, a fade takes no time.</summary>
public static class MarroCameraFade
{
    public static Command GetFadeToBlack() => Fade(toBlack: true).AsCommand();

    public static Command GetFadeFromBlack() => Fade(toBlack: false).AsCommand();

    /// <summary>Also true without a curtain, so that nobody waits for one to fall.</summary>
    public static bool IsBlack() => Finder.TryFind<SceneTransitionManager>()?.IsInTransition() ?? true;

    private static IEnumerator Fade(bool toBlack)
    {
        if (!Finder.TryFind<SceneTransitionManager>(out var manager))
            yield break;
        foreach (var wait in manager.Transition(toBlack))
            yield return wait;
    }
}
