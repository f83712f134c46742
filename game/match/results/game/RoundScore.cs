using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Matches;

/// <summary>What one round brought one player, in a column of the last summary.</summary>
internal sealed class RoundScore : Component
{
    private const float GemSize = 20;
    private const float SmallGemSize = 15;

    [Authored] private Label points = null!;
    [Authored] private Label band = null!;

    /// <summary>The first label in it is that of the points.</summary>
    public static SceneObject Build()
    {
        var score = new RoundScore { points = Texts.Fitted("", Letters.Display(38)), band = Texts.Fitted("", Letters.Note) };
        return new SceneObject("Round", active: false)
        {
            new RectangleTransform(), score, new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            new SceneObject("Points") { Place.AlongTop(56, y: 10), score.points },
            new SceneObject("Band") { Place.AlongTop(22, y: 60), score.band },
        };
    }

    /// <param name="isNarrow">The column has no room for the band's name, nor for gems beside the points: they lie below them.</param>
    public void Show(string bandName, int treasures, bool isNarrow)
    {
        band.Text = isNarrow ? "" : bandName;
        if (isNarrow)
            points.FontSize = 30;

        for (var gem = 0; gem < treasures; gem++)
        {
            var place = isNarrow
                ? Place.Top((gem - (treasures - 1) / 2f) * (SmallGemSize - 1), 62, SmallGemSize, SmallGemSize)
                : Place.Top(points.PreferredWidth / 2 + 16 + gem * GemSize * 0.65f, 30, GemSize, GemSize);
            gameObject.Add(Marks.Icon("gem").At(place));
        }
    }
}
