namespace Stage;

/// <summary>
/// An authored connection: an operation of a component that is called when something happens. Target and operation are kept
/// apart, so that in a copy the wire leads to the target's counterpart.
/// </summary>
internal abstract class Wire
{
    protected abstract object Target { get; }

    /// <param name="argument">What the control itself has to say, such as the new text; none for a plain event.</param>
    public void Run(object? argument)
    {
        if (!Target.IsLive())
            return;
        try
        {
            Call(argument);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, Target);
        }
    }

    protected abstract void Call(object? argument);
}

internal sealed class PlainWire<T>(T target, Action<T> operation) : Wire where T : class
{
    protected override object Target => target;

    protected override void Call(object? argument) => operation(target);
}

internal sealed class FixedWire<T, TFixed>(T target, TFixed fixedArgument, Action<T, TFixed> operation) : Wire where T : class
{
    protected override object Target => target;

    protected override void Call(object? argument) => operation(target, fixedArgument);
}

internal sealed class ArgumentWire<T, TArgument>(T target, Action<T, TArgument> operation) : Wire where T : class
{
    protected override object Target => target;

    protected override void Call(object? argument) => operation(target, (TArgument)argument!);
}
