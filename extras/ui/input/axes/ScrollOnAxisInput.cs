using Stage;
using Stage.Events;
using Stage.UI;

namespace zyv.core.input;

/// <summary>Scrolls the view on or below its object by a stick, in every context that lets global actions run.</summary>
public class ScrollOnAxisInput : RegisterGlobalInputFunction, IOnStarted
{
    /// <summary>In each frame at full deflection, in the units of the content.</summary>
    [Authored]
    public float scrollMaxSpeed = 25;

    [Authored] public Axis scrollAxis = Axis.Vertical;

    private AxisScrolling? scrolling;

    public void OnStarted() => scrolling = AxisScrolling.Find(this, scrollAxis);

    public void Scroll() => executeFunction();

    protected override void executeFunction() => scrolling?.Step(inputId, scrollMaxSpeed);
}

/// <summary>Also tells when a pointer scrolls its object.</summary>
public sealed class ScrollOnAxisInputGlobal : ScrollOnAxisInput, IOnDrag, IOnScroll
{
    [Authored] public readonly WiredEvent OnDragOrScrolled = new();

    public void Invoke() => OnDragOrScrolled.Raise();

    public void OnDrag(PointerEventData pointer) => Invoke();

    public void OnScroll(PointerEventData pointer) => Invoke();
}

/// <summary>A <see cref="ScrollOnAxisInputGlobal"/> whose stick works only while its screen has the keys.</summary>
public sealed class ScrollOnAxisInputContext : RegisterContextInputFunction, IOnStarted, IOnDrag, IOnScroll
{
    /// <inheritdoc cref="ScrollOnAxisInput.scrollMaxSpeed"/>
    [Authored]
    public float scrollMaxSpeed = 25;

    [Authored] public Axis scrollAxis = Axis.Vertical;
    [Authored] public readonly WiredEvent OnDragOrScrolled = new();

    private AxisScrolling? scrolling;

    public void OnStarted() => scrolling = AxisScrolling.Find(this, scrollAxis);

    public void Scroll() => executeFunction();

    public void Invoke() => OnDragOrScrolled.Raise();

    public void OnDrag(PointerEventData pointer) => Invoke();

    public void OnScroll(PointerEventData pointer) => Invoke();

    protected override void executeFunction() => scrolling?.Step(inputId, scrollMaxSpeed);
}
