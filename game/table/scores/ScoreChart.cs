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
        foreach (var (fewest, most) in Columns(points))
            chart.Add(Column(fewest, most, points[fewest]));
        return chart;
    }

    /// <summary>For an ivory ground, above a chart of the same width: each band's name on a brass line that spans its columns.</summary>
    /// <param name="nameOf">Asked with a number of tricks.</param>
    public static SceneObject Bands(IReadOnlyList<int> points, Func<int, string> nameOf)
    {
        var bands = new SceneObject("Bands") { new HorizontalLayout { ExpandsHeight = true } }.Sized(520, 36);
        foreach (var band in Columns(points).GroupBy(column => nameOf(column.Fewest)))
        {
            bands.Add(new SceneObject(band.Key)
            {
                new LayoutElement { FlexibleWidth = band.Sum(column => WidthOf(column.Fewest, column.Most)) },
                new SceneObject("Name") { Place.Fill(4, 0, 4, 4), Texts.Fitted(band.Key, Letters.Name) },
                new SceneObject("Line") { Place.AlongBottom(3, left: 8, right: 8), Parts.Coat(PanelLook.Plain(Palette.BrassDark, Paints.Round)) },
            });
        }
        return bands;
    }

    private static IEnumerable<(int Fewest, int Most)> Columns(IReadOnlyList<int> points)
    {
        for (var fewest = 0; fewest < points.Count;)
        {
            var most = fewest;
            while (most + 1 < points.Count && points[most + 1] == points[fewest])
                most++;
            yield return (fewest, most);
            fewest = most + 1;
        }
    }

    private static int WidthOf(int fewest, int most) => fewest == most ? 3 : 4;

    private static SceneObject Column(int fewest, int most, int points)
    {
        var tricks = fewest == most ? $"{fewest}" : $"{fewest}–{most}";
        var column = new SceneObject(tricks)
        {
            new LayoutElement { FlexibleWidth = WidthOf(fewest, most) },
            new SceneObject("Tricks") { Place.AlongTop(28, y: 7), Texts.Fitted(tricks, Letters.Text(15, FontWeight.Medium).In(Palette.QuietOnLacquer)) },
            new SceneObject("Points") { Place.AlongBottom(46, y: 4), Texts.Fitted($"{points}", Letters.Display(32).In(points > 0 ? Palette.BrassLight : Palette.Hex(0x8fadae))) },
        };
        if (fewest > 0)
            column.Add(new SceneObject("Hairline") { Place.AlongLeft(1, top: 12, bottom: 12), Parts.Coat(PanelLook.Plain(Palette.Brass.At(0.45f))) });
        return column;
    }
}
