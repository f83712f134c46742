using System.Collections;
using Stage;
using Stage.UI;
using zyv.core.commands;

namespace marro.src.ui.commands;

/// <summary>Fades a group to any alpha, from the one it has unless another is given. The delay counts towards the duration.</summary>
public sealed class AnimateCanvasGroupAlpha(CanvasGroup canvas, float duration, float startDelay, float target, float? startingAlpha = null)
    : Command
{
    /// <summary>Clear it to end the fade where it stands.</summary>
    public bool Running { get; set; }

    protected override IEnumerator execute()
    {
        Running = true;
        var (from, start) = (startingAlpha ?? canvas.Alpha, Clock.Time);
        if (startDelay > 0)
            yield return Wait.Seconds(startDelay);
        while (Running && canvas.IsLive())
        {
            var progress = duration > 0 ? Scalar.Clamp01((Clock.Time - start) / duration) : 1;
            canvas.Alpha = float.Lerp(from, target, progress);
            Running = progress < 1;
            yield return null;
        }
        Running = false;
    }
}
