using Stage;
using Stage.UI;
using Tricks.Look;
using tricks.vesk.enums;
using static Tricks.Look.Palette;

namespace Tricks.Skins;

/// <summary>A suit is never named by coloured letters alone, but on a pill in its colour, behind its mark.</summary>
internal static class Chips
{
    // Words share a plate only where it is the very same one.
    private static readonly Dictionary<TricksSuits, PanelLook> Grounds = [];

    public static SceneObject Of(TricksSuits suit, string words)
    {
        var chip = new Chip
        {
            Ground = Parts.Coat(GroundOf(suit)),
            Mark = new Image { BlocksRays = false },
            Words = Texts.Fitted(words, Letters.Display(19)),
            Suit = suit,
        };
        return new SceneObject("Chip")
        {
            Place.Centre(0, 30), chip, chip.Ground, new ContentFitter { Width = Fit.Preferred }, LayoutElement.Fixed(height: 30),
            new HorizontalLayout { Padding = new Border(3, 0, 14, 0), Spacing = 5, Alignment = Alignment.Left },
            new SceneObject("Mark") { chip.Mark, LayoutElement.Fixed(24, 24) },
            new SceneObject("Words") { chip.Words },
        };
    }

    /// <summary>The markup of a chip within a sentence.</summary>
    public static string InText(TricksSuits suit, string words) => $"<style={suit}><sprite name=\"{suit}\"> {words}</style>";

    /// <summary>In running text its letters are smaller, so that the chips of two lines don't touch.</summary>
    public static TextStyle StyleOf(TricksSuits suit, TextStyle around) => around with
    {
        Plate = GroundOf(suit),
        Size = around.Font == GameFonts.Display ? around.Size : around.Size * 0.82f,
        PlateHeight = 1.5f,
        PlateMargin = 0.55f,
        Weight = FontWeight.Bold,
        Colour = WordsOn(suit),
    };

    public static PanelLook GroundOf(TricksSuits suit) =>
        Grounds.GetValueOrDefault(suit) ?? (Grounds[suit] = Paints.Inked(ColourOf(suit), Paints.Round, 2.2f));

    public static Colour WordsOn(TricksSuits suit) => suit is TricksSuits.Moons or TricksSuits.Hat ? Porcelain : Ink;

    private static Colour ColourOf(TricksSuits suit) => suit switch
    {
        TricksSuits.Bells => Hex(0xf28a11),
        TricksSuits.Keys => Hex(0x7c97c4),
        TricksSuits.Moons => Hex(0x663c81),
        TricksSuits.Hat => Hex(0x2c4f16),
        _ => PorcelainEdge,
    };
}

/// <summary>For a chip whose suit changes, as that of the decree does.</summary>
internal sealed class Chip : Component
{
    [Authored] private TricksSuits suit;

    [Authored]
    public Panel Ground { get; init; } = null!;

    [Authored]
    public Image Mark { get; init; } = null!;

    [Authored]
    public Label Words { get; init; } = null!;

    public TricksSuits Suit
    {
        get => suit;
        set
        {
            suit = value;
            Ground.Look = Chips.GroundOf(value);
            Mark.Sprite = value == TricksSuits.Invalid ? null : Art.Icon($"{value}");
            Words.Colour = Chips.WordsOn(value);
        }
    }
}
