using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>Stands in the middle of a list that has no rows, and says how there could be some.</summary>
internal static class EmptyList
{
    /// <param name="figure">As "KeysSwan".</param>
    /// <param name="key">Of its title.</param>
    /// <param name="noteKey">Without it, the title's key with ".note" behind it.</param>
    public static SceneObject Build(string figure, string key, string? noteKey = null) => new SceneObject("Nothing")
    {
        Place.Centre(400, 250),
        new SceneObject("Figure") { Place.Top(0, 0, 150, 150), Parts.Picture($"cards/medallions/{figure}") },
        Texts.Line(key, Letters.Heading, Alignment.Centre).At(Place.AlongTop(36, y: 164)),
        Texts.Paragraph(noteKey ?? $"{key}.note", Letters.Body.In(Palette.QuietInk), Alignment.Top).At(Place.AlongTop(75, y: 204)),
    }.Localized();
}
