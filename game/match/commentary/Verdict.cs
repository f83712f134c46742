using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Utils;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>A finished trick in one line of markup: who takes it, why, and what its powers bring. The rules have decided; this only explains.</summary>
internal sealed class Verdict
{
    private readonly CardData winning;
    private readonly CardData losing;
    private readonly TricksSuits trump;

    /// <summary>Both cards still lie in their players' places.</summary>
    /// <param name="deed">The latest of the round. It is told if its Quorl has followed: nothing else has had the time to.</param>
    public Verdict(EntityComponent winningCard, QuorlsDeed? deed)
    {
        var mirror = TricksEntities.Find();
        Taker = winningCard.Parent!.Parent!;
        var loser = mirror.Players.First(player => player != Taker);
        var loserData = loser.GetOne<PlayerData>();
        (winning, losing) = (winningCard.GetOne<CardData>(), loserData.PlayArea.Children[0].GetOne<CardData>());
        trump = mirror.Decree.Children.FirstOrDefault()?.GetOne<CardData>().Suit ?? TricksSuits.Invalid;

        Plays = Taker.IsLeader() ? [(Taker, winning), (loser, losing)] : [(loser, losing), (Taker, winning)];
        NextLeader = losing.SpecialCardName == nameof(Swan) && loserData.Hand.Children.Count > 0 ? loser : Taker;

        var isWonByNewTrump = deed is { HasEndedTrick: true, HasChangedTrump: true } && Reason == TableWords.Prompt("table.why.trump", trump);
        var reason = isWonByNewTrump ? TableWords.Prompt("table.why.newtrump", trump) : Reason;
        List<string> sentences = [Taken(reason)];
        if (Count(nameof(Treasure)) is > 0 and var treasures)
            sentences.Add(L.LT(treasures == 1 ? "table.taken.treasure" : "table.taken.treasures"));
        if (NextLeader == loser)
            sentences.Add(IsYou(loser) ? L.LT("table.taken.swan.you") : L.LT("table.taken.swan.name", NameOf(loser)));

        Lines = string.Join("<br>", [Taken($"<br>{reason}"), .. sentences[1..]]);
        if (deed is { HasEndedTrick: true } && !isWonByNewTrump && !IsYou(deed.Player))
            sentences.Insert(1, deed.Words);
        Words = string.Join(". ", sentences);
        TellsOfPower = sentences.Count > 1 || isWonByNewTrump || IsTrumpAsWitch(winning) || IsTrumpAsWitch(losing);
    }

    public EntityComponent Taker { get; }

    /// <summary>The taker, unless a Swan has lost.</summary>
    public EntityComponent NextLeader { get; }

    /// <summary>The lead, then its answer.</summary>
    public IReadOnlyList<(EntityComponent Player, CardData Card)> Plays { get; }

    public string Words { get; }

    /// <summary>The same for a narrow plate, without what became of the decree: that has a plate of its own.</summary>
    public string Lines { get; }

    /// <summary>There is more to read than usual.</summary>
    public bool TellsOfPower { get; }

    /// <summary>In short, once the trick is gathered. It has no chip, which would be taken for the suit to follow.</summary>
    public string InThePast
    {
        get
        {
            if (IsYou(Taker) && NextLeader != Taker)
                return L.LT("table.took.swan", NameOf(NextLeader));

            var reason = ReasonWith(static suit => suit);
            return IsYou(Taker) ? L.LT("table.took.you", reason) : L.LT("table.took.name", NameOf(Taker), reason);
        }
    }

    private string Reason => ReasonWith(suit => Chips.InText(winning.Suit, suit));

    public static string NameOf(EntityComponent player) => Markup.Escape(player.GetOne<PlayerData>().Name);

    /// <summary>For whoever leads next: it stays until they have.</summary>
    public string BeforeLead(string question) => $"{InThePast}. {(NextLeader != Taker ? L.LT("table.taken.swan.you") : question)}";

    /// <param name="dress">Makes markup of the name of the winning suit.</param>
    private string ReasonWith(Func<string, string> dress) => this switch
    {
        _ when IsTrumpAsWitch(winning) => L.LT("table.why.witch"),
        _ when IsTrumpAsWitch(losing) => L.LT("table.why.abovewitch"),
        _ when winning.Suit == losing.Suit => L.LT("table.why.higher").Replace("[suit]", dress(OneOf(winning.Suit))),
        _ => L.LT(winning.Suit == trump ? "table.why.trump" : "table.why.led").Replace("[suit]", dress(EnumUtil.LocalizeValue(winning.Suit))),
    };

    private string Taken(string reason) => IsYou(Taker) ? L.LT("table.taken.you", reason) : L.LT("table.taken.name", NameOf(Taker), reason);

    private bool IsTrumpAsWitch(CardData card) => card.SpecialCardName == nameof(Witch) && card.Suit != trump && Count(nameof(Witch)) == 1;

    private int Count(string power) => (winning.SpecialCardName == power ? 1 : 0) + (losing.SpecialCardName == power ? 1 : 0);

    /// <summary>Two people at one device both read it.</summary>
    private static bool IsYou(EntityComponent player) =>
        player == TricksEntities.Find().GetLocalPlayer() && MatchOptions.TryFind() is not { IsPassAndPlay: true };

    private static string OneOf(TricksSuits suit) => L.LT(suit switch
    {
        TricksSuits.Bells => "table.one.bell",
        TricksSuits.Keys => "table.one.key",
        TricksSuits.Moons => "table.one.moon",
        _ => "table.one.hat",
    });
}
