/*
 * Carries cell size, spacing and padding for a grid on each platform; the inherited
 * ApplyAdjustment finds the GridLayout and passes it to WriteTo, which overwrites all three.
 */
using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Sets the cells and gaps of a grid.</summary>
public sealed class PlatformDependentGridLayoutAdjuster : PlatformDependentAdjuster<PlatformDependentGridLayoutAdjustment>;

public sealed class PlatformDependentGridLayoutAdjustment : PlatformDependentAdjustment<GridLayout>
{
    public Vector2 cellSize { get; init; } = new(100, 100);
    public Vector2 spacing { get; init; }
    public Border padding { get; init; }

    /// <summary>
    /// Cell size and spacing are compared approximately, but the padding must be exactly equal.
    /// </summary>
    public override bool Approximately(GridLayout component) =>
        cellSize.Approximately(component.CellSize) && spacing.Approximately(component.Spacing) && padding == component.Padding;

    protected override void WriteTo(GridLayout component) => (component.CellSize, component.Padding, component.Spacing) = (cellSize, padding, spacing);
}
