using marro.src.ui.commands;
using Stage;
using Stage.UI;
using zyv.core;
using zyv.core.commands;

namespace marro.src.ui;

/// <summary>Fades the group beside it at a steady speed: a duration is that of the whole way, and each fade ends the one before.</summary>
public sealed class FadableCanvasGroup : Component
{
    private AnimateCanvasGroupAlpha? fade;

    public float Alpha
    {
        get => Group.Alpha;
        set => Group.Alpha = value;
    }

    private CanvasGroup Group => field ??= this.GetComponentOrThrow<CanvasGroup>();

    public void FadeIn(float duration) => Fade(1, duration);

    public void FadeOut(float duration) => Fade(0, duration);

    private void Fade(float target, float duration)
    {
        fade?.Running = false;
        CommandUtil.Execute(fade = new AnimateCanvasGroupAlpha(Group, MathF.Abs(target - Alpha) * duration, startDelay: 0, target));
    }
}
