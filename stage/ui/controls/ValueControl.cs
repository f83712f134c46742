namespace Stage.UI;

/// <summary>A control with which the player sets a value.</summary>
public abstract class ValueControl<TValue> : Selectable
{
    /// <summary>Raised with every new value, also with one that code has set.</summary>
    [Authored]
    public WiredEvent<TValue> onChanged { get; } = new();

    /// <summary>
    /// Wires it within a tree: <c>new Slider().Calls(sound, static (sound, volume) => sound.Volume = volume)</c>.
    /// </summary>
    public ValueControl<TValue> Calls<T>(T target, Action<T, TValue> operation) where T : class
    {
        onChanged.Call(target, operation);
        return this;
    }
}
