/*
 * Checks how texts are coloured, marked with suits and kept free of markup that players type. Some
 * tests read the result of the markup parser or the label's layout directly, where plates are the
 * chips' backgrounds and icons their marks; the chip test compares pictures instead.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;

namespace Tests;

public class TextsTests : SkinTest
{
    [Test]
    public void A_players_style_stands_out_and_stays_as_light_or_dark_as_the_text_around_it(
        [Values("ai", "currentturnplayer", "disabledplayer")] string name, [Values] bool isOnLacquer)
    {
        // Light porcelain text stands for a dark ground; the plain body style stands for the usual
        // one.
        var around = isOnLacquer ? Letters.Body.In(Palette.Porcelain) : Letters.Body;

        var colour = Markup.Parse($"<style={name}>Mira</style>", around)[0].Style.Colour;

        Assert.That(colour, Is.Not.EqualTo(around.Colour));
        // The mean of the channels decides what is light: 0.9, 0.7 and 0.5 give 0.7, which is
        // above 0.5 and belongs on lacquer.
        Assert.That((colour.R + colour.G + colour.B) / 3 > 0.5f, Is.EqualTo(isOnLacquer));
    }

    [Test]
    public void A_suit_in_a_prompt_is_one_chip_with_its_mark_and_the_pill_grows_round_it(
        [Values(TricksSuits.Bells, TricksSuits.Keys, TricksSuits.Moons, TricksSuits.Hat)] TricksSuits suit)
    {
        Show(Bubbles.Prompt("Wait").Its(out Label words));

        words.Text = $"Follow with {Chips.InText(suit, "this suit")}";
        Settle();

        // Single throws on none or several, so this line is itself the check for one chip with one
        // mark.
        var (chip, mark) = (words.Layout.Plates.Single().Area, words.Layout.Icons.Single());
        Assert.That(mark.Sprite.Texture, Is.SameAs(Tricks.Look.Art.Icon($"{suit}").Texture));
        // If the mark stuck out, the union of both areas would be larger than the chip.
        Assert.That(chip.Union(mark.Area).Size, Is.EqualTo(chip.Size));
        // The layout counts from the label's origin, so the chip is moved by that before it is
        // compared with the label's rectangle.
        Assert.That(chip.MovedBy(words.Origin).Right, Is.LessThan(words.Rectangle.Area.Right));
    }

    [Test]
    public void A_chip_that_changes_its_suit_looks_like_one_made_for_it()
    {
        var made = Show(Chips.Of(TricksSuits.Moons, "Trump"));
        var expected = Look();
        made.DestroyNow();

        // Stands where the expected chip stood, and that one is gone, so the pictures differ only
        // if something of Bells is left.
        Chips.Of(TricksSuits.Bells, "Trump").At(30, 30).Copy(Screen.transform).Get<Chip>()!.Suit = TricksSuits.Moons;

        Assert.That(Look(), Is.EqualTo(expected));
    }

    [Test]
    public void What_players_write_is_never_read_as_markup()
    {
        const string trick = "<sprite name=\"Bells\">";
        Screen.With(Bubbles.Speech(trick, isOwn: false), Texts.Name(trick, Letters.Name), Texts.Line(trick, Letters.Name));

        // The labels come in the order in which they were added. Texts.Line does read markup, and
        // its one icon proves that the tag is valid, so the zeros before it mean that the tag was
        // left as text.
        Assert.That(Screen.GetAllBelow<Label>().Select(label => label.Layout.Icons.Count), Is.EqualTo(new[] { 0, 0, 1 }));
    }
}
