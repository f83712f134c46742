namespace Stage;

/// <summary>
/// The end of objects and components: deactivated, their routines stopped and cleaned up, then told that they are
/// destroyed, and only after that dead for <see cref="Liveness.IsLive"/>.
/// </summary>
internal sealed class Destruction
{
    private readonly List<LiveObject> waiting = [];

    /// <summary>Destroys it at the end of the frame's steps. What belongs to no running scene goes at once.</summary>
    public static void Later(SceneObject sceneObject)
    {
        if (sceneObject.IsDestroyed || sceneObject.IsDoomed)
            return;
        sceneObject.IsDoomed = true;
        WaitOrGo(sceneObject, sceneObject.World);
    }

    public static void Later(Component component)
    {
        if (component.IsDestroyed || component.Life.HasFlag(LifeFlags.Doomed))
            return;
        component.Life |= LifeFlags.Doomed;
        WaitOrGo(component, component.Owner?.World);
    }

    /// <summary>Whether the component, its object or one above it is only waiting for its end.</summary>
    public static bool Awaits(Component component)
    {
        if (component.Life.HasFlag(LifeFlags.Doomed))
            return true;
        for (var place = component.transform; place is not null; place = place.Parent)
        {
            if (place.gameObject.IsDoomed)
                return true;
        }
        return false;
    }

    public static void Now(SceneObject root)
    {
        if (root.IsDestroyed || root.IsDying)
            return;
        root.IsDoomed = true;
        root.IsDying = true;

        root.World?.Life.Deactivate(root);
        StopRoutines(root);
        if (root.World is not null)
            TellDestroyed(root);
        root.transform.LeaveParent();
        Bury(root);
    }

    public static void Now(Component component)
    {
        if (component.IsDestroyed || component.Life.HasFlag(LifeFlags.Dying))
            return;
        component.Life |= LifeFlags.Doomed | LifeFlags.Dying;

        component.enabled = false;
        component.StopAllRoutines();
        TellDestroyed(component);
        component.IsDestroyed = true;
        component.Owner?.ComponentList.Remove(component);
        component.Owner?.World?.Components.Remove(component);
    }

    /// <summary>Destroys all that waits, and what their callbacks doom as well.</summary>
    public void Run()
    {
        for (var i = 0; i < waiting.Count; i++)
            waiting[i].DestroyNow();
        waiting.Clear();
    }

    private static void WaitOrGo(LiveObject thing, World? world)
    {
        if (world is null)
            thing.DestroyNow();
        else
            world.Destruction.waiting.Add(thing);
    }

    // By index throughout: callbacks may add and remove siblings and components.
    private static void StopRoutines(SceneObject node)
    {
        for (var i = 0; i < node.ComponentList.Count; i++)
            node.ComponentList[i].StopAllRoutines();
        for (var i = 0; i < node.transform.ChildList.Count; i++)
            StopRoutines(node.transform.ChildList[i].gameObject);
    }

    private static void TellDestroyed(SceneObject node)
    {
        for (var i = 0; i < node.ComponentList.Count; i++)
            TellDestroyed(node.ComponentList[i]);
        for (var i = 0; i < node.transform.ChildList.Count; i++)
            TellDestroyed(node.transform.ChildList[i].gameObject);
    }

    private static void TellDestroyed(Component component)
    {
        if (!component.Life.HasFlag(LifeFlags.Created) || component.Life.HasFlag(LifeFlags.ToldDestroyed))
            return;
        component.Life |= LifeFlags.ToldDestroyed;
        if (component.Traits.Destroyed)
            Callback.Run(component, static component => ((IOnDestroyed)component).OnDestroyed());
    }

    private static void Bury(SceneObject node)
    {
        foreach (var child in node.transform.ChildList)
            Bury(child.gameObject);

        foreach (var component in node.ComponentList)
        {
            component.StopAllRoutines();
            component.IsDestroyed = true;
            node.World?.Components.Remove(component);
        }
        node.World?.Tags.Remove(node);
        node.World = null;
        node.IsDestroyed = true;
    }
}
