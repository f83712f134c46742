using Stage;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Table;
using tricks.match;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>The figure and the colours that stand for a player. Two people at one device each keep theirs, and online players the one that stands for them everywhere.</summary>
internal static class PlayerFigures
{
    private static readonly string[] BySeat = ["MoonsMonarch", "KeysWoodcutter"];

    private static bool IsOnline => MatchOptions.TryFind()?.IsOnlineGame() == true;

    /// <summary>Who has the brass star and comes first in the summaries, and who has the diamond.</summary>
    public static (EntityComponent Star, EntityComponent Diamond) Sides
    {
        get
        {
            var mirror = TricksEntities.Find();
            return MatchOptions.TryFind() is { IsPassAndPlay: true }
                ? (mirror.Players[0], mirror.Players[1])
                : (mirror.GetLocalPlayer(), mirror.GetOpponentPlayer());
        }
    }

    /// <summary>The side whose mark and colour that player wears, wherever they sit just now.</summary>
    public static TableSide ColoursOf(EntityComponent player) => player == Sides.Star ? TableSide.You : TableSide.Opponent;

    public static string Name(int seat) => BySeat[seat];

    public static Sprite Medallion(int seat) => Art.Of($"cards/medallions/{BySeat[seat]}");

    public static Sprite Medallion(EntityComponent player) => IsOnline ? Portraits.Large(NameOf(player)) : Medallion(SeatOf(player));

    public static Sprite Portrait(EntityComponent player) => IsOnline ? Portraits.Small(NameOf(player)) : Art.Of($"cards/portraits/{BySeat[SeatOf(player)]}");

    public static int SeatOf(EntityComponent player) => TricksEntities.Find().GetPlayerIndexForAccountID(player.OwningPlayerID);

    private static string NameOf(EntityComponent player) => player.GetOne<PlayerData>().Name;
}
