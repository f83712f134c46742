using Stage.Events;

namespace Stage.UI;

/// <summary>Does something when it is clicked, tapped or submitted.</summary>
public class Button : Selectable, IOnClick, IOnSubmit
{
    [Authored]
    public WiredEvent onClick { get; } = new();

    /// <summary>Wires it within a tree: <c>new Button().Calls(menu, static menu => menu.GoBack())</c>.</summary>
    public Button Calls<T>(T target, Action<T> operation) where T : class
    {
        onClick.Call(target, operation);
        return this;
    }

    /// <inheritdoc cref="WiredEvent.Call{T, TFixed}(T, TFixed, Action{T, TFixed})"/>
    public Button Calls<T, TFixed>(T target, TFixed argument, Action<T, TFixed> operation) where T : class
    {
        onClick.Call(target, argument, operation);
        return this;
    }

    /// <summary>For an operation that needs nothing from the tree: <c>new Button().Calls(Credits.Show)</c>.</summary>
    public Button Calls(Action operation) => Calls(this, Operations.Checked(operation), static (_, operation) => operation());

    public virtual void OnClick(PointerEventData pointer)
    {
        if (Accepts(pointer))
            onClick.Raise();
    }

    public virtual void OnSubmit(EventData submit)
    {
        if (TakeSubmit(submit))
            onClick.Raise();
    }
}
