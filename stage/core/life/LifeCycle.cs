namespace Stage;

/// <summary>
/// Takes components through creation, activation and deactivation. Each phase runs over the whole tree before the next
/// begins, so that in every callback of one phase all others have the phase before behind them.
/// </summary>
internal sealed class LifeCycle(Arrivals arrivals)
{
    // Callbacks wake further trees: each level needs a list of its own.
    private readonly Stack<List<Component>> spareBatches = new();

    /// <summary>Creates and activates what became active with this object.</summary>
    public void Wake(SceneObject root)
    {
        var batch = RentBatch();
        CollectWaking(root, batch);
        Wake(batch);
        ReturnBatch(batch);
    }

    /// <summary>The same for several trees that appear together, such as the roots of a scene.</summary>
    public void Wake(IReadOnlyList<SceneObject> roots)
    {
        var batch = RentBatch();
        for (var i = 0; i < roots.Count; i++)
            CollectWaking(roots[i], batch);
        Wake(batch);
        ReturnBatch(batch);
    }

    public void Wake(Component component)
    {
        if (component.gameObject.IsActiveInHierarchy)
        {
            Create(component);
            RefreshActivation(component);
        }
    }

    /// <summary>Deactivates what is no longer active with this object.</summary>
    public void Sleep(SceneObject root)
    {
        var batch = RentBatch();
        CollectActivated(root, batch);
        foreach (var component in batch)
        {
            RefreshActivation(component);
            if (component is { Traits.Animation: true, gameObject.IsActiveInHierarchy: false })
                Callback.Run(component, static component => ((IAnimationStep)component).Rewind());
        }
        ReturnBatch(batch);
    }

    /// <summary>Puts the object to rest for good: it is about to be destroyed.</summary>
    public void Deactivate(SceneObject root)
    {
        if (!root.IsActiveInHierarchy)
            return;
        root.SpreadActivity(false);
        Sleep(root);
    }

    /// <summary>Brings the component in line with its own flag and its object's activity.</summary>
    public void RefreshActivation(Component component)
    {
        var isActivated = component.Life.HasFlag(LifeFlags.Activated);
        if (component.IsActiveAndEnabled == isActivated)
            return;
        if (isActivated)
            Deactivate(component);
        else if (component.Life.HasFlag(LifeFlags.Created) && !component.Life.HasFlag(LifeFlags.Waking))
            Activate(component);
    }

    private static void CollectWaking(SceneObject node, List<Component> batch)
    {
        if (!node.IsActiveInHierarchy)
            return;
        foreach (var component in node.ComponentList)
        {
            if (component.Life.HasFlag(LifeFlags.Waking))
                continue;
            component.Life |= LifeFlags.Waking;
            batch.Add(component);
        }
        foreach (var child in node.transform.ChildList)
            CollectWaking(child.gameObject, batch);
    }

    private static void CollectActivated(SceneObject node, List<Component> batch)
    {
        foreach (var component in node.ComponentList)
        {
            if (component.Life.HasFlag(component.Traits.Animation ? LifeFlags.Created : LifeFlags.Activated))
                batch.Add(component);
        }
        foreach (var child in node.transform.ChildList)
            CollectActivated(child.gameObject, batch);
    }

    private void Wake(List<Component> batch)
    {
        foreach (var component in batch)
        {
            if (component is { IsDestroyed: false, gameObject.IsActiveInHierarchy: true })
                Create(component);
        }
        foreach (var component in batch)
        {
            component.Life &= ~LifeFlags.Waking;
            if (!component.IsDestroyed)
                RefreshActivation(component);
        }
    }

    private static void Create(Component component)
    {
        if (component.Life.HasFlag(LifeFlags.Created))
            return;
        component.Life |= LifeFlags.Created;
        if (component.Traits.Created)
            Callback.Run(component, static component => ((IOnCreated)component).OnCreated());
    }

    private void Activate(Component component)
    {
        Stillness.Disturb();
        component.Life |= LifeFlags.Activated;
        if (component.Traits.JoinsFrame)
            arrivals.Add(component);
        if (component.Traits.Activated)
            Callback.Run(component, static component => ((IOnActivated)component).OnActivated());
    }

    private static void Deactivate(Component component)
    {
        Stillness.Disturb();
        component.Life &= ~(LifeFlags.Activated | LifeFlags.InFrame);
        if (component.Traits.Deactivated)
            Callback.Run(component, static component => ((IOnDeactivated)component).OnDeactivated());
    }

    private List<Component> RentBatch() => spareBatches.TryPop(out var batch) ? batch : [];

    private void ReturnBatch(List<Component> batch)
    {
        batch.Clear();
        spareBatches.Push(batch);
    }
}
