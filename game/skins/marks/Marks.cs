using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>Small things that tell something and can't be pressed.</summary>
internal static class Marks
{
    public static PanelLook DotLook { get; } = Paints.Lined(Palette.Danger, Paints.Round, Paints.Line(Palette.Porcelain, 2));

    /// <summary>White drawings of the sheet take the colour; the others are to be left without one.</summary>
    public static SceneObject Icon(string name, float size = 24, Colour? colour = null) =>
        new SceneObject(name) { new RectangleTransform(), Parts.Icon(name, colour ?? Colour.White) }
            .Sized(size, size).With(LayoutElement.Fixed(size, size));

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
    public static SceneObject Dot() => new("Dot") { Place.TopRight(0, 0, 14, 14), Parts.Coat(DotLook) };
}
