/*
 * Hands the type argument straight to the engine's component searches, so an interface works there
 * like a class. The throwing forms for a component go through its scene object, and the ancestor
 * forms through GetComponentOnAncestor and its throwing twin. Searches below an object can leave
 * that object out, which is done by starting once at each of its children.
 */
using Stage;

namespace zyv.core;

// Look-ups of the components that implement an interface, in component order.
public static partial class GameObjectUtil
{
    public static T? GetMonoInterface<T>(this SceneObject go) where T : class => go.Get<T>();
    public static T? GetMonoInterface<T>(this Component component) where T : class => component.Get<T>();
    public static T? GetMonoInterfaceOrSilence<T>(this Transform root) where T : class => root.Get<T>();

    public static T GetMonoInterfaceOrThrow<T>(this SceneObject go) where T : class =>
        go.Get<T>() ?? throw new Exception($"Transform does not contain component implementing interface {typeof(T).FullName}");

    /// <summary>
    /// Any component on the same object can match, not just the one the call is made on.
    /// </summary>
    public static T GetMonoInterfaceOrThrow<T>(this Component component) where T : class => component.gameObject.GetMonoInterfaceOrThrow<T>();

    /// <summary>
    /// The out parameter lets the compiler infer T from the variable. If the look-up throws, the
    /// variable is not assigned, so a field passed here keeps its old value.
    /// </summary>
    public static void GetMonoInterfaceOrThrow<T>(this Component component, out T result) where T : class =>
        result = component.GetMonoInterfaceOrThrow<T>();

    /// <summary>The search begins at the transform itself.</summary>
    public static T? GetMonoInterfaceOnAncestor<T>(this Transform? transform) where T : class => transform.GetComponentOnAncestor<T>();

    /// <inheritdoc cref="GetMonoInterfaceOnAncestor{T}"/>
    public static T? GetMonoInterfaceOnParent<T>(this Transform? transform) where T : class => transform.GetComponentOnAncestor<T>();

    /// <summary>
    /// A missing or destroyed transform counts as nothing found, and so throws too.
    /// </summary>
    public static T GetMonoInterfaceOnAncestorOrThrow<T>(this Transform? transform) where T : class => transform.GetComponentOnAncestorOrThrow<T>();

    /// <summary>On active objects only.</summary>
    public static T? GetMonoInterfaceInChildren<T>(this Transform root, bool includeSelf = true) where T : class
    {
        if (includeSelf)
            return root.GetBelow<T>();

        // Each child's whole subtree is searched before the next child, so a deep match under the
        // first child wins over one on the second child itself.
        for (var i = 0; i < root.Children.Count; i++)
        {
            if (root.Children[i].GetBelow<T>() is { } match)
                return match;
        }
        return null;
    }

    public static List<T> GetMonoInterfaces<T>(this Transform root) where T : class => root.gameObject.GetAll<T>();
    public static void GetMonoInterfaces<T>(this Transform root, List<T> results) where T : class => root.GetAll(results);

    public static List<T> GetMonoInterfacesInChildren<T>(this Transform root) where T : class => root.gameObject.GetAllBelow<T>();

    /// <summary>Appends to <paramref name="results"/>.</summary>
    public static void GetMonoInterfacesInChildren<T>(this Transform root, bool includeSelf, bool includeInactive, List<T> results) where T : class
    {
        if (includeSelf)
        {
            root.GetAllBelow(results, includeInactive);
            return;
        }

        // One list is filled over several calls, so this relies on GetAllBelow adding to it
        // without clearing it.
        for (var i = 0; i < root.Children.Count; i++)
            root.Children[i].GetAllBelow(results, includeInactive);
    }

    public static List<T> GetMonoInterfacesInScene<T>() where T : class => Scenes.FindAll<T>();
}
