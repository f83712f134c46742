using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>A card large enough to be enjoyed, with its power on a plate that is as high as the text needs. Lies on a canvas.</summary>
internal sealed class LargeCard : Element
{
    /// <summary>For how long the pointer rests on a card before this is shown.</summary>
    public const float SecondsBeforeShown = 0.3f;

    private const float PlateWidth = 412;
    private const float WindowMargin = 16;

    [Authored] private Image face = null!;
    [Authored] private SceneObject plate = null!;
    [Authored] private Label title = null!;
    [Authored] private Label text = null!;

    /// <summary>Hidden until it is shown; hangs from the top of its parent.</summary>
    public static SceneObject Build()
    {
        var card = new LargeCard
        {
            face = new Image { BlocksRays = false },
            title = Texts.Fitted("", Letters.Display(23).In(Palette.Porcelain), Alignment.Left),
            text = new Label("", Letters.Text(15.5f).In(Palette.Hex(0xdbe6e2))) { LineSpacing = 1.15f, BlocksRays = false },
        };
        card.plate = new SceneObject("Plate")
        {
            Place.Top(0, 398, PlateWidth, 0), Parts.Coat(Surfaces.TextPlate), new ContentFitter { Height = Fit.Preferred },
            new VerticalLayout { Padding = new Border(20, 14), Spacing = 4 },
            new SceneObject("Title")
            {
                LayoutElement.Fixed(height: 30),
                new SceneObject("Star") { Place.Left(-2, 0, 22, 22), Parts.Icon("power", Palette.Brass) },
                new SceneObject("Name") { Place.Fill(26, 0, 0, 0), card.title },
            },
            new SceneObject("Text") { card.text },
        };
        var shadow = new PanelLook { Radius = 21, Shadows = [Paints.SoftShadow] };
        return new SceneObject("Large card", active: false) { Place.Top(0, 18, 297, 416), card, Parts.Coat(shadow), card.face, card.plate };
    }

    /// <param name="power">Its name; a card without one gets no plate.</param>
    /// <param name="description">Markup.</param>
    public void Show(Sprite picture, string? power = null, string? description = null)
    {
        (face.Sprite, title.Text, text.Text) = (picture, power, description);
        plate.IsActive = !string.IsNullOrEmpty(power);
        gameObject.IsActive = true;
    }

    public void Hide() => gameObject.IsActive = false;

    /// <summary>Moves sideways to a point of the screen, as far as it stays inside its parent with its plate.</summary>
    public void MoveOver(Vector2 screenPoint)
    {
        var parent = (RectangleTransform)transform.Parent!;
        if (!parent.TryScreenToLocal(screenPoint, out var point))
            return;
        var room = Math.Max(0, (parent.Width - PlateWidth) / 2 - WindowMargin);
        Rectangle.AnchoredPosition = Rectangle.AnchoredPosition with { X = Math.Clamp(point.X - parent.Area.Centre.X, -room, room) };
    }
}
