namespace Stage;

/// <summary>
/// The components that take part in one step of the frame, in the order in which they joined. One that was deactivated
/// gets no more calls, also within a step that is running, and leaves the list when it next runs.
/// </summary>
internal sealed class StepList(LifeFlags listed, Action<Component> call)
{
    private readonly List<Component> components = [];

    public void Add(Component component)
    {
        if (component.Life.HasFlag(listed))
            return;
        component.Life |= listed;
        components.Add(component);
    }

    public void Run()
    {
        var kept = 0;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if ((component.Life & LifeFlags.InFrame) == 0)
            {
                component.Life &= ~listed;
                continue;
            }
            components[kept++] = component;
            Callback.Run(component, call);
        }
        components.RemoveRange(kept, components.Count - kept);
    }
}
