namespace Stage;

/// <summary>
/// Something that happens on a component, such as a click. Scenes and templates wire it to operations of other components;
/// code adds listeners. The two are kept apart: a copy takes over the wires only, and <see cref="RemoveAll"/> leaves them.
/// </summary>
public sealed class WiredEvent
{
    [Authored] private readonly List<Wire> wires = [];
    private Action? listeners;

    /// <summary>Wires an operation: <c>onClick.Call(menu, static menu => menu.GoBack())</c>.</summary>
    public WiredEvent Call<T>(T target, Action<T> operation) where T : class
    {
        wires.Add(new PlainWire<T>(target, Operations.Checked(operation)));
        return this;
    }

    /// <summary>Wires an operation with a fixed argument: <c>onClick.Call(tray, i, static (tray, i) => tray.Select(i))</c>.</summary>
    public WiredEvent Call<T, TFixed>(T target, TFixed argument, Action<T, TFixed> operation) where T : class
    {
        wires.Add(new FixedWire<T, TFixed>(target, argument, Operations.Checked(operation)));
        return this;
    }

    public void Add(Action listener) => listeners += listener;

    public void Remove(Action listener) => listeners -= listener;

    /// <summary>Removes what code added.</summary>
    public void RemoveAll() => listeners = null;

    /// <summary>Calls the wires, then the listeners. One that fails is logged, and the others are called all the same.</summary>
    public void Raise()
    {
        for (var i = 0; i < wires.Count; i++)
            wires[i].Run(null);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Callback.Run(listener);
    }
}
