using marro;
using ravirorade.wyl;
using Stage.Events;
using Stage.Input;
using tricks.match;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// Shows a card large exactly while that lies open on the table. The view goes within the call that covers the card or sends it
/// flying, so no picture gives a hand away. A shift within the hand doesn't disturb it.
/// </summary>
internal sealed class CardPreview : CardWyl
{
    /// <summary>The click was on this card and left it lying: its player may well want to read it.</summary>
    private bool wasClicked;

    private bool isWaiting;

    private CardView Card => field ??= GetAbove<CardView>()!;

    private RestingMouse RestingMouse => field ??= Finder.FindOrThrow<RestingMouse>();

    /// <summary>The mouse hasn't asked for it, or its player still reads what became of the last trick, which a power's words would cover.</summary>
    private bool IsTooEarly => RestingMouse.IsResting
        || (Card.data?.GetOne<CardData>() is { IsSpecialCard: true } && Finder.TryFind<Commentary>() is { HasNews: true });

    public override void OnPointerEnter(PointerEventData eventData)
    {
        base.OnPointerEnter(eventData);

        // After each release the pointer leaves and comes again within the frame.
        wasClicked = Mouse.WasReleased() && RestingMouse.IsNear(eventData.PressPosition);
    }

    protected override void start() => Card.Refreshed += FollowCard;

    protected override bool mayShow(UnitView card) => card is CardView { Look.IsCovered: false, currentPosition.MoveLayer: < MoveLayers.Moving };

    protected override void initWyl(PointerEventData? eventData)
    {
        isWaiting = eventData is { Id: < 0 } && !wasClicked && IsTooEarly;
        if (isWaiting)
            return;
        base.initWyl(eventData);

        // A finger that stayed to read doesn't mean to play.
        if (isShowing && eventData is { Id: >= 0 } finger)
            finger.MayClick = false;
    }

    protected override void updateWyl()
    {
        if (isWaiting && !IsTooEarly)
            Event_EndWyl();
    }

    /// <summary>One that came too early to show anything is closed as well: under a pointer that waits, it then opens anew.</summary>
    private void FollowCard()
    {
        wasClicked &= !Card.IsFlying;
        if (isShowing != mayShow(Card))
            Event_EndWyl();
    }
}
