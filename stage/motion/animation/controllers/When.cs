namespace Stage.Animation;

/// <summary>A condition of a transition. A parameter that it names and the controller doesn't know yet is added to it.</summary>
public sealed class When
{
    private readonly Func<ParameterValue, bool>? test;

    private When(AnimatorParameter? parameter, Func<ParameterValue, bool>? test) => (Parameter, this.test) = (parameter, test);

    /// <summary>The state's clip has played to its end; one that loops, at the end of each lap.</summary>
    public static When Ended { get; } = new(null, null);

    internal AnimatorParameter? Parameter { get; }

    public static When On(string flag) => new(new(flag, ParameterKind.Bool), static flag => flag.Number != 0);

    public static When Off(string flag) => new(new(flag, ParameterKind.Bool), static flag => flag.Number == 0);

    /// <summary>The flag was set since the state began, be it to the value that it had.</summary>
    public static When Set(string flag) => new(new(flag, ParameterKind.Bool), static flag => flag.WasSet);

    /// <summary>The transition uses the trigger up.</summary>
    public static When Triggered(string trigger) => new(new(trigger, ParameterKind.Trigger), static trigger => trigger.Number != 0);

    public static When Is(string parameter, int value) => new(new(parameter, ParameterKind.Int), given => given.Number == value);

    public static When Above(string parameter, float limit) => new(new(parameter, ParameterKind.Float), given => given.Number > limit);

    public static When Below(string parameter, float limit) => new(new(parameter, ParameterKind.Float), given => given.Number < limit);

    internal bool Holds(ParameterValues values, bool hasClipEnded) => Parameter is null ? hasClipEnded : test!(values[Parameter.Hash]);
}
