/*
 * Carries the full placement of a rectangle for each platform, apart from its rotation. The base
 * classes choose the entry and find the RectangleTransform, then WriteTo replaces all six values.
 */
using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>Hangs a rectangle in its parent.</summary>
public sealed class PlatformDependentRectTransformAdjuster : PlatformDependentAdjuster<PlatformDependentRectTransformAdjustment>;

public sealed class PlatformDependentRectTransformAdjustment : PlatformDependentAdjustment<RectangleTransform>
{
    /// <summary>
    /// This, the size, the anchors and the pivot start at zero and are written even so; an entry
    /// has to give each one that should differ.
    /// </summary>
    public Vector2 position { get; init; }
    public Vector2 sizeDelta { get; init; }
    public Vector2 anchorMin { get; init; }
    public Vector2 anchorMax { get; init; }
    public Vector2 pivot { get; init; }
    /// <summary>
    /// Starts at one because a scale left at zero would shrink the rectangle to nothing.
    /// </summary>
    public Vector3 localScale { get; init; } = Vector3.One;

    public override bool Approximately(RectangleTransform component) =>
        position.Approximately(component.AnchoredPosition) && sizeDelta.Approximately(component.SizeDelta)
        && anchorMin.Approximately(component.AnchorMin) && anchorMax.Approximately(component.AnchorMax)
        && pivot.Approximately(component.Pivot) && localScale.Approximately(component.LocalScale);

    protected override void WriteTo(RectangleTransform component)
    {
        component.AnchorMin = anchorMin;
        component.AnchorMax = anchorMax;
        component.SizeDelta = sizeDelta;
        component.AnchoredPosition = position;
        component.Pivot = pivot;
        component.LocalScale = localScale;
    }
}
