namespace Stage;

/// <summary>A <see cref="WiredEvent"/> whose control has something to say, such as the text that was entered.</summary>
public class WiredEvent<TArgument>
{
    [Authored] private readonly List<Wire> wires = [];
    private Action<TArgument>? listeners;

    /// <inheritdoc cref="WiredEvent.Call{T}(T, Action{T})"/>
    public WiredEvent<TArgument> Call<T>(T target, Action<T> operation) where T : class
    {
        wires.Add(new PlainWire<T>(target, Operations.Checked(operation)));
        return this;
    }

    /// <summary>Wires an operation that takes the control's own argument: <c>onChanged.Call(sound, static (sound, volume) => sound.Volume = volume)</c>.</summary>
    public WiredEvent<TArgument> Call<T>(T target, Action<T, TArgument> operation) where T : class
    {
        wires.Add(new ArgumentWire<T, TArgument>(target, Operations.Checked(operation)));
        return this;
    }

    /// <inheritdoc cref="WiredEvent.Call{T, TFixed}(T, TFixed, Action{T, TFixed})"/>
    public WiredEvent<TArgument> Call<T, TFixed>(T target, TFixed argument, Action<T, TFixed> operation) where T : class
    {
        wires.Add(new FixedWire<T, TFixed>(target, argument, Operations.Checked(operation)));
        return this;
    }

    public void Add(Action<TArgument> listener) => listeners += listener;

    public void Remove(Action<TArgument> listener) => listeners -= listener;

    /// <inheritdoc cref="WiredEvent.RemoveAll"/>
    public void RemoveAll() => listeners = null;

    /// <inheritdoc cref="WiredEvent.Raise"/>
    public void Raise(TArgument argument)
    {
        for (var i = 0; i < wires.Count; i++)
            wires[i].Run(argument);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener(argument);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
