using marro;
using Stage;
using Stage.UI;
using Tricks.Look;

namespace Tricks.Skins;

/// <summary>What controls are assembled from. Pointers go through all of it, to the hit area of the control.</summary>
internal static class Parts
{
    public static Panel Coat(PanelLook look) => new(look) { BlocksRays = false };

    public static Image Picture(string name) => new(Art.Of(name)) { BlocksRays = false };

    public static Image Icon(string name, Colour colour) => new(Art.Icon(name)) { Colour = colour, BlocksRays = false };

    /// <summary>The root of a control: it takes pointers in its whole rectangle, and its body dims while it is disabled.</summary>
    public static SceneObject Control(string name, Selectable control, Skin skin, params SceneObject[] body) =>
        SilentControl(name, control, skin, body).With(Sounds());

    /// <summary>A faint tick when the mouse or the focus comes to a control, a key's click when it goes down.</summary>
    public static ZELUPointerSounds Sounds() => new() { withinSound = GameSounds.Hover, downSound = GameSounds.Button };

    /// <summary>For a control whose inner buttons answer the pointer.</summary>
    public static ZELUPointerSounds SoundsOfKeys() => new() { selectSound = GameSounds.Hover, submitSound = GameSounds.Button };

    public static SceneObject SilentControl(string name, Selectable control, Skin skin, params SceneObject[] body)
    {
        var group = new CanvasGroup();
        return new SceneObject(name)
        {
            new RectangleTransform(), new HitArea(), control, new FocusRank(), skin.Dims(group),
            new SceneObject("Body") { Place.Fill(), group, body },
        };
    }

    /// <summary>It lies outside the body: a disabled control may have the focus too.</summary>
    public static SceneObject Focus(Skin skin, PanelLook ring, RectangleTransform? place = null) =>
        new("Focus") { place ?? Place.Fill(), skin.Coat(Mood.Focused, ring) };
}
