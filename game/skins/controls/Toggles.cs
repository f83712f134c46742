using Stage;
using Stage.UI;
using Tricks.Look;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>On and off differ by side, colour and sign.</summary>
internal static class Toggles
{
    private const float Width = 62;
    private const float Height = 30;

    private static readonly PanelLook Off = Inked(Palette.Hex(0xd9caa6), Round);
    private static readonly PanelLook On = Inked(Teal, Round);
    private static readonly PanelLook Dash = PanelLook.Plain(Palette.Hex(0x7d7052), Round);
    private static readonly PanelLook KnobOff = Inked(Palette.Porcelain, Round);
    private static readonly PanelLook KnobOn = Inked(BrassFill, Round);
    private static readonly PanelLook Glow = Lined(null, Round, new Edge(5, Palette.Brass.At(0.55f), Inset: -5));

    public static SceneObject Switch(Toggle? control = null) => Build("Switch", control).Sized(Width, Height);

    /// <summary>
    /// Words with a switch at their right end, as one control. Take it in a column of wider controls: arrows go straight down
    /// from the middle of the one above, and would miss a switch alone.
    /// </summary>
    public static SceneObject Row(string words, Toggle? control = null) =>
        Build(words, control, Texts.Line(words, Letters.Label).At(Place.Fill(0, 0, Width + 12, 0))).Sized(400, 44);

    private static SceneObject Build(string name, Toggle? control, params SceneObject[] beside)
    {
        var (knob, tick, dash) = (Place.Left(4, 0, 22, 22), Parts.Icon("tick", Palette.Porcelain), Parts.Coat(Dash));
        var skin = new Skin().Moves(Mood.On, knob, right: 32).Shows(Mood.On, tick).Hides(Mood.On, dash);
        var lever = new SceneObject("Track")
        {
            AtTheRight(), skin.Coat(Mood.Hovered, Glow), skin.Coats(Off, (Mood.On, On)),
            new SceneObject("Tick") { Place.Left(9, 0, 20, 20), tick },
            new SceneObject("Dash") { Place.Right(12, 0, 14, 4), dash },
            new SceneObject("Knob") { knob, skin.Coats(KnobOff, (Mood.On, KnobOn)) },
        };
        return Parts.Control(name, control ?? new Toggle(), skin, [.. beside, lever]).With(Parts.Focus(skin, RoundRing, AtTheRight()));

        static RectangleTransform AtTheRight() => Place.Right(0, 0, Width, Height);
    }
}
