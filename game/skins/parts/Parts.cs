using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>What controls are assembled from. Pointers go through all of it, to the hit area of the control.</summary>
internal static class Parts
{
    /// <summary>No text is smaller, however long it is.</summary>
    public const float SmallestLetters = 13;

    public static Panel Coat(PanelLook look) => new(look) { BlocksRays = false };

    public static Image Picture(string name) => new(Art.Of(name)) { BlocksRays = false };

    public static Image Icon(string name, Colour colour) => new(Art.Icon(name)) { Colour = colour, BlocksRays = false };

    /// <summary>One line that shrinks to fit, and ends in "…" if that is not enough.</summary>
    public static Label Line(string text, TextStyle style, Alignment alignment = Alignment.Centre) =>
        new(text, style, alignment) { Wraps = false, SmallestFontSize = SmallestLetters, Truncates = true, BlocksRays = false };

    /// <summary>The root of a control: it takes pointers in its whole rectangle, and its body dims while it is disabled.</summary>
    public static SceneObject Control(string name, Selectable control, Skin skin, params SceneObject[] body)
    {
        var group = new CanvasGroup();
        return new SceneObject(name)
        {
            new RectangleTransform(), new HitArea(), control, skin.Dims(group),
            new SceneObject("Body") { Place.Fill(), group, body },
        };
    }

    /// <summary>A coat that is seen only in one mood.</summary>
    public static Panel Coat(this Skin skin, Mood mood, PanelLook look)
    {
        var coat = Coat(look);
        skin.Shows(mood, coat);
        return coat;
    }
}
