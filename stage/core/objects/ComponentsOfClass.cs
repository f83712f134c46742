namespace Stage;

/// <summary>The live components of exactly one class, oldest first. Destroyed ones are cleared out now and then, in one go.</summary>
internal sealed class ComponentsOfClass(Type type)
{
    private readonly List<Component> components = [];
    private int destroyed;

    public Type Type { get; } = type;

    public void Add(Component component)
    {
        var place = components.Count;
        while (place > 0 && components[place - 1].InstanceId > component.InstanceId)
            place--;
        components.Insert(place, component);
    }

    public void ForgetOneDestroyed()
    {
        // Also in a short list: a single destroyed manager keeps all of its scene in memory.
        if (++destroyed >= components.Count / 2)
            ForgetAllDestroyed();
    }

    public void ForgetAllDestroyed()
    {
        components.RemoveAll(static component => component.IsDestroyed);
        destroyed = 0;
    }

    public Component? FirstActive()
    {
        foreach (var component in components)
        {
            if (IsActive(component))
                return component;
        }
        return null;
    }

    public void CollectActive(List<Component> results)
    {
        foreach (var component in components)
        {
            if (IsActive(component))
                results.Add(component);
        }
    }

    private static bool IsActive(Component component) =>
        component is { IsDestroyed: false, gameObject.IsActiveInHierarchy: true };
}
