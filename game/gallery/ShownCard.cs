/*
 * Lets a gallery card react to the pointer without a match behind it. Entering raises the card and
 * starts a routine that shows the large view after a delay; leaving stops the routine and undoes
 * both. A click switches the card between chosen and its earlier state. The large view is passed
 * in from outside, so several cards can share one.
 */
using System.Collections;
using Stage;
using Stage.Events;
using Tricks.Skins;
using Tricks.Table;
using tricks.vesk.enums;

namespace Tricks.Gallery;

/// <summary>Makes a card of the gallery answer the pointer: it rises, its large view follows, and a click chooses it.</summary>
internal sealed class ShownCard(TricksSuits suit, int rank, bool isGift, LargeCard largeView)
    : Component, IOnPointerEnter, IOnPointerExit, IOnClick
{
    /// <summary>
    /// The latest run of ShowLarge, kept so that leaving can stop it while it still waits. Null
    /// until the pointer first enters.
    /// </summary>
    private Routine? waiting;
    /// <summary>
    /// The state before the card was chosen, which the next click gives back. It is read only while
    /// the card is Chosen.
    /// </summary>
    private CardState unchosen;

    private CardLook Look => Get<CardLook>()!;

    public static SceneObject Build(TricksSuits suit, int rank, LargeCard largeView, bool isGift = false) =>
        CardLook.Build(CardPictures.Face(suit, rank, isGift ? CardPictures.Gift : null), TableLayers.OwnHand)
            .Named($"{(isGift ? CardPictures.Gift : rank)} of {suit}")
            .With(new ShownCard(suit, rank, isGift, largeView));

    public void OnPointerEnter(PointerEventData pointer)
    {
        Look.IsHovered = true;
        waiting = StartRoutine(ShowLarge());
    }

    /// <summary>
    /// The routine must be stopped, or a card left before the delay is over would still open its
    /// large view and veil the table, with no exit to follow that takes them away.
    /// </summary>
    public void OnPointerExit(PointerEventData pointer)
    {
        Look.IsHovered = false;
        waiting?.Stop();
        largeView.Hide();
        Veil(false);
    }

    /// <summary>
    /// A Playable card becomes Chosen and, on the next click, Playable again; a NotPlayable one
    /// ignores clicks. The tuple reads the old state before it writes the new one, so unchosen gets
    /// Playable and not Chosen.
    /// </summary>
    public void OnClick(PointerEventData pointer)
    {
        if (Look.State == CardState.Chosen)
            Look.State = unchosen;
        else if (Look.State != CardState.NotPlayable)
            (unchosen, Look.State) = (Look.State, CardState.Chosen);
    }

    private IEnumerator ShowLarge()
    {
        yield return Wait.Seconds(LargeCard.SecondsBeforeShown);
        var (power, description) = Power();
        largeView.Show(Look.Face!, power, description);
        largeView.MoveOver(Camera.Main!.WorldToScreenPoint(transform.Position).XY);
        Veil(true);
    }

    private void Veil(bool isVeiled)
    {
        if (GetAbove<TableLook>() is { } table)
            table.IsVeiled = isVeiled;
    }

    /// <summary>
    /// Only the odd ranks from 1 to 11 have a power; any other gives null for both name and
    /// description. The gift's case must stand before the plain 7, which would otherwise match
    /// first.
    /// </summary>
    private (string? Name, string? Description) Power() => rank switch
    {
        1 => ("Swan", "If you lose the trick with it, you lead the next one."),
        3 => ("Quorl", "You may exchange a card of your hand with the decree."),
        5 => ("Woodcutter", "Draw a card, then put one under the deck."),
        7 when isGift => ("Gift", "Each player gives a card to the other."),
        7 => ("Treasure", "Whoever takes the trick gets a point for it."),
        9 => ("Witch", "If she is the only 9 in the trick, she counts as trump."),
        11 => ("Monarch", $"When you lead her, the other player must answer with the Swan or the highest of {Chips.InText(suit, $"{suit}")}"),
        _ => default,
    };
}
