namespace Stage;

/// <summary>The loaded scenes: look-ups over all of them, active objects only.</summary>
public static partial class Scenes
{
    /// <summary>The objects at the top of every scene; these also while they are inactive.</summary>
    public static IEnumerable<SceneObject> Roots => World.Current.Scenes.SelectMany(scene => scene.Roots).Select(root => root.gameObject);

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
}
