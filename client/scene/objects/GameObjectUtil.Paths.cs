/*
 * Follows a path down from a transform with Find, then asks the object there for a component. The
 * silent forms pass on null, the logging forms mostly wrap them and report through Logged, and
 * most throwing forms start with FindOrThrow. FindOrCreateComponentObject starts at the top of the
 * scene instead and leaves missing objects to CreatePath. The two text forms climb the parents
 * recursively, so the topmost name comes first.
 */
using Stage;

namespace zyv.core;

// Look-ups by path, with "/" between the names, and the ways back from an object to a text.
public static partial class GameObjectUtil
{
    /// <summary>
    /// Uses one message for a missing or destroyed start and another for a path that leads nowhere,
    /// so that a log tells them apart.
    /// </summary>
    public static Transform FindOrThrow(this Transform? root, string path)
    {
        if (!root.IsLive())
            throw new Exception("GetComponentByPathOrThrow called with invalid root transform!");
        return root.Find(path) ?? throw new Exception($"Could not find transform \"{path}\"");
    }

    /// <summary>
    /// Null means either that nothing lies at the path or that the object there has no such
    /// component.
    /// </summary>
    public static T? GetComponentByPathOrSilence<T>(this Transform root, string path) where T : class => root.Find(path)?.Get<T>();

    public static T? GetComponentByPath<T>(this Transform root, string path) where T : class =>
        root.GetComponentByPathOrSilence<T>(path) ?? Logged<T>(CannotFind(root, path));

    public static T GetComponentByPathOrThrow<T>(this Transform root, string path) where T : class => root.FindOrThrow(path).GetComponentOrThrow<T>();

    public static SceneObject? GetGameObjectByPathOrSilence(this Transform root, string path) => root.Find(path)?.gameObject;

    public static SceneObject? GetGameObjectByPath(this Transform root, string path) =>
        root.GetGameObjectByPathOrSilence(path) ?? Logged<SceneObject>(CannotFind(root, path));

    public static SceneObject GetGameObjectByPathOrThrow(this Transform root, string path) =>
        root.GetGameObjectByPathOrSilence(path) ?? throw new Exception($"Child transform \"{path}\" does not contain GameObject.");

    public static T? GetMonoInterfaceByPathOrSilence<T>(this Transform transform, string path) where T : class =>
        transform.GetComponentByPathOrSilence<T>(path);

    /// <summary>
    /// Goes through the throwing form to log its message, which tells a dead start, a wrong path
    /// and a missing component apart. GetComponentByPath logs one text for the last two.
    /// </summary>
    public static T? GetMonoInterfaceByPath<T>(this Transform transform, string path) where T : class
    {
        try
        {
            return transform.GetMonoInterfaceByPathOrThrow<T>(path);
        }
        catch (Exception exception)
        {
            return Logged<T>(exception.Message);
        }
    }

    public static T GetMonoInterfaceByPathOrThrow<T>(this Transform transform, string path) where T : class =>
        transform.FindOrThrow(path).GetMonoInterfaceOrThrow<T>();

    /// <summary>The component at a path from the top of the scene. Whatever is missing on the way there is made.</summary>
    public static T FindOrCreateComponentObject<T>(string objectPath) where T : Component, new() =>
        (Scenes.FindAt(objectPath) ?? CreatePath(objectPath.TrimStart('/').Split('/'))).GetComponentForced<T>();

    /// <summary>".Canvas.Panel.Button"</summary>
    public static string ToPath(this Transform t) => $"{t.Parent?.ToPath()}.{t.Name}";

    /// <summary>"Scene Root->Canvas->Panel->Button"</summary>
    public static string TransformHierarchy(this Transform? transform) =>
        transform.IsLive() ? $"{transform.Parent.TransformHierarchy()}->{transform.Name}" : "Scene Root";

    private static string CannotFind(Transform root, string path) => $"Cannot find {path} on {root.Name}.";

    /// <summary>
    /// Walks down name by name and makes only what is missing: for "Hud", "Panel", "Icon" with just
    /// "Hud" present, it adds two objects and returns "Icon".
    /// </summary>
    private static SceneObject CreatePath(string[] names)
    {
        // Split yields at least one entry, so the first name exists even for an empty path. A new
        // top object has no parent to join, hence EnterScene.
        var current = Scenes.FindAt(names[0]) ?? new SceneObject(names[0]).EnterScene();
        foreach (var name in names.Skip(1))
        {
            var child = current.transform.Find(name) ?? new SceneObject(name).transform;
            // Matters for a new child; one that was found has this parent already.
            child.SetParent(current.transform);
            current = child.gameObject;
        }
        return current;
    }
}
