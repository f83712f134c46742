/*
 * Carries padding and spacing for a LineLayout on each platform; the base classes pick the entry
 * and write it when the object is created.
 */
using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Sets the gaps of a row or a column.</summary>
public sealed class PlatformDependentLayoutAdjuster : PlatformDependentAdjuster<PlatformDependentLayoutAdjustment>;

public sealed class PlatformDependentLayoutAdjustment : PlatformDependentAdjustment<LineLayout>
{
    public Border padding { get; init; }
    public float spacing { get; init; }

    /// <summary>
    /// Only the spacing is compared approximately; the padding must be equal.
    /// </summary>
    public override bool Approximately(LineLayout component) => padding == component.Padding && Scalar.Approximately(spacing, component.Spacing);

    protected override void WriteTo(LineLayout component) => (component.Padding, component.Spacing) = (padding, spacing);
}
