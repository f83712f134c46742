/*
 * Checks how news are split into pages and laid out, by drawing each page as rows of letters.
 * Split deals the pieces out to pages, Arrange gives each piece its place, and Draw fills those
 * cells with the piece's letter.
 */
using Tricks.Menus;

namespace Tests;

public sealed class NewsPageTests
{
    /// <param name="news">A capital is a large piece, a digit a tall one.</param>
    /// <param name="pages">Their two rows, as the letters lie.</param>
    [TestCase("", "")]
    [TestCase("a", ".aa. .aa.")]
    [TestCase("ab", "aabb aabb")]
    [TestCase("abc", "aabc aabc")]
    [TestCase("aBc", "aBBc aBBc")]
    [TestCase("abcd", "aabc aabd")]
    [TestCase("aBcd", "aBBc aBBd")]
    [TestCase("Abcde", "AAbd AAce")]
    [TestCase("aBcde", "aBBd cBBe")]
    [TestCase("ABC", "AABB AABB .CC. .CC.")]
    [TestCase("abcdef", "aabc aabc ddef ddef")]
    [TestCase("12a", "112a 112a")]
    [TestCase("Abcdefgh", "AAbc AAbd eefg eefh")]
    public void News_fill_their_pages_in_order(string news, string pages)
    {
        // Each page adds its rows to one line: "ABC" needs two pages and gives "AABB AABB" and
        // then ".CC. .CC.".
        var drawn = NewsPage.Split(news.ToCharArray(), SizeOf).SelectMany(Draw);
        Assert.That(string.Join(' ', drawn), Is.EqualTo(pages));
    }

    private static NewsSize SizeOf(char piece) => char.IsUpper(piece) ? NewsSize.Large : char.IsDigit(piece) ? NewsSize.Tall : NewsSize.Small;

    private static IEnumerable<string> Draw(char[] page)
    {
        var rows = Enumerable.Range(0, NewsPage.Rows).Select(static _ => Enumerable.Repeat('.', NewsPage.Columns).ToArray()).ToArray();
        // Pieces and places are paired by position, so Arrange must keep the page's order. Cells
        // that no piece covers stay dots.
        foreach (var (letter, place) in page.Zip(NewsPage.Arrange(page, SizeOf)))
        {
            for (var row = place.Row; row < place.Row + place.Height; row++)
                rows[row].AsSpan(place.Column, place.Width).Fill(letter);
        }
        return rows.Select(static row => new string(row));
    }
}
