using marro;
using ravirorade.match.selection;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using Vesk.utils.localization;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The deck or the decree, while a power asks for a card. The word for what will become of it stands above the pile, where the
/// card that hangs over it doesn't hide it. Only then is it framed, or it would be taken for a button.
/// </summary>
internal sealed class PileTarget : DropTarget
{
    private const float Margin = 13;
    private const float Radius = 18;

    private static readonly PanelLook Waiting = CardPlace.Dashed(fill: 0, line: 1, Radius);
    private static readonly PanelLook Filled = CardPlace.Dashed(fill: 0.35f, line: 1, Radius);
    private static readonly PanelLook LitTag = Paints.Inked(Paints.BrassFill, Paints.Round);

    [Authored] private Panel outline = null!;
    [Authored] private Panel tag = null!;
    [Authored] private Image star = null!;
    [Authored] private Label word = null!;

    /// <param name="shift">Of the pile's cards from the middle of its piece.</param>
    public static SceneObject Build(string pile, Vector2 shift = default)
    {
        var target = new PileTarget
        {
            outline = Parts.Coat(Waiting),
            tag = Parts.Coat(LitTag),
            star = Parts.Icon("power", Palette.BrassLight),
            word = Texts.Fitted("", Letters.Display(19)),
        };
        var (width, height) = CardLook.Size * Deck.CardScale + Vector2.One * 2 * Margin;
        return target.Zone(300, 340, new PlaymatPileDataProvider { pileName = pile }).With(new SceneObject("Signs", active: false)
        {
            Place.Centre(width, height, shift.X, -shift.Y), new Canvas { OverridesSorting = true, SortingOrder = TableLayers.Hinted }, target.outline,
            new SceneObject("Tag")
            {
                Place.Top(0, -64, 0, 34), target.tag, new ContentFitter { Width = Fit.Preferred },
                new HorizontalLayout { Padding = new Border(10, 0, 16, 0), Spacing = 5, Alignment = Alignment.Left },
                new SceneObject("Star") { target.star, LayoutElement.Fixed(22, 22) },
                new SceneObject("Word") { target.word },
            },
        });
    }

    /// <summary>What becomes of the card that a power asks for. None for any other kind of choice.</summary>
    public static string? WordFor(string? kind) => kind switch
    {
        TricksPickerKinds.MayExchangeWithDecree => L.LT("table.drop.exchange"),
        TricksPickerKinds.ChooseGiftForOther => L.LT("table.drop.give"),
        TricksPickerKinds.ReturnCardToDeckBottom => L.LT("table.drop.putunder"),
        _ => null,
    };

    protected override void Show(PlaceState state, bool isCardInTheAir)
    {
        outline.gameObject.IsActive = state != PlaceState.Empty;
        var isLit = state == PlaceState.CardOverIt;
        (outline.Look, tag.enabled) = (isLit ? Filled : Waiting, isLit);
        star.Colour = word.Colour = isLit ? Palette.Ink : Palette.BrassLight;
        word.Text = WordFor(Finder.FindOrThrow<ZOVSelectionResponder>().CurrentChoice?.Kind) ?? word.Text;
    }
}
