/*
 * Turns pointer and key events into choices of entities and into drags, one drag at a time. A
 * click or submit climbs from the object hit to its EntityView and offers that entity's id to the
 * responder, whose answer picks the click effect. A drag lives in currentDrag and dragPointer,
 * which are set together once StartDrag agrees and cleared together in EndDrag.
 */
using marro;
using ravirorade.match.behaviours;
using ravirorade.match.render;
using ravirorade.match.selection;
using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core;

namespace ravirorade.match.input;

/// <summary>
/// Brings clicks and submits on a view to the <see cref="ZOVSelectionResponder"/>, and drags to the <see cref="IDraggable"/> under the
/// press. Only the left button and fingers count. A submit doesn't rise, so whatever keys can select needs one on its own object.
/// </summary>
public sealed class PlaymatPhysicsInput : Component, IOnStarted, IOnDeactivated, IOnClick, IOnDragBegun, IOnDrag, IOnDragEnded, IOnSubmit
{
    /// <summary>Without one, the main camera of the <see cref="KeyGrip"/>, or else the scene's.</summary>
    [Authored]
    public Camera? targetCamera;

    private ZOVEntitiesProvider? entitiesProvider;
    private IDraggable? currentDrag;
    private PointerEventData? dragPointer;

    /// <summary>
    /// Stays true if the dragged object is destroyed, until its pointer's drag ends or this
    /// component is deactivated.
    /// </summary>
    public bool IsDragging => currentDrag is not null;

    private ZOVSelectionResponder selectionResponder => field ??= Finder.FindOrThrow<ZOVSelectionResponder>();

    private bool IsMatchThere => entitiesProvider is { Initialized: true };

    public void OnStarted() => entitiesProvider = Finder.FindOrThrow<ZOVEntitiesProvider>();

    public void OnClick(PointerEventData pointer)
    {
        // A pointer that is still dragging is refused, so that letting go of a card isn't also
        // taken as a click on it.
        if (pointer is not { Button: PointerButton.Left, IsDragging: false, RawPressed: { } pressed }
            || !IsMatchThere || !CanvasGroup.AllowsInteraction(pressed.transform))
            return;

        var view = pressed.GetAbove<EntityView>();
        // A card in the hand pile, whose DraggableCard disallows selecting by click, submits
        // nothing here and gets the effect for a click that chose nothing.
        var wasSelection = view is not null && !IsOnlyForDragging(pressed, view) && Submit(view);
        if (wasSelection)
            pressed.GetAbove<VornClickEventPlaySound>()?.PlayClick();
        pressed.GetAbove<ClickFXAnimator>()?.HandleClickEvent(pointer, wasSelection);
    }

    public void OnSubmit(EventData submit)
    {
        if (!IsMatchThere || EventSystem.Current?.Selected is not { } selected || selected.GetAbove<EntityView>() is not { } view)
            return;
        submit.Use();
        selected.GetAbove<VornClickEventPlaySound>()?.PlayClick();
        var wasSelection = Submit(view);
        selected.GetAbove<ClickFXAnimator>()?.HandleClickEvent(submit, wasSelection);
    }

    public void OnDragBegun(PointerEventData pointer)
    {
        if (IsDragging || pointer.Button != PointerButton.Left || pointer.RawPressed.OrNone()?.GetAbove<IDraggable>() is not { } draggable)
            return;
        // After a refusal both fields stay null, so the rest of this pointer's drag is ignored.
        if (!draggable.StartDrag(targetCamera.OrNone() ?? Finder.TryFind<KeyGrip>()?.MainCamera.OrNone() ?? Camera.Main!, pointer))
            return;
        (currentDrag, dragPointer) = (draggable, pointer);
        draggable.gameObject.Get<VornClickEventPlaySound>()?.PlayStartDrag();
    }

    public void OnDrag(PointerEventData pointer)
    {
        if (pointer == dragPointer)
            currentDrag.OrNone()?.UpdateDrag(pointer);
    }

    public void OnDragEnded(PointerEventData pointer)
    {
        if (pointer == dragPointer)
            EndDrag(pointer);
    }

    /// <summary>It won't hear the drag's end.</summary>
    public void OnDeactivated()
    {
        // Marked as abandoned, the drag makes DraggableCard choose nothing, and the card goes
        // back.
        if (dragPointer is not null)
            EndDrag(new PointerEventData(dragPointer.Id) { IsAbandoned = true });
    }

    private bool Submit(EntityView view) => view.EntityId() is { } id && selectionResponder.AttemptSubmitSelection(id);

    private void EndDrag(PointerEventData pointer)
    {
        // The fields are cleared before StopDrag runs, so if that deactivates this component,
        // OnDeactivated finds no drag to end twice.
        var dragged = currentDrag.OrNone();
        (currentDrag, dragPointer) = (null, null);
        if (dragged is null)
            return;
        dragged.StopDrag(pointer);
        dragged.gameObject.Get<VornClickEventPlaySound>()?.PlayStopDrag();
    }

    /// <summary>
    /// A draggable above the view doesn't count: it may carry the view along, but the view can
    /// still be clicked.
    /// </summary>
    private static bool IsOnlyForDragging(SceneObject pressed, EntityView view) =>
        pressed.GetAbove<IDraggable>() is { AllowSelectOnClick: false } draggable && draggable.transform.IsAtOrBelow(view.t);
}
