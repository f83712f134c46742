namespace Stage.UI;

/// <summary>A control with which the player sets a value.</summary>
public abstract class ValueControl<TValue> : Selectable
{
    /// <summary>Raised with every new value, also with one that code has set.</summary>
    [Authored]
    public WiredEvent<TValue> onChanged { get; } = new();
}

/// <summary>
/// Wires a control within a tree and hands it on as what it is:
/// <c>new Slider().Calls(sound, static (sound, volume) => sound.Volume = volume)</c>.
/// </summary>
/// <remarks>One for each kind of value, since C# can't tell that from the control's class.</remarks>
public static class ValueWiring
{
    public static TControl Calls<TControl, T>(this TControl control, T target, Action<T, bool> operation)
        where TControl : ValueControl<bool> where T : class => Wired(control, target, operation);

    public static TControl Calls<TControl, T>(this TControl control, T target, Action<T, int> operation)
        where TControl : ValueControl<int> where T : class => Wired(control, target, operation);

    public static TControl Calls<TControl, T>(this TControl control, T target, Action<T, float> operation)
        where TControl : ValueControl<float> where T : class => Wired(control, target, operation);

    public static TControl Calls<TControl, T>(this TControl control, T target, Action<T, string> operation)
        where TControl : ValueControl<string> where T : class => Wired(control, target, operation);

    private static TControl Wired<TControl, T, TValue>(TControl control, T target, Action<T, TValue> operation)
        where TControl : ValueControl<TValue> where T : class
    {
        control.onChanged.Call(target, operation);
        return control;
    }
}
