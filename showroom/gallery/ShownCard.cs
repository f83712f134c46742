/*
 * Builds cards that react to the pointer, and the single large view they share. Entering a card
 * raises it and starts a routine that waits, fills the view from the card's face and power, and
 * then shows it; leaving stops the routine and hides the view. A click switches the card between
 * chosen and the state it had before. BuildLargeView has to run first, because Build needs the
 * view it hands out.
 */
using System.Collections;
using Stage;
using Stage.Events;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk;
using tricks.vesk.enums;
using tricks.vesk.RankCards;
using Vesk.attributes;

namespace Tricks.Gallery;

/// <summary>Makes a card of the gallery answer the pointer: it rises, its large view follows, and a click chooses it.</summary>
internal sealed class ShownCard(TricksSuits suit, int rank, bool isGift, LargeCard largeView)
    : Component, IOnPointerEnter, IOnPointerExit, IOnClick
{
    /// <summary>
    /// Null until the pointer first enters, which is why leaving tests it.
    /// </summary>
    private Routine? waiting;
    /// <summary>
    /// Has a meaning only while the card is chosen.
    /// </summary>
    private CardState unchosen;

    private CardLook Look => Get<CardLook>()!;

    public static SceneObject Build(TricksSuits suit, int rank, LargeCard largeView, bool isGift = false) =>
        CardLook.Build(CardPictures.Face(suit, rank, isGift ? nameof(Gift) : null), TableLayers.OwnHand)
            .Named($"{(isGift ? nameof(Gift) : rank)} of {suit}")
            .With(new ShownCard(suit, rank, isGift, largeView));

    /// <summary>The one that all cards of a scene share, for its overlay.</summary>
    public static SceneObject BuildLargeView(out LargeCard largeView)
    {
        var card = LargeCard.Build().Its(out largeView);
        card.IsActive = false;
        return new SceneObject("Large view") { TableLook.TopOfLargeCard(), card };
    }

    public void OnPointerEnter(PointerEventData pointer)
    {
        Look.IsHovered = true;
        waiting = StartRoutine(ShowLarge());
    }

    public void OnPointerExit(PointerEventData pointer)
    {
        Look.IsHovered = false;
        // Without this a pointer that left during the wait would still bring up the large view
        // afterwards.
        waiting?.Stop();
        largeView.gameObject.IsActive = false;
    }

    public void OnClick(PointerEventData pointer)
    {
        // A playable card becomes chosen and its old state is kept; the next click makes it
        // playable again. The right side of the swap is read before anything is written, so the
        // old state is not lost. A card that is not playable matches neither branch and stays as
        // it is.
        if (Look.State == CardState.Chosen)
            Look.State = unchosen;
        else if (Look.State != CardState.NotPlayable)
            (unchosen, Look.State) = (Look.State, CardState.Chosen);
    }

    private IEnumerator ShowLarge()
    {
        yield return Wait.Seconds(Timing.PointerRestsBeforeLargeView);
        var (power, description) = Power();
        (largeView.Face.Sprite, largeView.Title.Text, largeView.Text.Text) = (Look.Face, power, description);
        largeView.HasPower = !string.IsNullOrEmpty(power);
        // Comes last, so that the view never appears with the words of the card shown before.
        largeView.gameObject.IsActive = true;
    }

    /// <summary>
    /// For a gift the rank plays no part. A Monarch's description depends on its suit, so it is
    /// asked for by suit, while the others carry theirs as an attribute.
    /// </summary>
    private (string? Name, string? Description) Power()
    {
        var kind = isGift ? Gift.Instance : TricksArchetypes.StandardArchByRank(rank);
        var description = kind is Monarch ? Monarch.DescriptionFor(suit) : kind.GetAttribute(JYAttributes.Description).Value;
        return (kind.GetAttribute(CoreAttributes.Name).Value, description);
    }
}
