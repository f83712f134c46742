using Tricks.Menus;

namespace Tests;

public sealed class NewsPageTests
{
    /// <param name="news">A capital is a large piece.</param>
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
    [TestCase("Abcdefgh", "AAbc AAbd eefg eefh")]
    public void News_fill_their_pages_in_order(string news, string pages)
    {
        var drawn = NewsPage.Split(news.ToCharArray(), char.IsUpper).SelectMany(Draw);
        Assert.That(string.Join(' ', drawn), Is.EqualTo(pages));
    }

    private static IEnumerable<string> Draw(char[] page)
    {
        var rows = Enumerable.Range(0, NewsPage.Rows).Select(static _ => Enumerable.Repeat('.', NewsPage.Columns).ToArray()).ToArray();
        foreach (var (letter, cell) in page.Zip(NewsPage.Arrange(page.Select(char.IsUpper))))
        {
            for (var row = cell.Row; row < cell.Row + cell.Height; row++)
                rows[row].AsSpan(cell.Column, cell.Width).Fill(letter);
        }
        return rows.Select(static row => new string(row));
    }
}
