using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;

namespace Tricks.Table;

/// <summary>The place of the card that names the trump suit: its name above it, and a halo and a chip in that suit's colour.</summary>
internal sealed class Decree : Component
{
    [Authored] private Panel halo = null!;
    [Authored] private Chip chip = null!;
    [Authored] private Label heading = null!;

    /// <summary>A card below it has the right size and lies in the right spot.</summary>
    [Authored]
    public Transform Anchor { get; private init; } = null!;

    public Label Heading => heading;

    public static SceneObject Build()
    {
        var decree = new Decree { Anchor = new Transform { LocalScale = Vector3.One * Deck.CardScale }, halo = new Panel { BlocksRays = false, enabled = false } };
        var (width, height) = CardLook.Size * Deck.CardScale;
        var chip = Chips.Of(TricksSuits.Invalid, "").At(Place.Top(0, height + 16, 0, 30)).Its(out decree.chip);
        chip.IsActive = false;
        return new SceneObject("Decree")
        {
            Place.Centre(width, height), decree, chip,
            new SceneObject("Name") { Place.Top(0, -42, width, 26), Texts.Fitted("table.decree", Letters.Display(17).In(Palette.QuietOnLacquer)) }.Localized().Its(out decree.heading),
            new SceneObject("Anchor") { decree.Anchor },
            // Over the card's shadow.
            new SceneObject("Halo") { new Canvas { OverridesSorting = true, SortingOrder = TableLayers.OnCards }, decree.halo },
        };
    }

    /// <param name="suit"><see cref="TricksSuits.Invalid"/> while there is no decree.</param>
    /// <param name="words">On the chip: "Trump".</param>
    public void Show(TricksSuits suit, string words)
    {
        halo.enabled = chip.gameObject.IsActive = suit != TricksSuits.Invalid;
        halo.Look = CardRenderer.HaloOf(Palette.LightOf(suit));
        (chip.Suit, chip.Words.Text) = (suit, words);
    }
}
