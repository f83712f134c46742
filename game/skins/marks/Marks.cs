using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>Small things that tell something and can't be pressed.</summary>
internal static class Marks
{
    private static readonly PanelLook BadgeLook = Paints.Lined(Palette.Danger, Paints.Round, Paints.Line(Palette.Porcelain, 2));

    /// <summary>White drawings of the sheet take the colour; the others are to be left without one.</summary>
    public static SceneObject Icon(string name, float size = 24, Colour? colour = null) =>
        new SceneObject(name) { new RectangleTransform(), Parts.Icon(name, colour ?? Colour.White) }
            .Sized(size, size).With(LayoutElement.Fixed(size, size));

    public static SceneObject You(float size = 26) => Icon("you", size);

    public static SceneObject Opponent(float size = 26) => Icon("opponent", size);

    /// <summary>Turns for as long as it is active.</summary>
    public static SceneObject Spinner(float size = 60) => new SceneObject("Spinner")
    {
        new RectangleTransform(), LayoutElement.Fixed(size, size),
        new SceneObject("Teeth") { Parts.Picture("controls/spinner-teeth"), new Animator { Controller = Motions.Spinner } },
        new SceneObject("Hub") { Parts.Picture("controls/spinner-hub") },
    }.Sized(size, size);

    public static SceneObject Progress(ProgressBar? bar = null) =>
        new SceneObject("Progress") { new RectangleTransform(), bar ?? new ProgressBar() }.Sized(280, 16);

    /// <summary>A dot on the rim of its parent, a round button: something is new.</summary>
    public static SceneObject Dot() => new("Dot") { Place.TopRight(0, 0, 14, 14), Parts.Coat(BadgeLook) };

    /// <summary>A number on the rim of its parent, a round button; see <see cref="Skins.Badge.Count"/>.</summary>
    public static SceneObject Badge(int count = 0)
    {
        var label = new Label("", Letters.Display(14).In(Palette.Porcelain), Alignment.Centre)
        {
            Wraps = false,
            Margins = new Border(6, 0),
            BlocksRays = false,
        };
        var piece = new SceneObject("Badge")
        {
            Place.TopRight(-5, -5, 22, 22).WithPivot(0.5f, 0.5f), Parts.Coat(BadgeLook), label,
            new LayoutElement { MinWidth = 22 }, new ContentFitter { Width = Fit.Preferred },
        };
        piece.Add<Badge>().Count = count;
        return piece;
    }
}

/// <summary>How many things wait behind a button.</summary>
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
}
