/*
 * Draws a small, still likeness of the table on a given tray, out of plain pictures instead of the
 * table's working pieces. Build lays out everything in the design's full size, then shrinks that
 * whole table to the asked width and cuts it off at a rounded rim. The hands, cards and plates
 * come from small helpers that place them from the middle of the window, with y growing downwards.
 */
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.vesk.enums;
using static tricks.vesk.enums.TricksSuits;

namespace Tricks.Table;

/// <summary>A picture of the table in play as it looks on one tray. It leaves out what is too small to be seen.</summary>
internal static class TrayPicture
{
    private const float HandStep = 62;
    private const float CardsOnTable = 0.9f;

    private static readonly PanelLook Rim = Paints.Lined(null, 10, Paints.Line(Palette.Ink, 2.4f));
    /// <summary>
    /// Its length also sets how many backs the far hand shows.
    /// </summary>
    private static readonly (TricksSuits Suit, int Rank)[] Hand = [(Bells, 4), (Bells, 11), (Keys, 1), (Keys, 8), (Keys, 9), (Moons, 3), (Moons, 6), (Moons, 9)];

    public static SceneObject Build(Tray tray, float width)
    {
        // RingHeight counts from the bottom, y from the middle down: 0.5 - 0.6375 puts the ring
        // 0.1375 of the height above the middle.
        var (window, ring) = (Design.Size, (0.5f - TableLook.RingHeight) * Design.Size.Y);
        // Positions repeat those of TableLook by hand, such as 154 for its PlateDistance and 66
        // for its card places, so a change there must be made here too.
        var table = new SceneObject("Table")
        {
            Place.Centre(window.X, window.Y), tray.Build(),
            new SceneObject("Ring") { Place.Centre(424, 424, y: ring), Parts.Picture("table/ring") },
            Card(CardPictures.Back, -478, ring, CardsOnTable), Card(CardPictures.Face(Bells, 7), -321, ring, CardsOnTable),
            Card(CardPictures.Face(Moons, 5), -66, ring, CardsOnTable), Card(CardPictures.Face(Moons, 11), 66, ring, CardsOnTable),
            Plate(TableSide.Opponent, ring - 154), Plate(TableSide.You, ring + 154),
            FarHand(), OwnHand(),
        };
        table.transform.LocalScale = Vector3.One * (width / window.X);
        return new SceneObject("Small table")
        {
            Place.Centre(width, width * window.Y / window.X),
            new SceneObject("View") { new Mask { Radius = 10 }, table },
            new SceneObject("Rim") { Parts.Coat(Rim) },
        };
    }

    private static SceneObject[] OwnHand() => [.. Hand.Select(static (card, index) => InHand(CardPictures.Face(card.Suit, card.Rank), index, y: 290, scale: 1))];

    private static SceneObject[] FarHand() => [.. Hand.Select(static (_, index) => InHand(CardPictures.Back, index, y: -400, scale: 0.62f))];

    /// <summary>
    /// Centres the row: eight cards have their middle at 3.5, so at scale 1 they run from -217 to
    /// 217.
    /// </summary>
    private static SceneObject InHand(Sprite picture, int index, float y, float scale) =>
        Card(picture, (index - (Hand.Length - 1) / 2f) * HandStep * scale, y, scale);

    private static SceneObject Card(Sprite picture, float x, float y, float scale) => new("Card")
    {
        Place.Centre(CardLook.Size.X * scale, CardLook.Size.Y * scale, x, y), new Image(picture) { BlocksRays = false },
    };

    private static SceneObject Plate(TableSide side, float y) => new("Plate")
    {
        Place.Centre(PlayerPlate.Size.X, PlayerPlate.Size.Y, 464, y), Parts.Coat(Surfaces.PlateInTable),
        new SceneObject("Mark") { Place.Left(14, 0, 40, 40), new Image(side.Mark()) { BlocksRays = false } },
    };
}
