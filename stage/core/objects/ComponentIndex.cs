namespace Stage;

/// <summary>
/// All components of the loaded scenes by class, for look-ups over everything. A look-up by base class or interface reads
/// the lists of the classes that match; which those are is worked out once for each type asked for.
/// </summary>
internal sealed class ComponentIndex
{
    private static readonly Comparison<Component> ByAge = static (a, b) => a.InstanceId.CompareTo(b.InstanceId);

    private readonly Dictionary<Type, ComponentsOfClass> byClass = [];
    private readonly Dictionary<Type, List<ComponentsOfClass>> byTypeAskedFor = [];
    private readonly List<Component> found = [];

    public void Add(Component component)
    {
        Stillness.Disturb();
        var type = component.Traits.Type;
        if (!byClass.TryGetValue(type, out var list))
        {
            byClass.Add(type, list = new ComponentsOfClass(type));
            foreach (var (asked, matches) in byTypeAskedFor)
            {
                if (asked.IsAssignableFrom(type))
                    matches.Add(list);
            }
        }
        list.Add(component);
    }

    /// <summary>To call when the component is destroyed.</summary>
    public void Remove(Component component)
    {
        Stillness.Disturb();
        byClass[component.Traits.Type].ForgetOneDestroyed();
    }

    /// <summary>To call when a scene has ended: one destroyed component is enough to keep all of it in memory.</summary>
    public void ForgetAllDestroyed()
    {
        foreach (var list in byClass.Values)
            list.ForgetAllDestroyed();
    }

    /// <summary>Appends those on active objects, oldest first.</summary>
    public void CollectActive<T>(List<T> results) where T : class
    {
        var matches = ListsFor(typeof(T));
        foreach (var list in matches)
            list.CollectActive(found);
        if (matches.Count > 1)
            found.Sort(ByAge);

        foreach (var component in found)
            results.Add((T)(object)component);
        found.Clear();
    }

    /// <summary>The oldest on an active object, or none.</summary>
    public T? FirstActive<T>() where T : class
    {
        Component? oldest = null;
        foreach (var list in ListsFor(typeof(T)))
        {
            if (list.FirstActive() is { } first && (oldest is null || first.InstanceId < oldest.InstanceId))
                oldest = first;
        }
        return oldest as T;
    }

    private List<ComponentsOfClass> ListsFor(Type asked) =>
        byTypeAskedFor.TryGetValue(asked, out var matches) ? matches : WorkOutListsFor(asked);

    private List<ComponentsOfClass> WorkOutListsFor(Type asked)
    {
        List<ComponentsOfClass> matches = [.. byClass.Values.Where(list => asked.IsAssignableFrom(list.Type))];
        byTypeAskedFor.Add(asked, matches);
        return matches;
    }
}
