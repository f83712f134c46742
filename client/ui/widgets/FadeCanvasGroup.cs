using System.Collections;
using Stage;
using Stage.UI;
using zyv.core.commands;

namespace zyv.core.ui.zelu.commands;

/// <summary>Fades a group evenly from one end to the other, whatever its alpha was. The clock is game time unless one is given.</summary>
public sealed class FadeCanvasGroup(CanvasGroup group, FadeCanvasGroup.FadeTypes fadeType, float durationSecs, Func<float>? getTime = null)
    : Command
{
    public enum FadeTypes { OpaqueToTransparent, TransparentToOpaque }

    public CanvasGroup CanvasGroup { get; } = group;

    public FadeTypes FadeType { get; } = fadeType;

    public float DurationSecs { get; } = durationSecs;

    /// <summary>What counts as opaque, for a group that is to fade out from where it is.</summary>
    public float OpaqueAlpha { get; init; } = 1;

    protected override IEnumerator execute()
    {
        if (!Enum.IsDefined(FadeType))
            throw new ArgumentOutOfRangeException(nameof(FadeType), FadeType, "A group fades either in or out.");
        foreach (var wait in new InverseLerpOverTime(DurationSecs, getTime ?? (static () => Clock.Time), Show))
            yield return wait;
        Show(1);
    }

    private void Show(float progress) => CanvasGroup.OrNone()?.Alpha = OpaqueAlpha * (FadeType == FadeTypes.TransparentToOpaque ? progress : 1 - progress);
}
