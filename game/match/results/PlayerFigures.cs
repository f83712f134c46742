using Stage;
using Tricks.Look;
using tricks.match;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>The figure that stands for a player. It goes by the seat, so two people at one device each keep theirs.</summary>
internal static class PlayerFigures
{
    private static readonly string[] BySeat = ["MoonsMonarch", "KeysWoodcutter"];

    public static string Name(int seat) => BySeat[seat];

    public static Sprite Medallion(int seat) => Art.Of($"cards/medallions/{BySeat[seat]}");

    public static Sprite Medallion(EntityComponent player) => Medallion(SeatOf(player));

    public static Sprite Portrait(EntityComponent player) => Art.Of($"cards/portraits/{BySeat[SeatOf(player)]}");

    public static int SeatOf(EntityComponent player) => TricksEntities.Find().GetPlayerIndexForAccountID(player.OwningPlayerID);
}
