using System.Collections;
using marro.match.hud;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.commands;

namespace marro;

/// <summary>Sets off an animation on a view that the <see cref="HighlightRenderer"/> knows. Nothing happens without that view.</summary>
public sealed class CutScenePlayAnimation : CutSceneAction
{
    [Authored]
    public string viewKey = "";

    [Authored]
    public AnimationParameter param;

    /// <summary>Whether it lasts until the animation unblocks.</summary>
    [Authored]
    public bool blockOnAnimation;

    public override string ToString() => $"Play Animation {viewKey} {param}";

    public override Command Play() => Animate().AsCommand();

    private IEnumerator Animate()
    {
        var view = Finder.FindOrThrow<HighlightRenderer>().GetView(viewKey).OrNone();
        if (view?.Animator.OrNone() is not { } animator)
            yield break;
        param.Set(animator);
        if (blockOnAnimation)
            yield return view.WaitForSignal(Signals.Unblock);
    }
}
