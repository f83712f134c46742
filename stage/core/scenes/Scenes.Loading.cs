namespace Stage;

// Which scenes there are, and the change from one to the next.
public static partial class Scenes
{
    /// <summary>A scene has appeared: everything in it is created and activated. Holds for every later host of the process.</summary>
    public static event Action<string>? Loaded;

    /// <summary>A scene is gone, and the next one not built yet. Holds for every later host of the process.</summary>
    public static event Action<string>? Unloaded;

    /// <summary>The name of the scene that new objects go to; empty before the first one.</summary>
    public static string ActiveName => World.Current.ActiveScene.Name;

    /// <summary>Whether it is the active scene, or one of those beside it.</summary>
    public static bool IsLoaded(string name) => World.Current.Scenes.Any(scene => scene.Name == name);

    /// <summary>
    /// Makes a scene known to this host. <paramref name="build"/> returns its root objects, anew for each time the scene is
    /// loaded: <c>Scenes.Register("Menus", () => [Camera(), MainMenu()])</c>.
    /// </summary>
    public static void Register(string name, Func<SceneObject[]> build) => World.Current.SceneChanges.Register(name, build);

    /// <summary>The names of all that are registered.</summary>
    public static IReadOnlyCollection<string> Registered => World.Current.SceneChanges.Names;

    public static bool Exists(string name) => World.Current.SceneChanges.Exists(name);

    /// <summary>Puts the scene in the place of all that are there, before the next frame.</summary>
    public static SceneLoad Load(string name) => World.Current.SceneChanges.Load(name, replaces: true);

    /// <summary>Puts the scene beside those that are there, before the next frame.</summary>
    public static SceneLoad LoadBeside(string name) => World.Current.SceneChanges.Load(name, replaces: false);

    /// <summary>For the first scene of a host, while no frame runs.</summary>
    internal static void LoadNow(string name)
    {
        Load(name);
        World.Current.SceneChanges.Run();
    }

    internal static void RaiseLoaded(string name) => Raise(Loaded, name);

    internal static void RaiseUnloaded(string name) => Raise(Unloaded, name);

    private static void Raise(Action<string>? happened, string name)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(happened))
            Callback.Run(() => listener(name));
    }
}
