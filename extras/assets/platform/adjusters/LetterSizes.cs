using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>A label has no switch for fitting its text: it begins at its font size and shrinks as far as it is allowed to.</summary>
internal readonly record struct LetterSizes(float Largest, float Smallest)
{
    public static LetterSizes Of(float fixedSize, bool fits, float min, float max) => fits ? new(max, min) : new(fixedSize, 0);

    public static LetterSizes Of(Label label) => new(label.FontSize, label.SmallestFontSize);

    public void WriteTo(Label label) => (label.FontSize, label.SmallestFontSize) = (Largest, Smallest);
}
