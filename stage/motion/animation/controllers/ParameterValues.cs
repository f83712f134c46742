namespace Stage.Animation;

internal readonly record struct ParameterValue(double Number, bool WasSet = false);

/// <summary>What the parameters of a controller are on one animator. There are few, so they are searched, not hashed.</summary>
internal sealed class ParameterValues(IReadOnlyList<AnimatorParameter> parameters)
{
    private readonly ParameterValue[] values = [.. parameters.Select(parameter => new ParameterValue(parameter.Default))];

    /// <summary>Whether anything was set since this was last cleared.</summary>
    public bool HasNews { get; set; }

    public ParameterValue this[int hash] => IndexOf(hash) is >= 0 and var index ? values[index] : default;

    public void Set(int hash, ParameterKind kind, double number)
    {
        var index = IndexOf(hash);
        if (index < 0 || !Fits(parameters[index].Kind, kind))
            return;
        values[index] = new ParameterValue(number, WasSet: true);
        HasNews = true;
    }

    public void UseUpTrigger(AnimatorParameter? parameter)
    {
        if (parameter is { Kind: ParameterKind.Trigger })
            values[IndexOf(parameter.Hash)] = default;
    }

    public void ForgetWhatWasSet()
    {
        for (var i = 0; i < values.Length; i++)
            values[i] = values[i] with { WasSet = false };
    }

    // A trigger is a flag that goes off by itself, and can be set like one.
    private static bool Fits(ParameterKind declared, ParameterKind given) =>
        declared == given || (declared, given) is (ParameterKind.Trigger, ParameterKind.Bool);

    private int IndexOf(int hash)
    {
        for (var i = 0; i < values.Length; i++)
        {
            if (parameters[i].Hash == hash)
                return i;
        }
        return -1;
    }
}
