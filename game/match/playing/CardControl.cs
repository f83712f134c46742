using marro;
using ravirorade.match.input;
using ravirorade.match.selection;
using Stage;
using Stage.Events;
using Stage.UI;
using Tricks.Skins;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>
/// A card as pointer and keys know it. It is usable while it lies open, whether it may be played or only be read. Under the pointer
/// only a card of the hand rises.
/// </summary>
internal sealed class CardControl : Selectable, IOnCreated, IOnControlChanged, IOnSubmit
{
    private EntityView? pile;
    private int frameOfLastLook = -1;

    public CardView Card => field ??= GetAbove<CardView>()!;

    public EntityComponent? Entity => Card.data;

    /// <summary>The near one: the other hand is never open.</summary>
    public bool IsInHand => Card.parent is HandView;

    public bool IsOffered => Card.EntityId() is { } id && Finder.FindOrThrow<ZOVSelectionResponder>().EntityIsSelectable(id);

    /// <summary>A press is no reason to move the focus that keys will come back to.</summary>
    protected override bool SelectsItself => false;

    public void OnCreated() => Card.Refreshed += FollowCard;

    public override void OnActivated()
    {
        base.OnActivated();
        FollowCard();
    }

    public override void OnPointerDown(PointerEventData pointer)
    {
        base.OnPointerDown(pointer);
        Finder.FindOrThrow<DoubleClickGuard>().Check(gameObject, pointer, isFinal: true);
    }

    public override void OnPointerUp(PointerEventData pointer)
    {
        base.OnPointerUp(pointer);
        if (Finder.FindOrThrow<RaisingPress>().Was(pointer))
            pointer.MayClick = false;
    }

    /// <summary>Its power may ask for another card at once.</summary>
    public void OnSubmit(EventData submit)
    {
        if (IsOffered)
            DoubleClickGuard.HoldKeys(DoubleClickGuard.SecondsBeforeFinalOne);
    }

    public void OnControlChanged(ControlState state)
    {
        var look = Card.Look;
        var wasLookedAt = look.IsHovered || look.HasFocus;
        look.IsHovered = state.IsHovered && IsInHand && DraggableCard.CurrentlyDraggedCard is null;
        var hadFocus = look.HasFocus;
        look.HasFocus = state.IsFocused && !state.IsDisabled;
        if (look.HasFocus != hadFocus && look.LiesFlat)
            Card.Refresh();

        // After each release the pointer leaves and comes again within the frame.
        if (wasLookedAt)
            frameOfLastLook = Clock.FrameNumber;
        else if ((look.IsHovered || look.HasFocus) && frameOfLastLook != Clock.FrameNumber)
            GameSounds.Play(GameSounds.Hover);
    }

    private void FollowCard()
    {
        var liesOpen = Card is { data: not null, Layer: ViewLayers.Default, IsFlying: false, Look.IsCovered: false };
        if (liesOpen == Interactable && pile == Card.parent)
            return;
        (Interactable, pile) = (liesOpen, Card.parent);
        Finder.TryFind<TableKeys>()?.MarkChanged();
    }
}
