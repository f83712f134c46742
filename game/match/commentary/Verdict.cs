using System.Globalization;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>Words for a finished trick, as markup: who takes it, why, and what its powers bring.</summary>
internal sealed class Verdict
{
    private readonly bool makesRoundLast;

    /// <param name="deed">The latest of the round. It is told if its Quorl has followed: nothing else has had the time to.</param>
    public Verdict(FinishedTrick trick, QuorlsDeed? deed = null)
    {
        (Trick, makesRoundLast) = (trick, LastRound.IsDecidedBy(trick));
        var isWonByNewDecree = deed is { HasEndedTrick: true, HasExchanged: true } && trick.IsWonByTrump;
        var isWonByNewTrump = isWonByNewDecree && deed!.HasChangedTrump;
        var reason = isWonByNewDecree
            ? TableWords.Prompt(isWonByNewTrump ? "table.why.newtrump" : "table.why.sametrump", trick.Winning.Suit)
            : trick.Reason(suit => Chips.InText(trick.Winning.Suit, suit));

        List<string> sentences = [IsYou(trick.Taker) ? L.LT("table.taken.you", reason) : L.LT("table.taken.name", NameOf(trick.Taker), reason)];
        if (deed is { HasEndedTrick: true } && !isWonByNewTrump && !IsYou(deed.Player))
            sentences.Add(isWonByNewDecree ? L.LT("table.decree.exchanged", NameOf(deed.Player)) : deed.Words);
        sentences.AddRange(Consequences);

        Words = string.Join(". ", sentences);
        Extras = sentences.Count - 1 + (isWonByNewDecree || !trick.IsPlain ? 1 : 0);
    }

    public FinishedTrick Trick { get; }

    public string Words { get; }

    /// <summary>What there is to read besides the taker and a plain reason.</summary>
    public int Extras { get; }

    /// <summary>The two cards, for when they are gathered.</summary>
    public string InCards => L.LT("table.previous", InCard(Trick.Winning), InCard(Trick.Losing));

    /// <summary>For when the trick is gathered. It has no chip, which would be taken for the suit to follow.</summary>
    public string InThePast
    {
        get
        {
            var reason = Trick.Reason(static suit => suit);
            var taken = IsYou(Trick.Taker) ? L.LT("table.took.you", reason) : L.LT("table.took.name", ShortNameOf(Trick.Taker), reason);
            return Consequences.Any() ? $"{taken}<br>{string.Join(". ", Consequences)}" : taken;
        }
    }

    private IEnumerable<string> Consequences
    {
        get
        {
            if (Trick.HasTwoWitches)
                yield return L.LT("table.taken.witches");
            if (Trick.Treasures > 0)
                yield return L.LT(Trick.Treasures == 1 ? "table.taken.treasure" : "table.taken.treasures");
            if (makesRoundLast)
                yield return L.LT("table.taken.goal");
            if (Trick.NextLeader != Trick.Taker)
                yield return IsYou(Trick.Loser) ? L.LT("table.taken.swan.you") : L.LT("table.taken.swan.name", NameOf(Trick.Loser));
        }
    }

    public static string NameOf(EntityComponent player) => Markup.Escape(player.GetOne<PlayerData>().Name);

    /// <summary>For the note beside the table, whose lines are short.</summary>
    private static string ShortNameOf(EntityComponent player)
    {
        const int most = 10;
        var name = new StringInfo(player.GetOne<PlayerData>().Name);
        return Markup.Escape(name.LengthInTextElements > most + 1 ? $"{name.SubstringByTextElements(0, most)}…" : name.String);
    }

    private static string InCard(CardData card) => Chips.InText(card.Suit, $"{card.Rank}");

    /// <summary>Two people at one device both read it.</summary>
    private static bool IsYou(EntityComponent player) =>
        player == TricksEntities.Find().GetLocalPlayer() && MatchOptions.TryFind() is not { IsPassAndPlay: true };
}
