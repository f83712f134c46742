using marro;
using Tricks.Table;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.utils.localization;

namespace Tricks.Matches;

/// <summary>Beside a pile: keeps the piece of the table that it lies on true of the cards that have arrived.</summary>
internal abstract class PileNote : ContainerViewObserver
{
    protected IEnumerable<CardView> Landed => parent!.views.OfType<CardView>().Where(card => !card.IsFlying);

    public override void OnStarted()
    {
        base.OnStarted();
        DirtyUpdate();
    }
}

/// <summary>The height of the stack, and its number.</summary>
internal sealed class DeckCount : PileNote
{
    public override void DirtyUpdate()
    {
        var cards = Landed.Count();
        GetAbove<Deck>()!.Show(cards, TableWords.Cards(cards));
    }
}

/// <summary>The halo of the decree, and the chip below it.</summary>
internal sealed class TrumpChip : PileNote
{
    public override void DirtyUpdate() =>
        GetAbove<Decree>()!.Show(Landed.FirstOrDefault()?.data?.GetOne<CardData>().Suit ?? TricksSuits.Invalid, L.LT("table.trump"));
}

/// <summary>Takes the outline of a place away from under its card.</summary>
internal sealed class PlaceOutline : PileNote
{
    public override void DirtyUpdate() => GetAbove<CardPlace>()!.IsTaken = Landed.Any();
}

/// <summary>Each player has a place of their own, so only this tag tells which of two cards was led.</summary>
internal sealed class LeadNote : PileNote
{
    public override void DirtyUpdate() => GetAbove<CardPlace>()!.LeadTag.IsActive =
        Landed.Any() && parent!.data?.Parent is { } player && player.IsLeader();
}

/// <summary>Under a card in play there is room for two short lines, not for the whole text of its power. They wait for the landing.</summary>
internal sealed class PowerInShort : InPlayCardDescriptionRenderer
{
    protected override void show(CardData? card) => base.show(parent?.views is [CardView { IsFlying: true }] ? null : card);

    protected override string describe(CardData card) => HasPower(card.SpecialCardName!) ? TableWords.PowerInShort(card.SpecialCardName!) : "";

    /// <summary>A Monarch that follows has none, and the last trick leaves no hand for most of the others to act on.</summary>
    private bool HasPower(string card) => card switch
    {
        nameof(Treasure) or nameof(Witch) => true,
        _ when parent!.data!.IsLastTrick() => false,
        nameof(Monarch) => parent!.data!.Parent!.IsLeader(),
        _ => true,
    };
}
