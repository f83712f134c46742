using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Sets the size and the alignment of a label's text.</summary>
public sealed class PlatformDependentTextAdjuster : PlatformDependentAdjuster<PlatformDependentTextAdjustment>;

public sealed class PlatformDependentTextAdjustment : PlatformDependentAdjustment<Label>
{
    /// <summary>Leaves the alignment alone.</summary>
    public const Alignment TEXT_ANCHOR_UNDEFINED = (Alignment)(-1);

    public int fontSize { get; init; }

    /// <summary>In place of <see cref="fontSize"/>, the largest size between the other two at which the text fits.</summary>
    public bool bestFit { get; init; }

    public int minSize { get; init; }
    public int maxSize { get; init; }
    public Alignment alignment { get; init; } = TEXT_ANCHOR_UNDEFINED;

    private LetterSizes Sizes => LetterSizes.Of(fontSize, bestFit, minSize, maxSize);

    public override bool Approximately(Label component) =>
        Sizes == LetterSizes.Of(component) && (alignment == TEXT_ANCHOR_UNDEFINED || alignment == component.Alignment);

    protected override void WriteTo(Label component)
    {
        Sizes.WriteTo(component);
        if (alignment != TEXT_ANCHOR_UNDEFINED)
            component.Alignment = alignment;
    }
}
