using marro;
using Stage;
using Stage.UI;

namespace ravirorade.match.obel;

/// <summary>Within the badge of a <see cref="StackedViewsLayout"/>: writes the number.</summary>
public sealed class StackCountRenderer : VersionedDataComponentObserver<StackCountData>
{
    /// <summary>The number takes the place of "{0}".</summary>
    [Authored]
    public string format = "{0}";

    [Authored]
    public Label text = null!;

    protected override void versionChanged() => text.Text = string.Format(format, Model!.Count);
}
