using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>Words on their own. Pointers go through them; a layout group gives them the room that they need.</summary>
internal static class Texts
{
    private const float SmallestLetters = 13;

    private static readonly PanelLook HeadingDisc = Paints.Inked(Palette.Lacquer, Paints.Round);
    private static readonly PanelLook HeadingLine = PanelLook.Plain(Palette.BrassDark.At(0.6f), Paints.Round);

    /// <summary>A label of one line that shrinks to fit, and ends in "…" if that is not enough.</summary>
    public static Label Fitted(string text, TextStyle style, Alignment alignment = Alignment.Centre) =>
        new(text, style, alignment) { Wraps = false, SmallestFontSize = SmallestLetters, Truncates = true, BlocksRays = false };

    public static SceneObject Line(string text, TextStyle style, Alignment alignment = Alignment.Left) =>
        new("Line") { Place.Centre(300, MathF.Ceiling(style.Size * 0.75f) * 2), Fitted(text, style, alignment) };

    /// <summary>For whatever a player has written: never read as markup.</summary>
    public static SceneObject Name(string text, TextStyle style, Alignment alignment = Alignment.Left)
    {
        var line = Line(text, style, alignment).Its(out Label label);
        label.IsRaw = true;
        return line.Named("Name");
    }

    /// <summary>Gives a <see cref="Fitted"/> label a second line, if one line of that width would shrink its words by more than a third.</summary>
    public static void WrapIfLong(this Label label, float width)
    {
        if (label.PreferredWidth > 1.5f * width)
            (label.Wraps, label.FontSize, label.LineSpacing) = (true, label.FontSize * 2 / 3, 0.9f);
    }

    public static SceneObject Paragraph(string text, TextStyle? style = null, Alignment alignment = Alignment.TopLeft) =>
        new("Paragraph") { new Label(text, style ?? Letters.Body, alignment) { BlocksRays = false } };

    /// <summary>Opens a section of a panel: an icon in a disc, the words, and a line to the end.</summary>
    /// <param name="disc">Lacquer, if none is given.</param>
    public static SceneObject Heading(string text, string icon, PanelLook? disc = null) => new SceneObject("Heading")
    {
        new RectangleTransform(), new HorizontalLayout { Spacing = 10, Alignment = Alignment.Left },
        new SceneObject("Disc")
        {
            Parts.Coat(disc ?? HeadingDisc), LayoutElement.Fixed(30, 30), Marks.Icon(icon, 20, disc is null ? Palette.BrassLight : Palette.Porcelain),
        },
        new SceneObject("Words") { Fitted(text, Letters.Heading, Alignment.Left) },
        new SceneObject("Line") { Parts.Coat(HeadingLine), new LayoutElement { FlexibleWidth = 1, PreferredHeight = 2 } },
    }.Sized(300, 36);

    /// <summary>As wide as its words. It hangs on the middle of its parent's upper edge.</summary>
    public static SceneObject Ribbon(string text) => new("Ribbon")
    {
        Place.Top(0, -38, 200, 76).WithPivot(0.5f, 0.5f), new ContentFitter { Width = Fit.Preferred },
        new Image(new Sprite(Art.Of("controls/ribbon").Texture) { Border = new Border(46, 0) }) { BlocksRays = false },
        new Label(text, Letters.Display(44).In(Palette.BrassLight), Alignment.Centre)
        {
            Wraps = false,
            Margins = new Border(84, 0),
            BlocksRays = false,
        },
    };

    public static SceneObject SmallRibbon(string text)
    {
        var ribbon = Ribbon(text);
        ribbon.transform.LocalScale = Vector3.One * 0.6f;
        return ribbon;
    }
}
