using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>What each number of tricks is worth, as a lacquer strip. Neighbours that are worth the same share a column.</summary>
internal static class ScoreChart
{
    /// <param name="points">For each number of tricks, from none on.</param>
    public static SceneObject Build(IReadOnlyList<int> points)
    {
        var chart = new SceneObject("Score chart") { Parts.Coat(Surfaces.ScoreChart), new HorizontalLayout { ExpandsHeight = true } }.Sized(520, 84);
        foreach (var column in ScoreColumn.Of(points))
            chart.Add(Build(column, points[column.Fewest]));
        return chart;
    }

    /// <summary>For an ivory ground, above a chart of the same width: each band's name on a brass line that spans its columns.</summary>
    /// <param name="nameOf">Asked with a number of tricks.</param>
    public static SceneObject Bands(IReadOnlyList<int> points, Func<int, string> nameOf)
    {
        var bands = new SceneObject("Bands") { new HorizontalLayout { ExpandsHeight = true } }.Sized(520, 36);
        foreach (var band in ScoreColumn.Of(points).GroupBy(column => nameOf(column.Fewest)))
        {
            bands.Add(new SceneObject(band.Key)
            {
                new LayoutElement { FlexibleWidth = band.Sum(static column => column.Width) },
                new SceneObject("Name") { Place.Fill(4, 0, 4, 4), Texts.Fitted(band.Key, Letters.Name) },
                new SceneObject("Line") { Place.AlongBottom(3, left: 8, right: 8), Parts.Coat(PanelLook.Plain(Palette.BrassDark, Paints.Round)) },
            });
        }
        return bands;
    }

    private static SceneObject Build(ScoreColumn column, int points)
    {
        var built = new SceneObject(column.Tricks)
        {
            new LayoutElement { FlexibleWidth = column.Width },
            new SceneObject("Tricks") { Place.AlongTop(28, y: 7), Texts.Fitted(column.Tricks, Letters.Text(15, FontWeight.Medium).In(Palette.QuietOnLacquer)) },
            new SceneObject("Points") { Place.AlongBottom(46, y: 4), Texts.Fitted($"{points}", Letters.Display(32).In(points > 0 ? Palette.BrassLight : Palette.Hex(0x8fadae))) },
        };
        if (column.Fewest > 0)
            built.Add(new SceneObject("Hairline") { Place.AlongLeft(1, top: 12, bottom: 12), Parts.Coat(PanelLook.Plain(Palette.Brass.At(0.45f))) });
        return built;
    }
}
