/*
 * Walks a tree from the top down, a node's components before its children, and calls OnLoaded on
 * those that want it. The Loaded flag makes a second run harmless, as when a finished copy enters
 * the world.
 */
namespace Stage;

/// <summary>Tells components once that their authored values are there.</summary>
internal static class LoadingHook
{
    public static void Run(SceneObject root)
    {
        for (var i = 0; i < root.ComponentList.Count; i++)
            Run(root.ComponentList[i]);
        for (var i = 0; i < root.transform.ChildList.Count; i++)
            Run(root.transform.ChildList[i].gameObject);
    }

    public static void Run(Component component)
    {
        if (component.Life.HasFlag(LifeFlags.Loaded))
            return;
        // Set before the callback, so that a run started from within it doesn't call the component
        // again.
        component.Life |= LifeFlags.Loaded;
        if (component.Traits.Loaded)
            Callback.Run(component, static component => ((IOnLoaded)component).OnLoaded());
    }
}
