namespace Stage.Animation;

/// <summary>A value that code sets on an animator, and that the conditions of its controller read.</summary>
/// <param name="Name">What it is set by.</param>
/// <param name="Kind">Setting it as another kind does nothing.</param>
/// <param name="Default">1 and 0 for on and off.</param>
public sealed record AnimatorParameter(string Name, ParameterKind Kind, double Default = 0)
{
    public int Hash { get; } = Animator.Hash(Name);
}

public enum ParameterKind
{
    Float = 1,
    Int = 3,
    Bool = 4,

    /// <summary>On until a transition uses it.</summary>
    Trigger = 9,
}

/// <summary>Where this is asked for, give a parameter's name or its <see cref="Animator.Hash"/>.</summary>
public readonly record struct ParameterName(int Hash)
{
    public static implicit operator ParameterName(string? name) => new(Animator.Hash(name));

    public static implicit operator ParameterName(int hash) => new(hash);
}
