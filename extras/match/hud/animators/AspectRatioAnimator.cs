using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core.util;

namespace marro.match.hud;

/// <summary>Beside an animator: its number "AspectRatio" is the screen's width by its height, as of the last change of resolution.</summary>
public sealed class AspectRatioAnimator : Component, IOnStarted, IScreenResizeHandler
{
    private Animator animator => field ??= Get<Animator>()!;

    public void OnStarted() => PostScreenResize();

    public IEnumerator PreScreenResize()
    {
        yield break;
    }

    public void PostScreenResize() => animator.SetFloat("AspectRatio", (float)Host.Current.Screen.Width / Host.Current.Screen.Height);
}
