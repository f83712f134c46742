namespace Stage;

/// <summary>All that lives in the running host: its loaded scenes, the registers that look-ups use, and the lists of the frame.</summary>
internal sealed class World
{
    private static World? current;

    public World()
    {
        Arrivals = new Arrivals(Steps);
        Life = new LifeCycle(Arrivals);
        Scenes = [ActiveScene];
    }

    public static World Current
    {
        get => current ?? throw new InvalidOperationException(
            "No host runs, so scene objects have nowhere to live. Make one first; in a test: using var host = new HeadlessHost();");
        set => current = value;
    }

    public StepLists Steps { get; } = new();

    public Arrivals Arrivals { get; }

    public LifeCycle Life { get; }

    public Destruction Destruction { get; } = new();

    public RoutineRunner Routines { get; } = new();

    public ComponentIndex Components { get; } = new();

    public TagIndex Tags { get; } = new();

    public Scene ActiveScene { get; set; } = new("");

    public List<Scene> Scenes { get; }

    public static void End() => current = null;

    /// <summary>Takes in a new tree: below its parent where it has one, else as a root of the active scene.</summary>
    public void Enter(SceneObject root)
    {
        if (root.transform.Parent is null)
            ActiveScene.Add(root.transform);
        Register(root);
        Life.Wake(root);
    }

    public void Enter(Component component)
    {
        Components.Add(component);
        Life.Wake(component);
    }

    /// <summary>The end of the program: everything gets its last callbacks.</summary>
    public void DestroyAll()
    {
        foreach (var scene in Scenes)
        {
            while (scene.Roots.Count > 0)
                scene.Roots[^1].gameObject.DestroyNow();
        }
    }

    private void Register(SceneObject node)
    {
        node.World = this;
        Tags.Add(node);
        foreach (var component in node.ComponentList)
            Components.Add(component);
        foreach (var child in node.transform.ChildList)
            Register(child.gameObject);
    }
}
