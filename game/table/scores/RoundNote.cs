/*
 * Builds a centred row of line, words and line; the words start empty, for the caller to fill.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Table;

/// <summary>"Round 3" between two brass lines, which give way to longer words.</summary>
internal static class RoundNote
{
    public static SceneObject Build() => new("Round")
    {
        Place.Centre(176, 28), new HorizontalLayout { Spacing = 12, Alignment = Alignment.Centre },
        Line(),
        new SceneObject("Words") { Texts.Fitted("", Letters.Display(16).In(Palette.QuietOnLacquer)) },
        Line(),
    };

    /// <summary>
    /// Only the lines flex, so they share what the words and gaps leave: words 80 wide leave (176 -
    /// 24 - 80) / 2 = 36 each.
    /// </summary>
    private static SceneObject Line() =>
        new("Line") { Parts.Coat(PanelLook.Plain(Palette.Brass.At(0.5f))), new LayoutElement { PreferredHeight = 1.4f, FlexibleWidth = 1 } };
}
