using marro;
using ravirorade.wyl;
using Stage.Events;

namespace Tricks.Matches;

/// <summary>
/// Shows a card large exactly while that lies open on the table. The view goes within the call that covers the card or sends it
/// flying, so no picture gives a hand away. A shift within the hand doesn't disturb it.
/// </summary>
internal sealed class CardPreview : CardWyl
{
    private CardView Card => field ??= GetAbove<CardView>()!;

    protected override void start() => Card.Refreshed += FollowCard;

    protected override bool mayShow(UnitView card) => card is CardView { Look.IsCovered: false, currentPosition.MoveLayer: < MoveLayers.Moving };

    protected override void initWyl(PointerEventData? eventData)
    {
        base.initWyl(eventData);

        // A finger that stayed to read doesn't mean to play.
        if (isShowing && eventData is { Id: >= 0 } finger)
            finger.MayClick = false;
    }

    /// <summary>One that came too early to show anything is closed as well: under a pointer that waits, it then opens anew.</summary>
    private void FollowCard()
    {
        if (isShowing != mayShow(Card))
            Event_EndWyl();
    }
}
