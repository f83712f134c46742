/*
 * Builds and refills a plate with two cards side by side, a caption under each, a halo round one
 * of them, and a text below. Build makes the component first and hangs its images, panels and
 * labels into the scene tree, so Show only writes to those fields and needs no search. Meanwhile
 * owns two such plates, and at each hand-over activates and fills those that have something to
 * tell.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;

namespace Tricks.Matches;

/// <summary>A plate on the shutter, for the player who looked away: two cards that lay open on the table, and what became of them.</summary>
internal sealed class Recap : Component
{
    private const float Width = 304;
    /// <summary>
    /// Clears the heading, which ends at 14 + 34 = 48.
    /// </summary>
    private const float CardsTop = 62;
    private const float CardScale = 0.76f;

    /// <summary>
    /// Faces, halos and captions share one index: 0 is the left card, 1 the right.
    /// </summary>
    [Authored] private Image[] faces = [];
    [Authored] private Panel[] halos = [];
    [Authored] private Label[] captions = [];
    [Authored] private Label words = null!;

    /// <param name="heading">A key.</param>
    /// <param name="x">From the middle of the shutter.</param>
    public static SceneObject Build(string heading, float x)
    {
        var recap = new Recap
        {
            faces = [new() { BlocksRays = false }, new() { BlocksRays = false }],
            halos = [Parts.Coat(CardRenderer.HaloOf(Colour.White)), Parts.Coat(CardRenderer.HaloOf(Colour.White))],
            captions = [Caption(), Caption()],
            words = new Label("", Letters.Text(17).In(Palette.Porcelain), Alignment.Centre) { SmallestFontSize = 13, Truncates = true, BlocksRays = false },
        };
        var (width, height) = CardLook.Size * CardScale;
        // Starts inactive; Meanwhile switches it on.
        return new SceneObject("Recap", active: false)
        {
            Place.Top(x, 96, Width, 372), recap, Parts.Coat(Surfaces.Plate),
            Texts.Line(heading, Letters.Display(22).In(Palette.BrassLight), Alignment.Centre).Localized().At(Place.Top(0, 14, Width - 24, 34)),
            Card(0, -70), Card(1, 70),
            new SceneObject("Words") { Place.Bottom(0, 12, Width - 28, 106), recap.words },
        };

        // The middles lie 140 apart, at -70 and 70, so captions 134 wide keep a gap of 6.
        SceneObject Card(int place, float middle) => new("Card")
        {
            Place.Top(middle, CardsTop, width, height),
            new SceneObject("Face") { Place.Fill(), recap.faces[place] },
            new SceneObject("Halo") { Place.Fill(), recap.halos[place] },
            new SceneObject("Caption") { Place.Top(0, height + 10, 134, 26), recap.captions[place] },
        };
    }

    /// <param name="lit">The card that counts, 0 or 1, and the colour of its halo.</param>
    /// <param name="markup">What happened.</param>
    public void Show(Shown left, Shown right, (int Place, Colour Colour) lit, string markup)
    {
        // Both halos are set each time, so nothing stays lit from an earlier hand-over.
        foreach (var (place, (card, caption)) in new[] { left, right }.Index())
        {
            (faces[place].Sprite, captions[place].Text) = (CardPictures.Face(card.Suit, card.Rank, card.SpecialCardName), caption);
            (halos[place].enabled, halos[place].Colour) = (place == lit.Place, lit.Colour);
        }
        words.Text = markup;
    }

    private static Label Caption()
    {
        var caption = Texts.Fitted("", Letters.Display(17).In(Palette.Porcelain));
        // A caption may be a player's name, so it isn't read as markup, unlike the words below.
        caption.IsRaw = true;
        return caption;
    }

    /// <summary>
    /// The caption is finished text, not a key.
    /// </summary>
    internal readonly record struct Shown(CardData Card, string Caption);
}
