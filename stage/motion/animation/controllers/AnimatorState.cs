namespace Stage.Animation;

/// <summary>One thing that an animator can be doing, with the ways out of it in the order in which they are tried.</summary>
internal sealed record AnimatorState(string Name, Clip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Stands at the end of its clip, without making its calls.</summary>
    public bool HoldsEnd { get; init; }

    /// <summary>The hash of a parameter that tells, from 0 to 1, where in the clip it stands. Time then plays no role.</summary>
    public int? PlacedBy { get; init; }

    public List<Transition> Transitions { get; } = [];
}

/// <summary>Is taken when all its conditions hold.</summary>
internal sealed record Transition(AnimatorState To, When[] Conditions)
{
    /// <summary>Runs when the new state has begun.</summary>
    public Action<SceneObject>? Announce { get; init; }

    public bool NeedsTrigger { get; } = Conditions.Any(condition => condition.Parameter?.Kind == ParameterKind.Trigger);
}
