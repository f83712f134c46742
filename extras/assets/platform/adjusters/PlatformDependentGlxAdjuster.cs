using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Sets the size and the margins of a label's text.</summary>
public sealed class PlatformDependentGlxAdjuster : PlatformDependentAdjuster<PlatformDependentGlxAdjustment>;

public sealed class PlatformDependentGlxAdjustment : PlatformDependentAdjustment<Label>
{
    public const Alignment TEXT_ANCHOR_UNDEFINED = PlatformDependentTextAdjustment.TEXT_ANCHOR_UNDEFINED;

    public float fontSize { get; init; }

    /// <summary>In place of <see cref="fontSize"/>, the largest size between the other two at which the text fits.</summary>
    public bool autoSize { get; init; }

    public float minSize { get; init; }
    public float maxSize { get; init; }
    public float left { get; init; }
    public float top { get; init; }
    public float right { get; init; }
    public float bottom { get; init; }

    private LetterSizes Sizes => LetterSizes.Of(fontSize, autoSize, minSize, maxSize);

    public override bool Approximately(Label component)
    {
        var margins = component.Margins;
        ReadOnlySpan<float> gaps = [left - margins.Left, top - margins.Top, right - margins.Right, bottom - margins.Bottom];
        return Sizes == LetterSizes.Of(component) && new System.Numerics.Vector4(gaps).LengthSquared() < 1e-10f;
    }

    protected override void WriteTo(Label component)
    {
        Sizes.WriteTo(component);
        component.Margins = new Border(left, bottom, right, top);
    }
}
