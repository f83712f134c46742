namespace Stage;

/// <summary>The loaded scenes: look-ups over all of them, active objects only, and the change from one to the next.</summary>
public static class Scenes
{
    /// <summary>A scene has appeared: everything in it is created and activated. Holds for every later host of the process.</summary>
    public static event Action<string>? Loaded;

    /// <summary>A scene is gone, and the next one not built yet. Holds for every later host of the process.</summary>
    public static event Action<string>? Unloaded;

    /// <summary>The name of the scene that new objects go to; empty before the first one.</summary>
    public static string ActiveName => World.Current.ActiveScene.Name;

    /// <summary>The objects at the top of every scene; these also while they are inactive.</summary>
    public static IEnumerable<SceneObject> Roots => World.Current.Scenes.SelectMany(scene => scene.Roots).Select(root => root.gameObject);

    /// <summary>The names of all that are registered.</summary>
    public static IReadOnlyCollection<string> Registered => World.Current.SceneChanges.Names;

    /// <summary>The oldest component of that class, base class or interface, or none.</summary>
    public static T? Find<T>() where T : class => World.Current.Components.FirstActive<T>();

    /// <summary>Appends all of them, oldest first.</summary>
    public static void FindAll<T>(List<T> results) where T : class => World.Current.Components.CollectActive(results);

    public static List<T> FindAll<T>() where T : class
    {
        var results = new List<T>();
        FindAll(results);
        return results;
    }

    /// <summary>Appends the objects with that tag, in the order in which they got it.</summary>
    public static void FindAllTagged(string tag, List<SceneObject> results) => World.Current.Tags.CollectActive(tag, results);

    /// <summary>The first object at a path from the top, such as "Table/Hand", or none.</summary>
    public static SceneObject? FindAt(string path)
    {
        path = path.TrimStart('/');
        var (rootName, rest) = path.IndexOf('/') is var slash and >= 0 ? (path[..slash], path[(slash + 1)..]) : (path, null);
        foreach (var scene in World.Current.Scenes)
        {
            foreach (var root in scene.Roots)
            {
                if (root.Name != rootName)
                    continue;
                var found = rest is null ? root : root.Find(rest);
                if (found is { gameObject.IsActiveInHierarchy: true })
                    return found.gameObject;
            }
        }
        return null;
    }

    /// <summary>Whether it is the active scene, or one of those beside it.</summary>
    public static bool IsLoaded(string name) => World.Current.Scenes.Any(scene => scene.Name == name);

    public static bool Exists(string name) => World.Current.SceneChanges.Exists(name);

    /// <summary>
    /// Makes a scene known to this host. <paramref name="build"/> returns its root objects, anew for each time the scene is
    /// loaded: <c>Scenes.Register("Menus", () => [Camera(), MainMenu()])</c>.
    /// </summary>
    public static void Register(string name, Func<SceneObject[]> build) => World.Current.SceneChanges.Register(name, build);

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
