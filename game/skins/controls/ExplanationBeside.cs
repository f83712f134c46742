using Stage;
using Stage.UI;

namespace Tricks.Skins;

/// <summary>Stands where it hides neither its control nor that one's name: level with the control, or below the name.</summary>
internal sealed class ExplanationBeside : Explanation
{
    private const float Gap = 16;
    private const float GapToName = 6;

    protected override Vector2 Spot
    {
        get
        {
            var control = (RectangleTransform)transform;
            var (area, scale) = (control.ScreenArea, control.GetAbove<Canvas>()!.Scale);
            var opensLeft = area.Centre.X > Host.Current.ScreenSize.X / 2;
            if (Get<ButtonName>() is not { ScreenArea: var name })
                return new Vector2(opensLeft ? area.Left - Gap * scale : area.Right + Gap * scale, area.Bottom);
            return new Vector2(opensLeft ? name.Right : name.Left, name.Bottom - GapToName * scale);
        }
    }
}
