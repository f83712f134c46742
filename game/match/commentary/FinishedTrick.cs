using tricks.match;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Utils;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Two cards that have met, who takes them, and why. The rules have decided; this only explains.</summary>
internal sealed class FinishedTrick
{
    private readonly TricksSuits trump;

    private FinishedTrick(EntityComponent taker, CardData winning, CardData losing, TricksSuits trump, EntityComponent? nextLeader = null)
    {
        (Taker, Winning, Losing, this.trump) = (taker, winning, losing, trump);
        Loser = TricksEntities.Find().Players.First(player => player != taker);
        NextLeader = nextLeader ?? (losing.SpecialCardName == nameof(Swan) && Loser.GetOne<PlayerData>().Hand.Children.Count > 0 ? Loser : taker);
    }

    public EntityComponent Taker { get; }

    public EntityComponent Loser { get; }

    /// <summary>The lead, then its answer. Empty after a break, which nobody remembers it over.</summary>
    public IReadOnlyList<(EntityComponent Player, CardData Card)> Plays { get; private init; } = [];

    public CardData Winning { get; }

    public CardData Losing { get; }

    /// <summary>The taker, unless a Swan has lost.</summary>
    public EntityComponent NextLeader { get; }

    public int Treasures => Count(nameof(Treasure));

    public bool IsWonByTrump => !HasLoneWitch && Winning.Suit == trump && Losing.Suit != trump;

    public bool HasLoneWitch => IsTrumpAsWitch(Winning) || IsTrumpAsWitch(Losing);

    public bool HasTwoWitches => Count(nameof(Witch)) == 2;

    /// <summary>The higher card of a suit, or trump over another: seen at a glance.</summary>
    public bool IsPlain => !HasLoneWitch && (Winning.Suit == Losing.Suit || Winning.Suit == trump);

    private static TricksSuits Trump => TricksEntities.Find().Decree.Children.FirstOrDefault()?.GetOne<CardData>().Suit ?? TricksSuits.Invalid;

    /// <summary>Both cards still lie in their players' places.</summary>
    public static FinishedTrick WonBy(EntityComponent winningCard)
    {
        var taker = winningCard.Parent!.Parent!;
        var loser = TricksEntities.Find().Players.First(player => player != taker);
        var (winning, losing) = (winningCard.GetOne<CardData>(), loser.GetOne<PlayerData>().PlayArea.Children[0].GetOne<CardData>());
        return new FinishedTrick(taker, winning, losing, Trump)
        {
            Plays = taker.IsLeader() ? [(taker, winning), (loser, losing)] : [(loser, losing), (taker, winning)],
        };
    }

    /// <summary>The last one of the round, in a game that is resumed. None if it can't be explained: a Quorl may have changed trump since.</summary>
    public static FinishedTrick? Recall()
    {
        var mirror = TricksEntities.Find();
        var leader = mirror.Players.FirstOrDefault(static player => player.IsLeader());
        var number = mirror.Players.Sum(static player => player.GetOne<PlayerData>().Tricks);
        if (number == 0 || leader is null || leader.GetOne<PlayerData>().PlayArea.Children.Any(static card => card.GetOne<CardData>().SpecialCardName == nameof(Quorl)))
            return null;

        var taker = mirror.Players.First(player => CardOf(player).Parent == player.GetOne<PlayerData>().TakenTricks);
        var loser = mirror.Players.First(player => player != taker);
        return new FinishedTrick(taker, CardOf(taker).GetOne<CardData>(), CardOf(loser).GetOne<CardData>(), Trump, leader);

        EntityComponent CardOf(EntityComponent player) => mirror[player.GetAttribute(TricksAttributes.CardsPlayedThisRound).Value![number - 1]];
    }

    /// <param name="dress">Makes markup of the name of the winning suit.</param>
    public string Reason(Func<string, string> dress) => this switch
    {
        _ when IsTrumpAsWitch(Winning) => L.LT("table.why.witch"),
        _ when IsTrumpAsWitch(Losing) => L.LT("table.why.abovewitch"),
        _ when Winning.Suit == Losing.Suit => L.LT("table.why.higher").Replace("[suit]", dress(OneOf(Winning.Suit))),
        _ => L.LT(Winning.Suit == trump ? "table.why.trump" : "table.why.led").Replace("[suit]", dress(EnumUtil.LocalizeValue(Winning.Suit))),
    };

    private bool IsTrumpAsWitch(CardData card) => card.SpecialCardName == nameof(Witch) && card.Suit != trump && Count(nameof(Witch)) == 1;

    private int Count(string power) => (Winning.SpecialCardName == power ? 1 : 0) + (Losing.SpecialCardName == power ? 1 : 0);

    private static string OneOf(TricksSuits suit) => L.LT(suit switch
    {
        TricksSuits.Bells => "table.one.bell",
        TricksSuits.Keys => "table.one.key",
        TricksSuits.Moons => "table.one.moon",
        _ => "table.one.hat",
    });
}
