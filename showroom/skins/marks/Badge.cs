using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>A number on the rim of its parent, a round button: how many things wait behind it.</summary>
internal sealed class Badge : Component
{
    private const int Most = 99;

    /// <summary>At 0 the badge's object is inactive.</summary>
    [Authored]
    public int Count
    {
        get;
        set
        {
            field = value;
            Get<Label>()!.Text = value > Most ? $"{Most}+" : $"{value}";
            gameObject.IsActive = value > 0;
        }
    }

    public static SceneObject Of(int count)
    {
        var label = new Label("", Letters.Display(14).In(Palette.Porcelain), Alignment.Centre)
        {
            Wraps = false,
            Margins = new Border(6, 0),
            BlocksRays = false,
        };
        var piece = new SceneObject("Badge")
        {
            Place.TopRight(-5, -5, 22, 22).WithPivot(0.5f, 0.5f), Parts.Coat(Marks.DotLook), label,
            new LayoutElement { MinWidth = 22 }, new ContentFitter { Width = Fit.Preferred },
        };
        piece.Add<Badge>().Count = count;
        return piece;
    }
}
