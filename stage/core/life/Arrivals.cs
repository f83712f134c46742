namespace Stage;

/// <summary>
/// The door to the frame: whatever became active waits here until the next pass, is started if it never was, and then
/// joins the steps. Who joins after this frame's <see cref="IEveryFrame"/> step gets its call at once, so that nothing is
/// drawn that hasn't looked at its data.
/// </summary>
internal sealed class Arrivals(StepLists steps)
{
    private const int MostRounds = 1000;

    private List<Component> waiting = [];
    private List<Component> batch = [];

    /// <summary>Whether this frame's <see cref="IEveryFrame"/> step has run.</summary>
    public bool IsFrameStepOver { get; set; }

    public bool IsAnyWaiting => waiting.Count > 0;

    public void Add(Component component)
    {
        if (component.Life.HasFlag(LifeFlags.Arriving))
            return;
        component.Life |= LifeFlags.Arriving;
        waiting.Add(component);
    }

    /// <summary>Goes on until nobody waits: what is started may make further objects.</summary>
    public void Run()
    {
        for (var round = 0; waiting.Count > 0; round++)
        {
            if (round == MostRounds)
            {
                Log.Error($"Objects go on making objects when they start; the rest waits for the next frame. One of them: {waiting[0]}");
                return;
            }

            (batch, waiting) = (waiting, batch);
            foreach (var component in batch)
                component.Life &= ~LifeFlags.Arriving;
            foreach (var component in batch)
                Start(component);
            foreach (var component in batch)
                Join(component);
            batch.Clear();
        }
    }

    private static void Start(Component component)
    {
        if (component.Life.HasFlag(LifeFlags.Started) || !component.Life.HasFlag(LifeFlags.Activated) || Destruction.Awaits(component))
            return;

        component.Life |= LifeFlags.Started;
        if (!component.Traits.Started)
            return;
        if (component is IOnStarted)
            Callback.Run(component, static component => ((IOnStarted)component).OnStarted());
        if (component is IOnStartedRoutine)
            Callback.Run(component, static component => component.StartRoutine(((IOnStartedRoutine)component).OnStarted()));
    }

    private void Join(Component component)
    {
        const LifeFlags ready = LifeFlags.Activated | LifeFlags.Started;
        if ((component.Life & ready) != ready || component.Life.HasFlag(LifeFlags.InFrame))
            return;

        component.Life |= LifeFlags.InFrame;
        steps.Add(component);
        if (IsFrameStepOver && component.Traits.Frame && component.LastStepFrame != Clock.FrameNumber)
            Callback.Run(component, StepLists.CallEveryFrame);
    }
}
