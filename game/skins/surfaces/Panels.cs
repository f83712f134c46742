using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;

namespace Tricks.Skins;

/// <summary>Surfaces that are more than one coat, and how panels come and go.</summary>
internal static class Panels
{
    private const float TitleHeight = 56;

    private static readonly PanelLook AlertDisc = PanelLook.Plain(Palette.Danger, Paints.Round);
    private static readonly PanelLook Rule = PanelLook.Plain(Palette.Ink);
    private static readonly PanelLook TileRim = Paints.Lined(null, 18, Paints.Line(Palette.Ink, 3));

    /// <summary>An ivory panel whose content begins 100 below its top; with a cross at the upper right, if there is a button for it.</summary>
    public static SceneObject Titled(string title, Button? close = null)
    {
        var panel = new SceneObject(title)
        {
            Place.Centre(548, 680), new Panel(Surfaces.Panel),
            Texts.Line(title, Letters.PanelTitle).At(Place.AlongTop(TitleHeight, y: 28, left: 40, right: close is null ? 40 : 84)),
        };
        return close is null ? panel : panel.With(Buttons.Round("close", close).At(Place.TopRight(28, 32, 42, 42)));
    }

    /// <summary>The picture fills all above the words, and is cut to the corners.</summary>
    public static SceneObject NewsTile(SceneObject picture, string title, string text, string? flag = null, float wordsHeight = 104)
    {
        var (above, below) = (
            new SceneObject("Picture") { new Mask { Radius = new Corners(18, 18, 0, 0) }, picture },
            new SceneObject("Words")
            {
                new SceneObject("Rule") { Place.AlongTop(3, y: -1), Parts.Coat(Rule) },
                Texts.Line(title, Letters.Heading).At(Place.AlongTop(34, y: 14, left: 20, right: 20)),
                Texts.Paragraph(text, Letters.Text(16).In(Palette.QuietInk)).At(Place.Fill(20, 48, 20, 10)).Its(out Label words),
            });
        var tile = new SceneObject("News tile")
        {
            Place.Centre(280, 250), new Panel(Surfaces.NewsTile), RoomForWords.Between(above, below, wordsHeight),
            above, below, new SceneObject("Rim") { Parts.Coat(TileRim) },
        };
        words.Truncates = true;
        return flag is null ? tile : tile.With(new SceneObject("Flag")
        {
            Place.TopRight(18, -9, 84, 38), Parts.Picture("controls/flag"),
            Texts.Line(flag, Letters.Display(17).In(Palette.Porcelain), Alignment.Centre).At(Place.Fill(8, 2, 8, 10)),
        });
    }

    /// <summary>A band with bad news, and perhaps a button at its right end.</summary>
    public static SceneObject Alert(string title, string text, SceneObject? button = null)
    {
        var alert = new SceneObject("Alert")
        {
            new RectangleTransform(), new Panel(Surfaces.Alert),
            new HorizontalLayout { Padding = new Border(18, 12), Spacing = 16, Alignment = Alignment.Left },
            new SceneObject("Disc") { Parts.Coat(AlertDisc), LayoutElement.Fixed(48, 48), Marks.Icon("alert", 30, Palette.Porcelain) },
            new SceneObject("Words")
            {
                new VerticalLayout(), new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                Texts.Line(title, Letters.Display(22)).With(LayoutElement.Fixed(height: 30)),
                Texts.Paragraph(text, Letters.Text(16).In(Palette.QuietInk)).Its(out Label words),
            },
        }.Sized(800, 84);
        words.Truncates = true;
        return button is null ? alert : alert.With(button);
    }

    /// <summary>The panel in front of a night that covers its parent and keeps pointers away. Both come and go as one.</summary>
    public static SceneObject OverNight(SceneObject panel) => new SceneObject(panel.Name)
    {
        Place.Fill(),
        // It starts smaller along with the panel, and must cover the screen even then.
        new SceneObject("Night")
        {
            new RectangleTransform { AnchorMin = Vector2.One * -0.1f, AnchorMax = Vector2.One * 1.1f }, new Panel(Surfaces.NightBehindPanel),
        },
        panel,
    }.ThatComesAndGoes();

    /// <summary>Hidden until its animator's <see cref="Motions.Visible"/> is set, as the frame of a prompt does. It grows from its middle, so place it first.</summary>
    public static SceneObject ThatComesAndGoes(this SceneObject panel)
    {
        (panel.transform as RectangleTransform)?.WithPivot(0.5f, 0.5f);
        return panel.With(new CanvasGroup { Alpha = 0, BlocksRays = false }, new Animator { Controller = Motions.Panel });
    }

    /// <summary>In the middle of that side of a lesson's panel.</summary>
    public static SceneObject Tip(Side side)
    {
        var (anchor, degrees) = side switch
        {
            Side.Left => (new Vector2(0, 0.5f), 0),
            Side.Bottom => (new Vector2(0.5f, 0), 90),
            Side.Right => (new Vector2(1, 0.5f), 180),
            _ => (new Vector2(0.5f, 1), 270),
        };
        var place = new RectangleTransform { AnchorMin = anchor, AnchorMax = anchor, SizeDelta = new Vector2(38, 42) };

        // Its open end covers the panel's outline.
        place.Pivot = new Vector2(36 / 38f, 0.5f);
        place.LocalRotation = Quaternion.FromEuler(0, 0, degrees);
        return new SceneObject("Tip") { place, Parts.Picture("controls/tip-ivory") };
    }
}

internal enum Side
{
    Left,
    Top,
    Right,
    Bottom,
}
