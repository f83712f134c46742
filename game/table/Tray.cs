using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using static Tricks.Look.Palette;

namespace Tricks.Table;

/// <summary>
/// A ground for the table, in the colours of a place to sit and play. None is a suit's, and the quiet words that lie on it can be
/// read on each.
/// </summary>
/// <param name="Name">A key.</param>
/// <param name="Things">Drawings that make the place, in its lower corners, where no word lies on them: left and right.</param>
internal sealed record Tray(string Name, PanelLook Lacquer, (string Left, string Right) Things)
{
    private const float CurtainWidth = 160;
    private const float StraightFolds = 20;

    /// <summary>Where the sky is left free by all that lies and stands on the table: shares of the window from its bottom left, and a size.</summary>
    private static readonly (float Across, float Up, float Size)[] Stars =
    [
        (0.025f, 0.86f, 8), (0.06f, 0.35f, 10), (0.12f, 0.91f, 7), (0.2f, 0.95f, 13), (0.28f, 0.89f, 6),
        (0.335f, 0.79f, 9), (0.32f, 0.44f, 7), (0.69f, 0.9f, 12), (0.675f, 0.76f, 6), (0.705f, 0.6f, 8), (0.69f, 0.42f, 11), (0.78f, 0.96f, 7),
        (0.9f, 0.94f, 10), (0.985f, 0.57f, 9),
    ];

    public static Tray Harbour { get; } = new("tray.harbour", Ground.MidnightBlue, ("ship", "lighthouse"));

    public static Tray WinterGarden { get; } = new("tray.wintergarden", Ground.Lacquer(Hex(0x265846), Hex(0x133b31), Hex(0x051815)), ("orange-tree", "glasshouse"));

    public static Tray Forge { get; } = new("tray.forge", Ground.Lacquer(Hex(0x60534f), Hex(0x3a312e), Hex(0x141010)), ("anvil", "hearth"));

    public static Tray Library { get; } = new("tray.library", Ground.Lacquer(Hex(0x75452c), Hex(0x4c2a1b), Hex(0x1c0e09)), ("shelves", "globe"));

    public static Tray Theatre { get; } = new("tray.theatre", Ground.Lacquer(Hex(0x7a3340), Hex(0x541f2c), Hex(0x200b12)), ("curtain", "stage")) { HasCurtain = true };

    public static Tray UnderTheStars { get; } = new("tray.stars", Ground.Lacquer(Hex(0x33404f), Hex(0x171c27), Hex(0x05060b)), ("telescope", "sky")) { HasStars = true };

    private bool HasStars { get; init; }

    /// <summary>On the left, from the window's upper edge: its drawing has straight folds there, which are drawn out as far as it takes.</summary>
    private bool HasCurtain { get; init; }

    /// <summary>With the engraving round the ring of a <see cref="TableLook"/>.</summary>
    public SceneObject Build()
    {
        SceneObject[] sky = HasStars ? Array.ConvertAll(Stars, static star => Star(star.Across, star.Up, star.Size)) : [];
        return Ground.Build(new Vector2(0.5f, TableLook.RingHeight), lacquer: Lacquer, corners:
        [
            .. sky,
            new SceneObject("Left") { HasCurtain ? Place.AlongLeft(CurtainWidth) : Place.BottomLeft(0, 0, 0, 0), new Thing { Drawing = Things.Left, IsHung = HasCurtain } },
            new SceneObject("Right") { Place.BottomRight(0, 0, 0, 0), new Thing { Drawing = Things.Right } },
        ]);
    }

    private static SceneObject Star(float across, float up, float size) => new("Star")
    {
        Place.Centre(size, size).AnchoredAt(across, up), Parts.Icon("power", BrassLight.At(size / 25)),
    };

    /// <summary>Opens its drawing when the tray is laid out: those that nobody plays on take no memory.</summary>
    private sealed class Thing : Component, IOnStarted
    {
        [Authored]
        public string Drawing { get; init; } = "";

        [Authored]
        public bool IsHung { get; init; }

        void IOnStarted.OnStarted()
        {
            var drawing = Art.Of($"table/places/{Drawing}");
            var image = gameObject.Add(new Image(IsHung ? new Sprite(drawing.Texture) { Border = new Border { Bottom = drawing.Area.Height - StraightFolds } } : drawing) { BlocksRays = false });
            if (!IsHung)
                image.SetNativeSize();
        }
    }
}
