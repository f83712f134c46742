using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>
/// What became of the trick before, in quiet letters below deck and decree, as wide as both. The prompt has told it already: here it waits for those who
/// looked elsewhere, apart from the question that they have to answer now.
/// </summary>
internal sealed class PreviousTrick : Component
{
    private const float SecondsToCome = 0.3f;

    [Authored] private CanvasGroup group = null!;
    [Authored] private Label heading = null!;
    [Authored] private Label words = null!;
    [Authored] private SceneObject lines = null!;
    private Tween? coming;

    /// <summary>Markup that names the two cards.</summary>
    public string Heading { set => heading.Text = value; }

    /// <summary>Markup; none while there is nothing to tell.</summary>
    public string? Words
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            coming?.Stop();
            group.Alpha = 0;
            if (value is null)
                return;
            words.Text = value;
            coming = this.Tween(() => group.Alpha, alpha => group.Alpha = alpha, 1, SecondsToCome);
        }
    }

    /// <summary>Something lies over a part of it. Half a sentence would only be a riddle.</summary>
    public bool IsCovered { set => lines.IsActive = !value; }

    public static SceneObject Build()
    {
        var previous = new PreviousTrick
        {
            group = new CanvasGroup { Alpha = 0 },
            heading = Texts.Fitted("", Letters.Display(15).In(Palette.QuietOnLacquer), Alignment.Left),
            words = new Label("", Letters.Text(15).In(Palette.Porcelain), Alignment.TopLeft) { LineSpacing = 0.9f, SmallestFontSize = 13, BlocksRays = false },
        };
        previous.lines = new SceneObject("Lines")
        {
            Place.Fill(),
            new SceneObject("Heading") { Place.AlongTop(20), previous.heading },

            // Long names and all that a trick may bring need more lines than usual.
            new SceneObject("Words") { Place.Fill(0, 23, 0, -32), previous.words },
        };
        return new SceneObject("Previous trick") { Place.Centre(396, 76), previous, previous.group, previous.lines };
    }
}
