/*
 * Checks kerning and the choice of font by comparing the widths of typeset words. The fonts are
 * added once, inside a host that is gone before the first test measures.
 */
using Stage;
using Stage.Drawing;
using Tricks.Look;

namespace Tests;

public class GameFontsTests
{
    private static readonly TextStyle Title = new(GameFonts.Display, 40);
    private static readonly TextStyle Bold = new(GameFonts.Text, 40) { Weight = FontWeight.Bold };

    [OneTimeSetUp]
    public void AddFonts()
    {
        using var host = new HeadlessHost();
        GameFonts.Add();
    }

    [Test]
    public void Display_letters_are_kerned() =>
        Assert.That(Width("To", Title), Is.LessThan(Width("T", Title) + Width("o", Title) - 1));

    [Test]
    public void A_name_with_a_letter_that_the_display_font_lacks_is_set_in_bold_text_as_a_whole()
    {
        // If only the Greek letters changed font, "Mira" would keep its display width and the sums
        // would differ, as the next assertion shows.
        Assert.That(Width("Mira Κόρη", Title), Is.EqualTo(Width("Mira Κόρη", Bold)));
        Assert.That(Width("Mira", Title), Is.Not.EqualTo(Width("Mira", Bold)));
    }

    private static float Width(string text, TextStyle style) => Typesetter.Shared.Layout(text, style).Size.X;
}
