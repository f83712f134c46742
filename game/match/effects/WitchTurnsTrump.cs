using Stage;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>Shows why a lone Witch wins: she takes the colours of trump. One who wears them already has nothing to show.</summary>
internal sealed class WitchTurnsTrump : EffectOnCard
{
    private const int RankOfWitch = 9;

    [Authored]
    public TricksSuits Trump { get; init; }

    protected override bool HasAnythingToShow => base.HasAnythingToShow && Suit != Trump;

    public void Wipe() => Card.OrNone()?.Look.WipeTo(CardPictures.Face(Trump, RankOfWitch));
}
