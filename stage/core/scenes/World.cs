using Stage.Animation;

namespace Stage;

/// <summary>All that lives in the running host: its loaded scenes, the registers that look-ups use, and the lists of the frame.</summary>
internal sealed class World
{
    private static World? current;

    public World()
    {
        Arrivals = new Arrivals(Steps);
        Life = new LifeCycle(Arrivals);
        SceneChanges = new SceneChanges(this);
        Tweens = new TweenRunner(this);
        Scenes = [ActiveScene, Survivors];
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

    public TweenRunner Tweens { get; }

    /// <summary>Whether animators and tweens reach their ends in their next step.</summary>
    public bool SkipsAnimations { get; set; }

    public ComponentIndex Components { get; } = new();

    public TagIndex Tags { get; } = new();

    public UI.LayoutQueue Layout { get; } = new();

    public UI.Oversights Oversights { get; } = new();

    public AssetShelf Assets { get; } = new();

    public SceneChanges SceneChanges { get; }
    public Fog Fog { get; } = new();

    public Scene ActiveScene { get; set; } = new("");

    /// <summary>Objects that outlive every change of the scene.</summary>
    public Scene Survivors { get; } = new("");

    public List<Scene> Scenes { get; }

    public static void End() => current = null;

    /// <summary>Takes in a new tree: below its parent where it has one, else as a root of the active scene.</summary>
    public void Enter(SceneObject root)
    {
        if (root.transform.Parent is null)
            ActiveScene.Add(root.transform);
        Register(root);
        LoadingHook.Run(root);
        Life.Wake(root);
    }

    /// <summary>Takes in several trees that are to find each other from their first callbacks on.</summary>
    public void Enter(IReadOnlyList<SceneObject> roots, Scene scene)
    {
        foreach (var root in roots)
        {
            scene.Add(root.transform);
            Register(root);
        }
        foreach (var root in roots)
            LoadingHook.Run(root);
        Life.Wake(roots);
    }

    public void Enter(Component component)
    {
        Components.Add(component);
        LoadingHook.Run(component);
        Life.Wake(component);
    }

    /// <summary>Everything in the scenes is deactivated before the first of it is destroyed.</summary>
    public void End(IReadOnlyList<Scene> scenes)
    {
        foreach (var scene in scenes)
        {
            for (var i = 0; i < scene.Roots.Count; i++)
                Life.Deactivate(scene.Roots[i].gameObject);
        }
        foreach (var scene in scenes)
        {
            while (scene.Roots.Count > 0)
                scene.Roots[^1].gameObject.DestroyNow();
        }
        Components.ForgetAllDestroyed();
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
