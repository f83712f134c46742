namespace Stage;

/// <summary>The places within the late step, in their order. A later one sees what the earlier ones moved.</summary>
public enum LateStep
{
    Camera,
    Effects,
    DirtyPass,
    Subscriptions,
    Renderers,
    Others,
    Sweeps,
}

/// <summary>Chooses when in the late step a class gets its <see cref="IAfterEveryFrame"/>; without it, <see cref="LateStep.Others"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LateStepAttribute(LateStep step) : Attribute
{
    public LateStep Step { get; } = step;
}
