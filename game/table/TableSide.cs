using Stage;
using Tricks.Look;

namespace Tricks.Table;

/// <summary>The two sides of the table, as the player before the screen sees them.</summary>
internal enum TableSide
{
    You,
    Opponent,
}

internal static class TableSides
{
    /// <summary>The brass star or the green-blue diamond.</summary>
    public static Sprite Mark(this TableSide side) => Art.Icon(side == TableSide.You ? "you" : "opponent");

    /// <summary>Of its numbers, on lacquer.</summary>
    public static Colour Colour(this TableSide side) => side == TableSide.You ? Palette.BrassLight : Palette.Opponent;

    /// <summary>Of its words and numbers on a panel.</summary>
    public static Colour ColourOnPorcelain(this TableSide side) => Palette.Hex(side == TableSide.You ? 0x8a4a08 : 0x1c6e63);

    /// <summary>Lighter, and so only for very large numbers.</summary>
    public static Colour BrightColourOnPorcelain(this TableSide side) => Palette.Hex(side == TableSide.You ? 0xb4690e : 0x2b8a7a);
}
