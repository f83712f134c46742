/*
 * Checks where the positioner puts a tooltip beside its source, which side it takes when the
 * preferred one is too narrow, and how it keeps the tooltip within the borders.
 */
using Stage;
using zyv.core;
using zyv.core.ui.tooltips;
using static zyv.core.ui.tooltips.DefaultTooltipPositioner;

namespace Tests.ui.tooltips;

/// <summary>The source is a unit square, the gap half a unit, and the borders lie at 5.12 and 3.2 to either side.</summary>
public sealed class DefaultTooltipPositionerTests : FlatSceneTest
{
    /// <summary>
    /// A tooltip 2 wide stands 0.5 + 0.5 + 1 = 2 from the source. At x = 3 its right edge would
    /// reach 6, beyond 5.12, so it flips to 3 - 2 = 1. At y = 3 it is lowered to 3.2 - 1 = 2.2. One
    /// 6 wide fits on neither side and is pushed in from the left border: -5.12 + 3 = -2.12.
    /// </summary>
    [TestCase(0, 0, 2, HorizontalBehaviour.PreferRight, VerticalBehaviour.Center, 2, 0)]
    [TestCase(0, 0, 2, HorizontalBehaviour.PreferLeft, VerticalBehaviour.AlignTopEdges, -2, -0.5f)]
    [TestCase(3, 0, 2, HorizontalBehaviour.PreferRight, VerticalBehaviour.AlignBottomEdges, 1, 0.5f)]
    [TestCase(-3, 3, 2, HorizontalBehaviour.PreferLeft, VerticalBehaviour.Center, -1, 2.2f)]
    [TestCase(0, 0, 6, HorizontalBehaviour.PreferRight, VerticalBehaviour.Center, -2.12f, 0)]
    public void A_tooltip_stands_where_there_is_room_wherever_its_own_origin_lies(
        float x, float y, float width, HorizontalBehaviour side, VerticalBehaviour edges, float expectedX, float expectedY)
    {
        var source = NewBox("Source", x, y).gameObject.Add(new StringTooltipSource());
        var borders = new SceneObject("Borders") { new Transform { LocalPosition = new Vector3(0, 0, 10) }, new MonoScreenBorders() };
        Camera.gameObject.Add(borders);
        Host.Screen.Dpi = 100;
        Host.RunFrames();
        var positioner = new DefaultTooltipPositioner(borders.Get<MonoScreenBorders>()!, borders.transform) { PaddingInches = 0.5f, Horizontal = side, Vertical = edges };

        // The second centre puts the tooltip's origin at its lower left corner. Adding the centre
        // to the returned position gives the middle of the tooltip, which must be the same for
        // both origins.
        foreach (var centre in new[] { Vector3.Zero, new Vector3(width / 2, 1, 0) })
            Assert.That(positioner.GetPosition(source, new Bounds(centre, new Vector3(width, 2, 0))) + centre, Close.To(new Vector3(expectedX, expectedY, 0)));
    }
}
