using Stage;
using Stage.Effects;
using Stage.UI;

namespace zyv.core.ui;

/// <summary>
/// Points from one place of the screen to another, as from a card to its target. The body is cut to length and, in a long arrow, stretched
/// as well; a short one has no tail.
/// </summary>
/// <remarks>Lengths are units of the canvas. The parts hang from its middle, the mask by its lower end.</remarks>
internal sealed class ZELUArrow : Component, IOnCreated, IEveryFrame
{
    /// <summary>The whole arrow.</summary>
    [Authored] public RectangleTransform arrowRoot = null!;

    /// <summary>Lies at the source and turns towards the target.</summary>
    [Authored] public RectangleTransform rotationRoot = null!;

    /// <summary>Below the <see cref="rotationRoot"/>, with its tip at the target.</summary>
    [Authored] public RectangleTransform headRoot = null!;

    [Authored] public CanvasGroup head = null!;

    /// <summary>Marks the target, and doesn't turn.</summary>
    [Authored] public CanvasGroup reticle = null!;

    /// <summary>Only while the reticle is wholly there.</summary>
    [Authored] public Particles reticleEmitter = null!;

    /// <summary>In seconds, for the head as well.</summary>
    [Authored] public float reticleFadeDuration = 0.25f;

    [Authored] public RectangleTransform bodyMask = null!;

    /// <summary>From the length of the arrow to that of its body: the head has the rest.</summary>
    [Authored] public float maskHeightOffset = -120;

    /// <summary>A body that is longer begins to stretch.</summary>
    [Authored] public float bodyStretchZeroLength = 250;

    /// <summary>From here on it is only stretched, and not uncovered any further.</summary>
    [Authored] public float bodyStretchOneLength = 750;

    /// <summary>That of the body's picture.</summary>
    [Authored] public float maxUnstrestchedBodyLength = 512;

    [Authored] public CanvasGroup tailGroup = null!;

    /// <summary>A shorter arrow has no tail.</summary>
    [Authored] public float tailAlphaZeroLength = 120;

    [Authored] public float tailAlphaOneLength = 240;

    private Canvas canvas = null!;
    private bool showHead = true;
    private bool showReticle;
    private bool previousShow;

    void IOnCreated.OnCreated()
    {
        canvas = GetAbove<Canvas>() ?? throw new InvalidOperationException($"{this} is below no canvas.");
        (head.Alpha, reticle.Alpha) = (1, 0);
        Hide();
    }

    void IEveryFrame.EveryFrame()
    {
        if (previousShow)
            Fade(reticleFadeDuration > 0 ? Clock.FrameTime / reticleFadeDuration : 1);
    }

    public void Hide() => arrowRoot.gameObject.IsActive = previousShow = false;

    /// <summary>To call whenever one of the two has moved.</summary>
    public void Show(Vector2 sourceScreenPoint, Vector2 targetScreenPoint, bool showReticle)
    {
        var source = ZELUUtil.ScreenPointToCanvasPoint(sourceScreenPoint, canvas);
        var target = ZELUUtil.ScreenPointToCanvasPoint(targetScreenPoint, canvas);
        var (way, length) = (target - source, (target - source).Length);

        rotationRoot.AnchoredPosition = source;
        rotationRoot.LocalEuler = new Vector3(0, 0, Angle.ToDegrees(MathF.Atan2(-way.X, way.Y)));
        headRoot.AnchoredPosition = new Vector2(0, length);
        ((RectangleTransform)reticle.transform).AnchoredPosition = target;
        CutBody(MathF.Max(0, length + maskHeightOffset));
        tailGroup.Alpha = getPercent(length, tailAlphaZeroLength, tailAlphaOneLength);

        this.showReticle = showReticle;
        showHead = !showReticle || length > tailAlphaZeroLength;
        arrowRoot.gameObject.IsActive = true;
        if (previousShow)
            return;
        previousShow = true;
        Fade(1);
    }

    private void CutBody(float length)
    {
        var stretch = 1f;
        if (bodyStretchOneLength > 0 && bodyStretchOneLength >= bodyStretchZeroLength && length >= bodyStretchZeroLength)
        {
            var full = MathF.Max(bodyStretchOneLength, length) / maxUnstrestchedBodyLength;
            stretch = Scalar.Lerp(1, full, getPercent(length, bodyStretchZeroLength, bodyStretchOneLength));
        }
        bodyMask.Height = length / stretch;
        bodyMask.LocalScale = new Vector3(1, stretch, 1);
    }

    private void Fade(float step)
    {
        head.Alpha = Scalar.StepTowards(head.Alpha, showHead ? 1 : 0, step);
        reticle.Alpha = Scalar.StepTowards(reticle.Alpha, showReticle ? 1 : 0, step);
        reticleEmitter.IsEmitting = reticle.Alpha == 1;
    }

    private static float getPercent(float value, float zeroValue, float oneValue) =>
        value > oneValue ? 1 : value < zeroValue ? 0 : (value - zeroValue) / (oneValue - zeroValue);
}
