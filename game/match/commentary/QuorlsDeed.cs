using Tricks.Table;
using tricks.match;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>What a player has made of their Quorl. It is news to the other until that one has played their next card.</summary>
/// <param name="NewsUntil">The trick of that next card, counted from 0.</param>
internal sealed record QuorlsDeed(EntityComponent Player, EntityComponent DecreeBefore, int NewsUntil)
{
    public bool IsNews => TricksTaken <= NewsUntil;

    /// <summary>The Quorl has followed in the trick that lies on the table.</summary>
    public bool HasEndedTrick => TricksTaken < NewsUntil;

    public bool HasExchanged => Decree != DecreeBefore;

    public bool HasChangedTrump => Decree.GetOne<CardData>().Suit != DecreeBefore.GetOne<CardData>().Suit;

    /// <summary>Markup, once the choice is made.</summary>
    public string Words => HasChangedTrump
        ? TableWords.Prompt("table.decree.newtrump", Decree.GetOne<CardData>().Suit).Replace("{0}", Verdict.NameOf(Player))
        : L.LT(HasExchanged ? "table.decree.changed" : "table.decree.kept", Verdict.NameOf(Player));

    private static EntityComponent Decree => TricksEntities.Find().Decree.Children[0];

    private static int TricksTaken => TricksEntities.Find().Players.Sum(static player => player.GetOne<PlayerData>().Tricks);

    /// <summary>While the player chooses. Two Quorls that the other has had no turn between are one deed.</summary>
    public static QuorlsDeed Of(EntityComponent player, QuorlsDeed? earlier)
    {
        var newsUntil = TricksTaken + (player.IsLeader() ? 0 : 1);
        return earlier?.Player == player && earlier.NewsUntil == newsUntil ? earlier : new QuorlsDeed(player, Decree, newsUntil);
    }
}
