using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// A card large enough to be enjoyed, with its power on a plate that is as high as the text needs. It lies on a canvas, and no
/// pointer finds it.
/// </summary>
internal sealed class LargeCard : Element
{
    private const float PlateWidth = 230;

    /// <summary>Below the card's top. It hides the card's lower rim.</summary>
    private const float PlateTop = 309;

    /// <summary>Below the card's top. Any lower, it would touch a card that rises from the hand.</summary>
    private const float LowestPlateBottom = 459;

    [Authored] private SceneObject decreeNote = null!;
    [Authored] private SceneObject heading = null!;

    public static Vector2 Size => new(226, 316);

    [Authored]
    public Image Face { get; private init; } = null!;

    /// <summary>Active while there is something to read on it.</summary>
    [Authored]
    public SceneObject Plate { get; private set; } = null!;

    /// <summary>The name of its power.</summary>
    [Authored]
    public Label Title { get; private init; } = null!;

    /// <summary>Markup.</summary>
    [Authored]
    public Label Text { get; private init; } = null!;

    /// <summary>A card that has no power and isn't the decree gets no plate.</summary>
    public bool HasPower { set => ShowOnPlate(heading, value); }

    public bool IsDecree { set => ShowOnPlate(decreeNote, value); }

    /// <summary>It hangs from its parent's top, as from <see cref="TableLook.TopOfLargeCard"/>.</summary>
    public static SceneObject Build()
    {
        var card = new LargeCard
        {
            Face = new Image { BlocksRays = false },
            Title = Texts.Fitted("", Letters.Display(23).In(Palette.Porcelain), Alignment.Left),
            Text = new Label("", Letters.Text(15.5f).In(Palette.Hex(0xdbe6e2))) { LineSpacing = 1.05f, BlocksRays = false },
        };
        card.decreeNote = new SceneObject("Decree", active: false)
        {
            LayoutElement.Fixed(height: 24), Texts.Fitted("table.decree.explained", Letters.Text(15, FontWeight.SemiBold).In(Palette.BrassLight), Alignment.Left),
        }.Localized();
        card.heading = new SceneObject("Title")
        {
            LayoutElement.Fixed(height: 30),
            new SceneObject("Star") { Place.Left(-2, 0, 22, 22), Parts.Icon("power", Palette.Brass) },
            new SceneObject("Name") { Place.Fill(26, 0, 0, 0), card.Title },
        };
        card.Plate = new SceneObject("Plate")
        {
            Place.Top(0, PlateTop, PlateWidth, 0), Parts.Coat(Surfaces.TextPlate), new ContentFitter { Height = Fit.Preferred }, new ClearOfHand(),
            new VerticalLayout { Padding = new Border(15, 10, 10, 13), Spacing = 3 },
            card.decreeNote, card.heading, new SceneObject("Text") { card.Text },
        };
        var shadow = new PanelLook { Radius = 17, Shadows = [Paints.SoftShadow] };
        return new SceneObject("Large card") { Place.Top(0, 0, Size.X, Size.Y), card, Parts.Coat(shadow), card.Face, card.Plate };
    }

    private void ShowOnPlate(SceneObject part, bool isShown)
    {
        part.IsActive = isShown;
        Plate.IsActive = heading.IsActive || decreeNote.IsActive;
    }

    /// <summary>A long text, or the larger letters of a small window, push the plate up over the card.</summary>
    private sealed class ClearOfHand : Element, IOnResized
    {
        public void OnResized() => Rectangle.AnchoredPosition = new Vector2(0, -Math.Min(PlateTop, LowestPlateBottom - Rectangle.Height));
    }
}
