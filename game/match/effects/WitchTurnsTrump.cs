using Stage;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>Shows why a lone Witch wins: the ground behind her becomes that of trump. One who stands on it already has nothing to show.</summary>
internal sealed class WitchTurnsTrump : EffectOnCard
{
    [Authored]
    public TricksSuits Trump { get; init; }

    protected override bool HasAnythingToShow => base.HasAnythingToShow && Suit != Trump;

    public void Wipe() => Card.OrNone()?.Look.WipeTo(CardPictures.LoneWitch(Suit, Trump));
}
