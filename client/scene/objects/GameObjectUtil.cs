using System.Diagnostics.CodeAnalysis;
using Stage;

namespace zyv.core;

/// <summary>
/// Finds, makes and moves scene objects. The name of a look-up says what happens when it finds nothing: <c>…OrThrow</c> fails,
/// <c>…WithLogging</c> and the plain <c>…ByPath</c> log an error and give none, all others just give none.
/// </summary>
public static partial class GameObjectUtil
{
    /// <summary>Neither none nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this object? obj) => obj.IsLive();

    public static T? Find<T>() where T : class => Scenes.Find<T>();

    public static T? GetComponentWithLogging<T>(this SceneObject go) where T : class =>
        go.Get<T>() ?? Logged<T>($"Unable to get {typeof(T).FullName} from {go.Name}");

    public static T GetComponentOrThrow<T>(this Transform transform) where T : class =>
        transform.Get<T>() ?? throw new Exception($"Transform does not contain component {typeof(T).FullName}");

    public static T GetComponentOrThrow<T>(this SceneObject go) where T : class =>
        go.Get<T>() ?? throw new Exception($"GameObject does not contain component {typeof(T).FullName}");

    public static T GetComponentOrThrow<T>(this Component component) where T : class => component.gameObject.GetComponentOrThrow<T>();
    public static void GetComponentOrThrow<T>(this Component component, out T result) where T : class => result = component.GetComponentOrThrow<T>();
    public static void GetComponentOrThrow<T>(this SceneObject go, out T result) where T : class => result = go.GetComponentOrThrow<T>();

    public static T GetComponentInChildrenOrThrow<T>(this SceneObject go) where T : class =>
        go.Get<T>() ?? go.GetBelow<T>() ?? throw new Exception($"GameObject and children do not contain component {typeof(T).FullName}");

    /// <summary>The search begins at the transform itself.</summary>
    public static T? GetComponentOnAncestor<T>(this Transform? transform) where T : class => transform.OrNone()?.GetAbove<T>();

    public static T GetComponentOnAncestorOrThrow<T>(this Transform? transform) where T : class =>
        transform.GetComponentOnAncestor<T>() ?? throw new Exception($"{typeof(T).FullName} not found.");

    public static void GetComponentOnAncestorOrThrow<T>(this Component? component, out T result) where T : class =>
        result = GetComponentOnAncestorOrThrow<T>(component.OrNone()?.transform);

    /// <summary>The object's component of that class, which is added if it has none.</summary>
    public static T GetComponentForced<T>(this SceneObject go) where T : Component, new() => go.Get<T>() ?? go.Add<T>();

    public static T GetComponentForced<T>(this Component component) where T : Component, new() => component.gameObject.GetComponentForced<T>();

    public static void GetComponentForced<T>(this Component component, out T result) where T : Component, new() =>
        result = component.GetComponentForced<T>();

    public static Component GetComponentForced(this Component obj, Type type) => obj.gameObject.Get(type) ?? obj.gameObject.Add(type);

    /// <summary>True for the transform itself as well.</summary>
    public static bool HasAncestor(this Transform? transform, Transform? ancestor) =>
        transform.IsLive() && ancestor.IsLive() && transform.IsAtOrBelow(ancestor);

    private static T? Logged<T>(string error) where T : class
    {
        Log.Error(error);
        return null;
    }
}
