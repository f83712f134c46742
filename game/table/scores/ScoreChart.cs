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
        for (var fewest = 0; fewest < points.Count;)
        {
            var most = fewest;
            while (most + 1 < points.Count && points[most + 1] == points[fewest])
                most++;
            chart.Add(Column(fewest, most, points[fewest]));
            fewest = most + 1;
        }
        return chart;
    }

    private static SceneObject Column(int fewest, int most, int points)
    {
        var tricks = fewest == most ? $"{fewest}" : $"{fewest}–{most}";
        var column = new SceneObject(tricks)
        {
            new LayoutElement { FlexibleWidth = fewest == most ? 3 : 4 },
            new SceneObject("Tricks") { Place.AlongTop(28, y: 7), Texts.Fitted(tricks, Letters.Text(15, FontWeight.Medium).In(Palette.QuietOnLacquer)) },
            new SceneObject("Points") { Place.AlongBottom(46, y: 4), Texts.Fitted($"{points}", Letters.Display(32).In(points > 0 ? Palette.BrassLight : Palette.Hex(0x8fadae))) },
        };
        if (fewest > 0)
            column.Add(new SceneObject("Hairline") { Place.AlongLeft(1, top: 12, bottom: 12), Parts.Coat(PanelLook.Plain(Palette.Brass.At(0.45f))) });
        return column;
    }
}
