namespace Tricks.Menus;

/// <summary>
/// How up to five pieces of news share a page of four columns and two rows: a large one takes half of it. While there is room, the
/// others grow, the first one first, so that no hole is left.
/// </summary>
internal static class NewsPage
{
    public const int Columns = 4;
    public const int Rows = 2;

    private const int Most = 5;
    private const int Large = 4;
    private const int Tall = 2;
    private const int Small = 1;

    /// <summary>The news for each page, as evenly as their sizes allow.</summary>
    public static IEnumerable<T[]> Split<T>(IReadOnlyList<T> news, Func<T, bool> isLarge)
    {
        var pages = (news.Count + Most - 1) / Most;
        List<T> page = [];
        var room = Columns * Rows;
        foreach (var piece in news)
        {
            var size = isLarge(piece) ? Large : Small;
            if (page.Count * pages >= news.Count || size > room)
            {
                yield return [.. page];
                (page, room) = ([], Columns * Rows);
            }
            page.Add(piece);
            room -= size;
        }
        if (page.Count > 0)
            yield return [.. page];
    }

    /// <summary>A cell for each piece of news on a page.</summary>
    public static Cell[] Arrange(IEnumerable<bool> areLarge)
    {
        var sizes = areLarge.Select(static isLarge => isLarge ? Large : Small).ToArray();
        Grow(sizes, Large);
        Grow(sizes, Tall);

        var cells = new Cell[sizes.Length];
        var (nextColumn, halfFull) = (0, -1);
        foreach (var (index, size) in sizes.Index())
        {
            if (size == Small && halfFull >= 0)
            {
                cells[index] = new Cell(halfFull, Row: 1, Width: 1, Height: 1);
                halfFull = -1;
                continue;
            }
            if (size == Small)
                halfFull = nextColumn;
            cells[index] = new Cell(nextColumn, Row: 0, Width: size == Large ? 2 : 1, Height: size == Small ? 1 : Rows);
            nextColumn += cells[index].Width;
        }

        // One alone is in the middle.
        var margin = (Columns - nextColumn) / 2;
        return Array.ConvertAll(cells, cell => cell with { Column = cell.Column + margin });
    }

    private static void Grow(int[] sizes, int size)
    {
        var room = Columns * Rows - sizes.Sum();
        for (var i = 0; i < sizes.Length; i++)
        {
            var growth = size - sizes[i];
            if (sizes[i] != Small || growth > room)
                continue;
            sizes[i] = size;
            room -= growth;
        }
    }

    public readonly record struct Cell(int Column, int Row, int Width, int Height);
}
