/*
 * Carries the layout wishes of one object for each platform: a flag to ignore the layout and six
 * sizes. The inherited ApplyAdjustment looks up the LayoutElement and has WriteTo replace all
 * seven values, so nothing authored on the element survives from them.
 */
using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Sets the size that an object asks of its layout group.</summary>
public sealed class PlatformDependentLayoutElementAdjuster : PlatformDependentAdjuster<PlatformDependentLayoutElementAdjustment>;

public sealed class PlatformDependentLayoutElementAdjustment : PlatformDependentAdjustment<LayoutElement>
{
    public bool ignoreLayout { get; init; }
    /// <summary>
    /// A size that is left out is still written: an entry with only minWidth = 200 sets the other
    /// five to SizeWish.Unset.
    /// </summary>
    public float minWidth { get; init; } = SizeWish.Unset;
    public float minHeight { get; init; } = SizeWish.Unset;
    public float preferredWidth { get; init; } = SizeWish.Unset;
    public float preferredHeight { get; init; } = SizeWish.Unset;
    public float flexibleWidth { get; init; } = SizeWish.Unset;
    public float flexibleHeight { get; init; } = SizeWish.Unset;

    /// <summary>
    /// Sizes left out are not skipped here either, but compared as SizeWish.Unset.
    /// </summary>
    public override bool Approximately(LayoutElement component) =>
        ignoreLayout == component.IgnoresLayout
        && Scalar.Approximately(minWidth, component.MinWidth) && Scalar.Approximately(minHeight, component.MinHeight)
        && Scalar.Approximately(preferredWidth, component.PreferredWidth) && Scalar.Approximately(preferredHeight, component.PreferredHeight)
        && Scalar.Approximately(flexibleWidth, component.FlexibleWidth) && Scalar.Approximately(flexibleHeight, component.FlexibleHeight);

    protected override void WriteTo(LayoutElement component)
    {
        component.IgnoresLayout = ignoreLayout;
        (component.MinWidth, component.MinHeight) = (minWidth, minHeight);
        (component.PreferredWidth, component.PreferredHeight) = (preferredWidth, preferredHeight);
        (component.FlexibleWidth, component.FlexibleHeight) = (flexibleWidth, flexibleHeight);
    }
}
