using static Tricks.Menus.NewsSize;

namespace Tricks.Menus;

/// <summary>
/// How up to five pieces of news share a page of four columns and two rows: a large one takes half of it. While there is room, the
/// others grow, the first one first, so that no hole is left.
/// </summary>
/// <remarks>Loops and classes, where queries and small structures would be shorter: the runtime would compile those in the frame that opens the news.</remarks>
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
    public static NewsPlace[] Arrange<T>(T[] page, Func<T, NewsSize> leastSizeOf)
    {
        var sizes = new NewsSize[page.Length];
        for (var i = 0; i < page.Length; i++)
            sizes[i] = leastSizeOf(page[i]);
        Grow(sizes, Large);
        Grow(sizes, Tall);

        var places = new NewsPlace[sizes.Length];
        var (nextColumn, halfFull) = (0, -1);
        for (var i = 0; i < sizes.Length; i++)
        {
            if (sizes[i] == Small && halfFull >= 0)
            {
                places[i] = new NewsPlace(halfFull, Row: 1, Width: 1, Height: 1);
                halfFull = -1;
                continue;
            }
            if (sizes[i] == Small)
                halfFull = nextColumn;
            places[i] = new NewsPlace(nextColumn, Row: 0, Width: sizes[i] == Large ? 2 : 1, Height: sizes[i] == Small ? 1 : Rows);
            nextColumn += places[i].Width;
        }

        // One alone is in the middle.
        var margin = (Columns - nextColumn) / 2;
        return Array.ConvertAll(places, place => place with { Column = place.Column + margin });
    }

    private static void Grow(NewsSize[] sizes, NewsSize goal)
    {
        var room = Cells;
        foreach (var size in sizes)
            room -= (int)size;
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

internal sealed record NewsPlace(int Column, int Row, int Width, int Height);
