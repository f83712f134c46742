using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>Surfaces that are as large as the words on them, and grow about their pivot when those change.</summary>
internal static class Bubbles
{
    /// <summary>One line on an ivory pill. A suit in it is a chip: <see cref="Chips.InText"/>.</summary>
    public static SceneObject Prompt(string text) => new("Prompt")
    {
        Place.Centre(0, 42), Parts.Coat(Surfaces.Prompt), new ContentFitter { Width = Fit.Preferred },
        new Label(text, Letters.Name, Alignment.Centre) { Wraps = false, Margins = new Border(21, 0), BlocksRays = false },
    };
}
