using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.networking.effects;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>What one round brought one player, in a column of the last summary. Where Treasures are part of it, the sum is spelled out.</summary>
internal sealed class RoundScore : Component
{
    [Authored] private Label points = null!;
    [Authored] private Label tricks = null!;

    /// <summary>The first label in it is that of the points.</summary>
    public static SceneObject Build()
    {
        var score = new RoundScore { points = Texts.Fitted("", Letters.Display(38)), tricks = Texts.Fitted("", Letters.Note) };
        return new SceneObject("Round", active: false)
        {
            new RectangleTransform(), score, new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
            new SceneObject("Points") { Place.AlongTop(56, y: 0), score.points },
            new SceneObject("Tricks") { Place.AlongTop(22, y: 48), score.tricks },
        };
    }

    /// <param name="isNarrow">The column has no room for the tricks.</param>
    public void Show(EndOfRoundEffectEntry round, bool isNarrow)
    {
        tricks.Text = isNarrow ? "" : TableWords.Tricks(round.tricksWon);
        Fit(isNarrow);
        if (round.treasuresTaken == 0)
            return;

        var sum = L.LT(isNarrow ? "match.endofgame.sum.narrow" : "match.endofgame.sum", round.endOfRoundPoints, round.treasuresTaken);
        gameObject.Add(new SceneObject("Sum")
        {
            Place.AlongTop(22, y: isNarrow ? 60 : 68), new HorizontalLayout { Spacing = isNarrow ? 0 : 3, Alignment = Alignment.Centre },
            Texts.Line(sum, Letters.Text(isNarrow ? 13 : 15, FontWeight.SemiBold)), Marks.Icon("gem", isNarrow ? 13 : 18),
        });
    }

    /// <summary>Points that no round has brought. None leaves the column empty.</summary>
    public void ShowHeadStart(int headStart, bool isNarrow)
    {
        points.Text = headStart > 0 ? $"{headStart}" : "";
        Fit(isNarrow);
    }

    private void Fit(bool isNarrow)
    {
        if (!isNarrow)
            return;
        points.FontSize = 30;
        points.gameObject.At(Place.AlongTop(56, y: 14));
    }
}
