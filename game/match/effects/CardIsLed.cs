namespace Tricks.Matches;

/// <summary>
/// Only the first card of a trick makes waves. Those of the second would be taken for the light of the winner, which comes with them.
/// Its rig holds the match up in the last trick alone, which nobody is asked for and which would pass unseen.
/// </summary>
internal sealed class CardIsLed : EffectOnCard
{
    protected override bool HasAnythingToShow => base.HasAnythingToShow && CardsInPlay().Length < 2;

    protected override bool HoldsMatch => Card!.data!.IsLastTrick();
}
