using System.Collections;
using Stage.Events;
using Stage.Input;

namespace Stage.UI;

/// <summary>
/// What all controls share: they can be hovered, pressed, selected and disabled, and keys lead from one to the next.
/// A control has no look of its own; it tells every <see cref="IOnControlChanged"/> on its object.
/// Pointers find it by a graphic on its object or below.
/// </summary>
public class Selectable : Component, IOnActivated, IOnDeactivated, IOnParentChanged, IOnCanvasGroupChanged,
    IOnPointerEnter, IOnPointerExit, IOnPointerDown, IOnPointerUp, IOnSelected, IOnDeselected, IOnMove
{
    private const float FlashSeconds = 0.1f;

    private static readonly List<Selectable> Active = [];
    private static readonly Sender<IOnControlChanged, ControlState> TellLooks = new((look, state) => look.OnControlChanged(state));

    private bool isActivated;
    private bool isPointerInside;
    private bool isPointerDown;
    private int flashes;

    /// <summary>Those that are active and enabled, usable or not.</summary>
    public static IReadOnlyList<Selectable> All => Active;

    /// <summary>Its own flag; see <see cref="IsUsable"/>.</summary>
    [Authored]
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
        }
    } = true;

    [Authored]
    public Navigation Navigation { get; set; }

    /// <summary>Active, enabled and interactable, and no canvas group above it says otherwise.</summary>
    public bool IsUsable => Interactable && IsActiveAndEnabled && CanvasGroup.AllowsInteraction(transform);

    public bool IsSelected => EventSystem.Current?.Selected is { } selected && selected == Owner;

    /// <summary>The view that has scrolled it wholly out of sight, if any has.</summary>
    public ScrollView? ScrolledAwayIn =>
        GetAbove<ScrollView>() is { Content: { } content } view
        && transform.IsAtOrBelow(content)
        && !ScreenPlaces.AreaOf(view.Viewport.gameObject).Overlaps(ScreenPlaces.AreaOf(gameObject))
            ? view
            : null;

    /// <summary>As its looks were last told.</summary>
    public ControlState State { get; private set; }

    /// <summary>A control that follows the pointer stays pressed when that slips off it; a button springs back.</summary>
    protected virtual bool StaysPressedOutside => false;

    /// <summary>When a pointer goes down on it.</summary>
    protected virtual bool SelectsItself => true;

    public void Select(EventData? cause = null) => EventSystem.Current?.Select(gameObject, cause);

    /// <summary>Where its <see cref="Navigation"/> leads, or none. A named control is given as it is, usable or not.</summary>
    public Selectable? FindNeighbour(MoveDirection direction) =>
        Navigation.Searches(direction) ? Neighbours.Find(this, direction)
        : Navigation.Mode == NavigationMode.Explicit ? Navigation.NamedTowards(direction).OrNone()
        : null;

    public virtual void OnActivated()
    {
        Active.Add(this);
        isActivated = true;
        TellLooks.To(gameObject, State = FindState());
    }

    public virtual void OnDeactivated()
    {
        Active.Remove(this);
        isActivated = isPointerInside = isPointerDown = false;
        if (IsSelected)
            EventSystem.Current!.Select(null);
        TellLooks.To(gameObject, State = FindState());
    }

    public virtual void OnPointerEnter(PointerEventData pointer)
    {
        isPointerInside = true;
        RefreshState();
    }

    public virtual void OnPointerExit(PointerEventData pointer)
    {
        isPointerInside = false;
        RefreshState();
    }

    public virtual void OnPointerDown(PointerEventData pointer)
    {
        if (!Accepts(pointer))
            return;
        isPointerInside = isPointerDown = true;
        if (SelectsItself)
            Select(pointer);
        RefreshState();
    }

    public virtual void OnPointerUp(PointerEventData pointer)
    {
        if (pointer.Button != PointerButton.Left)
            return;
        isPointerDown = false;
        RefreshState();
    }

    public virtual void OnSelected(EventData cause)
    {
        RefreshState();
        if (Devices.IsSteeringByKeys && transform is RectangleTransform rectangle && GetAbove<ScrollView>() is { FollowsSelection: true } view)
            view.Reveal(rectangle);
    }

    public virtual void OnDeselected(EventData cause) => RefreshState();

    public virtual void OnMove(MoveEventData move)
    {
        if (FindNeighbour(move.Direction) is not { IsUsable: true } next)
            return;
        next.Select(move);
        move.Use();
    }

    void IOnParentChanged.OnParentChanged() => RefreshState();

    void IOnCanvasGroupChanged.OnCanvasGroupChanged() => RefreshState();

    /// <summary>Tells the looks, if anything has changed. For derived controls whose <see cref="FindState"/> knows more.</summary>
    protected internal void RefreshState()
    {
        if (isActivated && FindState() is var state && state != State)
            TellLooks.To(gameObject, State = state);
    }

    protected virtual ControlState FindState()
    {
        var (isUsable, isSelected) = (IsUsable, IsSelected);
        return new ControlState
        {
            IsHovered = isUsable && isPointerInside,
            IsPressed = isUsable && (flashes > 0 || (isPointerDown && (isPointerInside || StaysPressedOutside))),
            IsSelected = isSelected,
            IsFocused = isSelected && Devices.IsSteeringByKeys,
            IsDisabled = !isUsable,
        };
    }

    /// <summary>Controls answer to the left button and to fingers, while they are usable.</summary>
    protected bool Accepts(PointerEventData pointer) => pointer.Button == PointerButton.Left && IsUsable;

    /// <summary>Marks a submit as used and looks pressed for a moment, if the control is usable.</summary>
    protected bool TakeSubmit(EventData submit)
    {
        if (!IsUsable)
            return false;
        submit.Use();
        StartRoutine(Flash());
        return true;
    }

    private IEnumerator Flash()
    {
        flashes++;
        RefreshState();
        yield return Wait.RealSeconds(FlashSeconds);
        flashes--;
        RefreshState();
    }
}
