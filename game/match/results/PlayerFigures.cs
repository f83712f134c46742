using Stage;
using Tricks.Look;
using tricks.match;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>The figure that stands for a player. It goes by the seat, so two people at one device each keep theirs.</summary>
internal static class PlayerFigures
{
    public static Sprite Medallion(EntityComponent player) => Art.Of($"cards/medallions/{NameOf(player)}");

    public static Sprite Portrait(EntityComponent player) => Art.Of($"cards/portraits/{NameOf(player)}");

    private static string NameOf(EntityComponent player) => player == TricksEntities.Find().Players[0] ? "MoonsMonarch" : "KeysWoodcutter";
}
