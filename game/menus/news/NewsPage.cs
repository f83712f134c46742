using static Tricks.Menus.NewsSize;

namespace Tricks.Menus;

/// <summary>
/// How up to five pieces of news share a page of four columns and two rows: a large one takes half of it. While there is room, the
/// others grow, the first one first, so that no hole is left.
/// </summary>
internal static class NewsPage
{
    public const int Columns = 4;
    public const int Rows = 2;

    private const int Cells = Columns * Rows;
    private const int Most = 5;

    /// <summary>The news for each page, as evenly as their sizes allow.</summary>
    public static IEnumerable<T[]> Split<T>(IReadOnlyList<T> news, Func<T, NewsSize> sizeOf)
    {
        var pages = (news.Count + Most - 1) / Most;
        var (page, room) = (new List<T>(), Cells);
        foreach (var piece in news)
        {
            var size = (int)sizeOf(piece);
            if (page.Count * pages >= news.Count || size > room)
            {
                yield return [.. page];
                (page, room) = ([], Cells);
            }
            page.Add(piece);
            room -= size;
        }
        if (page.Count > 0)
            yield return [.. page];
    }

    /// <summary>A place for each piece of news on a page.</summary>
    public static NewsPlace[] Arrange(IEnumerable<NewsSize> leastSizes)
    {
        var sizes = leastSizes.ToArray();
        Grow(sizes, Large);
        Grow(sizes, Tall);

        var places = new NewsPlace[sizes.Length];
        var (nextColumn, halfFull) = (0, -1);
        foreach (var (index, size) in sizes.Index())
        {
            if (size == Small && halfFull >= 0)
            {
                places[index] = new NewsPlace(halfFull, Row: 1, Width: 1, Height: 1);
                halfFull = -1;
                continue;
            }
            if (size == Small)
                halfFull = nextColumn;
            places[index] = new NewsPlace(nextColumn, Row: 0, Width: size == Large ? 2 : 1, Height: size == Small ? 1 : Rows);
            nextColumn += places[index].Width;
        }

        // One alone is in the middle.
        var margin = (Columns - nextColumn) / 2;
        return Array.ConvertAll(places, place => place with { Column = place.Column + margin });
    }

    private static void Grow(NewsSize[] sizes, NewsSize goal)
    {
        var room = Cells - sizes.Sum(static size => (int)size);
        for (var i = 0; i < sizes.Length; i++)
        {
            var growth = goal - sizes[i];
            if (growth <= 0 || growth > room)
                continue;
            sizes[i] = goal;
            room -= growth;
        }
    }
}

internal readonly record struct NewsPlace(int Column, int Row, int Width, int Height);
