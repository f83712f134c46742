using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tricks.Menus;

/// <summary>A card in a picture of the rules.</summary>
internal readonly record struct Face(int Rank, TricksSuits Suit)
{
    public bool IsLit { get; private init; }
    public bool IsDimmed { get; private init; }

    /// <summary>The trump that a lone Witch of another suit counts as. As at the table, she wears it only if she takes the trick.</summary>
    public TricksSuits? Guise { get; init; }

    /// <summary>It takes the trick, or may be played.</summary>
    public Face Lit => this with { IsLit = true };

    /// <summary>It may not be played.</summary>
    public Face Dimmed => this with { IsDimmed = true };

    public static Face Bells(int rank) => new(rank, TricksSuits.Bells);

    public static Face Keys(int rank) => new(rank, TricksSuits.Keys);

    public static Face Moons(int rank) => new(rank, TricksSuits.Moons);

    public override string ToString() => $"{Rank} of {Suit}";
}

/// <summary>The pictures of the rules: cards on a piece of the table, with the lights and veils that they have in a game.</summary>
internal static class Examples
{
    // Widths of a card.
    public const float Small = 72;
    public const float Medium = 94;
    public const float Large = 104;

    private const float HeightPerWidth = 1.4f;

    private static readonly PanelLook Ground = Paints.Inked(Fill.Vertical(Palette.TableCentre, Palette.Table), 16);
    private static readonly PanelLook Divider = PanelLook.Plain(Palette.Brass.At(0.55f));
    private static readonly PanelLook Halo = Paints.Lined(null, 7, Paints.Halo(Palette.BrassLight, width: 1.25f));

    private static TextStyle Caption => Letters.Text(16, FontWeight.Medium).In(Palette.Hex(0xc9dcd8));

    /// <param name="led">It or <paramref name="followed"/> is lit.</param>
    public static SceneObject Trick(Face decree, Face led, Face followed, string why, float width = Large) => Plate(why,
        Decree(decree, width), new SceneObject("Divider") { Parts.Coat(Divider), LayoutElement.Fixed(1.4f, width * HeightPerWidth) },
        Captioned("table.led", Card(led, width)), Captioned("rules.caption.followed", Card(followed, width))).Named("Trick");

    /// <summary>Which cards of a hand may follow.</summary>
    public static SceneObject Following(Face led, Face[] hand, string why, float width = Small) => Plate(why,
        Captioned("table.led", Card(led, width)), Arrow(width), Captioned("rules.caption.hand", Cards(hand, width, gap: 16))).Named("Following");

    /// <param name="why">What stands below the things; none leaves them to speak for themselves.</param>
    public static SceneObject Plate(string? why, params SceneObject[] things)
    {
        var plate = new SceneObject("Example")
        {
            Parts.Coat(Ground), new VerticalLayout { Padding = new Border(14, 16, 14, 10), Spacing = 2 },
            new SceneObject("Things") { new HorizontalLayout { Spacing = 19, Alignment = Alignment.Top }, things },
        };
        return why is null ? plate : plate.With(Texts.Paragraph(why, Letters.Body.In(Palette.Porcelain), Alignment.Top).Localized());
    }

    public static SceneObject Captioned(string key, SceneObject thing) => Above(thing, Texts.Line(key, Caption, Alignment.Centre).Localized());

    public static SceneObject Decree(Face card, float width) => Above(Card(card, width), Chips.Of(card.Suit, "table.trump").Localized());

    /// <summary>A card over a link to its page.</summary>
    public static SceneObject Linked(string key, SceneObject card) => Above(card, PageParts.Text(key, Letters.Display(19).In(Palette.Porcelain)));

    /// <param name="gap">Below 0 they overlap.</param>
    public static SceneObject Cards(IEnumerable<Face> cards, float width, float gap) =>
        new("Cards") { new HorizontalLayout { Spacing = gap }, cards.Select(card => Card(card, width)).ToArray() };

    public static SceneObject Card(Face card, float width)
    {
        var face = card.Guise is { } trump ? CardPictures.LoneWitch(card.Suit, trump) : CardPictures.Face(card.Suit, card.Rank);
        var picture = new Image(face) { BlocksRays = false, Colour = card.IsDimmed ? Palette.Hex(0x7c888c) : Colour.White };
        var piece = Sized($"{card}", width);
        if (card.IsLit)
            piece.Add(new SceneObject("Halo") { Place.Fill(1), Parts.Coat(Halo) });
        return piece.With(new SceneObject("Face") { Place.Fill(), picture });
    }

    public static SceneObject Back(float width) => Sized("Back", width).With(new Image(CardPictures.Back) { BlocksRays = false });

    /// <summary>As high as the cards that it stands between.</summary>
    public static SceneObject Arrow(float cardWidth) =>
        new("Arrow") { LayoutElement.Fixed(28, cardWidth * HeightPerWidth), Marks.Icon("next", 28, Palette.Brass) };

    private static SceneObject Sized(string name, float width) => new(name) { new RectangleTransform(), LayoutElement.Fixed(width, width * HeightPerWidth) };

    private static SceneObject Above(SceneObject thing, SceneObject caption) => new(thing.Name)
    {
        new VerticalLayout { Spacing = 7, ExpandsWidth = false, Alignment = Alignment.Top }, thing, caption,
    };
}
