/*
 * Sorts components by their traits into one list per step of the frame, and runs a list when its
 * step is called. Adding a component again while its listed flag is set does nothing. Removal is
 * left to StepList, whose next run drops those without InFrame.
 */
namespace Stage;

/// <summary>Who takes part in which step of the frame.</summary>
internal sealed class StepLists
{
    public static readonly Action<Component> CallEveryFrame = static component =>
    {
        component.LastStepFrame = Clock.FrameNumber;
        ((IEveryFrame)component).EveryFrame();
    };

    private readonly StepList fixedStep =
        new(LifeFlags.ListedForFixedStep, static component => ((IEveryFixedStep)component).EveryFixedStep());

    private readonly StepList frame = new(LifeFlags.ListedForFrame, CallEveryFrame);

    private readonly StepList animation =
        new(LifeFlags.ListedForAnimation, static component => ((IAnimationStep)component).Animate());

    /// <summary>
    /// Indexed by the value of LateStep, so those values must run from 0 without gaps. One flag
    /// serves all these lists because a component joins only one.
    /// </summary>
    private readonly StepList[] late = [.. Enum.GetValues<LateStep>().Select(_ =>
        new StepList(LifeFlags.ListedForLateStep, static component => ((IAfterEveryFrame)component).AfterEveryFrame()))];

    public void Add(Component component)
    {
        var traits = component.Traits;
        if (traits.FixedStep)
            fixedStep.Add(component);
        if (traits.Frame)
            frame.Add(component);
        if (traits.Animation)
            animation.Add(component);
        if (traits.AfterFrame)
            late[(int)traits.LateStep].Add(component);
    }

    public void RunFixedStep() => fixedStep.Run();

    public void RunEveryFrame() => frame.Run();

    public void RunAnimations() => animation.Run();

    public void RunAfterEveryFrame()
    {
        // Array order is step order: Camera (0) runs first, Sweeps (6) last.
        foreach (var list in late)
            list.Run();
    }
}
