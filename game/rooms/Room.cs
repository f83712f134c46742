using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;

namespace Tricks.Rooms;

/// <summary>
/// What stands behind a menu's panels: lacquer, a brass rail, and on it the clock with figures before it. A room is furnished in
/// the design's window, in the middle of a larger one; lacquer and rail go on to the edges.
/// </summary>
internal static class Room
{
    /// <summary>From the top of the design's window to the rail, where seats lie below it.</summary>
    public const float RailAboveSeats = 624;

    public const float LowRail = 700;

    private const float RailInMenu = 712;
    private const float RailBelowLists = 756;

    private static readonly PanelLook Light = PanelLook.Plain(Fill.Radial(
        new Vector2(0.5f, 0.5f), 0.5f, new ColourStop(0, Palette.Chosen.At(0.27f)), new ColourStop(1, Palette.Chosen.At(0))));

    private static readonly PanelLook Shade = PanelLook.Plain(Fill.Linear(
        Vector2.Zero,
        Vector2.Right,
        new ColourStop(0, Palette.TableEdge.At(0.92f)),
        new ColourStop(0.6f, Palette.TableEdge.At(0.6f)),
        new ColourStop(1, Palette.TableEdge.At(0))));

    /// <summary>The middle of the clock in <see cref="Menu"/>.</summary>
    public static Vector2 ClockInMenu => new(838, 356);

    /// <summary>The great clock with the whole parade, and shade on the left for the game's name and its buttons.</summary>
    public static SceneObject Menu()
    {
        var middle = ClockInMenu;
        var shade = Place.Fill(0, 0, 80, 0);
        shade.AnchorMax = new Vector2(0.5f, 1);
        return new SceneObject("Room")
        {
            Place.Fill(), Lacquer(middle),
            Frame(Lamp(middle, radius: 520)).Named("Glow"),
            new SceneObject("Shade") { shade, Parts.Coat(Shade) },
            Frame([TowerClock.Build().Around(middle), .. Figures.Parade(RailInMenu)]),
            Rail(RailInMenu, thickness: 1.25f),
        };
    }

    /// <summary>Something to look at on the left, in the light; the right is for a panel at <see cref="PanelPlace"/>.</summary>
    /// <param name="showpiece"><see cref="TowerClock"/> at 0.7 of its size, or <see cref="Lock"/>.</param>
    public static SceneObject Beside(SceneObject showpiece, float rail, params SceneObject[] figures)
    {
        var middle = new Vector2(318, 392);
        return new SceneObject("Room") { Place.Fill(), Lacquer(middle), Frame([Lamp(middle, radius: 450), showpiece.Around(middle), .. figures]), Rail(rail) };
    }

    /// <summary>For screens that are all panels.</summary>
    public static SceneObject Bare() => new("Room") { Place.Fill(), Lacquer(new Vector2(640, 330)), Rail(RailBelowLists) };

    /// <summary>The design's window in the middle of the real one: what is placed in it stays in step with the room.</summary>
    public static SceneObject Frame(params SceneObject[] content) => new("Frame") { Place.Centre(Design.Size.X, Design.Size.Y), content };

    /// <summary>In a <see cref="Frame"/>.</summary>
    public static RectangleTransform PanelPlace() => Place.TopLeft(676, 80, 548, 680);

    /// <summary>The way back and the room's name, for the upper left corner of a <see cref="Frame"/>.</summary>
    public static SceneObject Title(string words, Button? back = null) => new("Title")
    {
        Place.TopLeft(40, 24, 620, 60),
        Buttons.RoundOnTable("back", back).At(Place.Left(0, 0, 48, 48)),
        new SceneObject("Words") { Place.Fill(68, 0, 0, 0), Texts.Fitted(words, Letters.ScreenTitle.In(Palette.Porcelain), Alignment.Left) },
    };

    /// <summary>Where players sign in. Its child "Key" leans to the right, and as far to the left while it turns in the lock.</summary>
    public static SceneObject Lock()
    {
        var key = Place.Centre(140, 340);
        key.LocalRotation = Quaternion.FromEuler(0, 0, -32);
        return new SceneObject("Lock") { Place.Centre(544, 544), Parts.Picture("rooms/lock"), new SceneObject("Key") { key, Parts.Picture("rooms/key") } };
    }

    /// <summary>Hides the table while the device changes hands.</summary>
    /// <param name="medallions">Over its middle.</param>
    public static SceneObject Shutter(params SceneObject[] medallions)
    {
        var middle = new Vector2(640, 282);
        var shutter = new SceneObject("Shutter")
        {
            Place.Centre(530, 530), new SceneObject("Blades") { Place.Centre(530, 530), Parts.Picture("rooms/shutter") },
            medallions,
        };
        return new SceneObject("Room") { Place.Fill(), Lacquer(middle), Frame(Lamp(middle, radius: 450), shutter.Around(middle)).Named("Clockwork") };
    }

    /// <summary>Hides the table when the game is over. Figures and a panel in a <see cref="Frame"/> stand before the upper half of the clock.</summary>
    public static SceneObject Finale(params SceneObject[] inFront)
    {
        var middle = new Vector2(640, 370);
        return new SceneObject("Room") { Place.Fill(), Lacquer(middle), Frame([Lamp(middle, radius: 520), TowerClock.Build(0.92f).Around(middle), .. inFront]) };
    }

    private static SceneObject Lacquer(Vector2 middle) =>
        Ground.Build(offset: new Vector2(middle.X - Design.Size.X / 2, Design.Size.Y / 2 - middle.Y)).With(new Backdrop());

    private static SceneObject Lamp(Vector2 middle, float radius) =>
        new SceneObject("Light") { Place.Centre(2 * radius, 2 * radius), Parts.Coat(Light) }.Around(middle);

    private static SceneObject Around(this SceneObject piece, Vector2 middle)
    {
        ((RectangleTransform)piece.transform).AnchoredPosition = new Vector2(middle.X - Design.Size.X / 2, Design.Size.Y / 2 - middle.Y);
        return piece;
    }

    private static SceneObject Rail(float top, float thickness = 1)
    {
        var floor = Place.Fill(0, top - Design.Size.Y / 2, 0, 0);
        floor.AnchorMax = new Vector2(1, 0.5f);
        var rail = Parts.Picture("rooms/rail");
        var (width, height) = rail.NativeSize * thickness;
        return new SceneObject("Floor")
        {
            floor, Parts.Coat(PanelLook.Plain(Palette.Lacquer)),
            new SceneObject("Rail") { Place.Top(0, -2 * thickness, width, height), rail },
        };
    }

    /// <summary>In every room: what holds one hides all that lies behind it.</summary>
    public sealed class Backdrop : Component;
}
