using Stage;
using Tricks.Look;
using static Tricks.Look.Palette;
using static Tricks.Skins.Paints;

namespace Tricks.Skins;

/// <summary>The grounds that things stand on: <c>new SceneObject("Settings") { Place.Centre(548, 680), new Panel(Surfaces.Panel) }</c>.</summary>
internal static class Surfaces
{
    public static PanelLook Panel { get; } = Framed(26);

    public static PanelLook LessonPanel { get; } = Framed(24);

    public static PanelLook PanelOnPanel { get; } = Lined(Lacquer, 20, Line(Ink, 3), Line(Brass.At(0.5f), 1.4f, inside: 8));

    public static PanelLook NewsTile { get; } = Inked(IvoryFill, 18, 3) with { Shadows = [SmallShadow] };

    public static PanelLook Alert { get; } = Lined(AlertGround, 20, Line(Danger, 2.8f)) with { Shadows = [SmallShadow] };

    /// <summary>For what is told at the table. It may lie over a drawing, so nothing shows through.</summary>
    public static PanelLook Plate { get; } = Lined(Lacquer, 16, Line(Brass, 1.4f)) with { Shadows = [SmallShadow] };

    /// <summary>With a player's name and score. As a part of the table, it takes the tone of the tray.</summary>
    public static PanelLook PlateInTable { get; } = Lined(Colour.Black.At(0.32f), 16, Line(Brass, 1.4f));

    /// <summary>As <see cref="PlateInTable"/>, for the table of scores.</summary>
    public static PanelLook ScoresInTable { get; } = Inked(Colour.Black.At(0.32f), 14);

    /// <summary>Lies over the <see cref="PlateInTable"/> of the player whose turn it is.</summary>
    public static PanelLook PlateGlow { get; } = Lined(null, 16, [.. Halo(Brass), Line(Brass, 2)]);

    /// <summary>Over the round portrait of what is still to be won.</summary>
    public static PanelLook PortraitVeil { get; } = PanelLook.Plain(Hex(0xf1e3c3).At(0.62f), Round);

    /// <summary>Without a line: brass around lacquer is a button.</summary>
    public static PanelLook Seat { get; } = PanelLook.Plain(Colour.White.At(0.06f), 14);

    public static PanelLook ClosedSeat { get; } = Lined(Lacquer, 14, Line(Brass.At(0.5f), 1.6f) with { Dash = 4.5f });

    /// <summary>Under a large card, with its power.</summary>
    public static PanelLook TextPlate { get; } = Lined(Lacquer, 16, Line(Brass, 2)) with { Shadows = [SmallShadow] };

    public static PanelLook Tooltip { get; } = Lined(Lacquer, 12, Line(Brass, 1.8f)) with { Shadows = [SmallShadow] };

    public static PanelLook Prompt { get; } = Inked(IvoryFill, 21) with { Shadows = [SmallShadow] };

    public static PanelLook ScoreChart { get; } = Inked(Lacquer, 14);

    public static PanelLook Speech { get; } = PanelLook.Plain(Hex(0xe2efe9), 12);

    public static PanelLook OwnSpeech { get; } = PanelLook.Plain(Chosen, 12);

    public static PanelLook NightBehindPanel { get; } = PanelLook.Plain(Night.At(0.66f));

    public static PanelLook NightInLesson { get; } = PanelLook.Plain(Night.At(0.55f));

    private static PanelLook Framed(float radius) =>
        Lined(IvoryFill, radius, Line(Ink, 3), Line(BrassDark.At(0.75f), 1.4f, inside: 9)) with { Shadows = [SoftShadow] };
}
