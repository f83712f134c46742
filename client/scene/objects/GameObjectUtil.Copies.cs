using System.Diagnostics.CodeAnalysis;
using Stage;
using zyv.core.data;

namespace zyv.core;

// Copies of templates. What is active in a copy is created within the call, and started before it is first drawn.
public static partial class GameObjectUtil
{
    /// <summary>A copy at the top of the scene; none if the prototype is missing, or is neither an object nor a component.</summary>
    [return: NotNullIfNotNull(nameof(prototype))]
    public static T? Instantiate<T>(T? prototype) where T : class => CopyOf(prototype, null);

    [return: NotNullIfNotNull(nameof(prototype))]
    public static T? Instantiate<T>(T? prototype, Transform? parent) where T : class => InstantiateAndZero(prototype, parent, true);

    /// <summary>A copy that lies exactly on its parent; a rectangle can take over the parent's size as well.</summary>
    [return: NotNullIfNotNull(nameof(prototype))]
    public static T? InstantiateAndZero<T>(T? prototype, Transform? parent, bool autoMatchRectSizeDeltas = true) where T : class
    {
        var copy = CopyOf(prototype, parent);
        if (((copy as SceneObject)?.transform ?? (copy as Component)?.transform) is { } transform)
            Zero(transform, autoMatchRectSizeDeltas);
        return copy;
    }

    /// <summary>A copy that shows <paramref name="data"/> from its first picture on.</summary>
    public static SubscriptionProvider InstantiateWithDataComposition(
        this SubscriptionProvider prefab, Transform parent, DataComposition data, bool autoMatchRectSizeDeltas = false)
    {
        ArgumentNullException.ThrowIfNull(prefab.OrNone(), nameof(prefab));
        ArgumentNullException.ThrowIfNull(parent.OrNone(), nameof(parent));
        ArgumentNullException.ThrowIfNull(data);

        var copy = InstantiateAndZero(prefab, parent, autoMatchRectSizeDeltas);
        copy.Data = data;
        return copy;
    }

    public static SceneObject? InstantiateResource(string path) =>
        Assets.Load<SceneObject>(path)?.Copy() ?? Logged<SceneObject>(NoSuchResource(path));

    public static SceneObject InstantiateResourceOrThrow(string path) => InstantiateResource(path) ?? throw new Exception(NoSuchResource(path));

    public static T InstantiateResourceAs<T>(string resourceName, Vector3 pos = default) where T : class =>
        InstantiateResourceAs<T>(resourceName, pos, Quaternion.Identity);

    public static T InstantiateResourceAs<T>(string resourceName, Vector3 pos, Quaternion rot) where T : class
    {
        var template = Assets.Load<SceneObject>(resourceName) ?? throw new Exception($"Unable to load referenced resource '{resourceName}'");
        var copy = template.Copy(pos, rot).OrNone() ?? throw new Exception($"Unable to instantiate gameobject from resource '{resourceName}'");
        try
        {
            return copy.transform.GetComponentOrThrow<T>();
        }
        catch (Exception cause)
        {
            throw new Exception($"The resource '{resourceName}' carries no component {typeof(T).FullName}.", cause);
        }
    }

    private static string NoSuchResource(string path) => $"Resource does not exist: {path}";

    private static T? CopyOf<T>(T? prototype, Transform? parent) where T : class =>
        prototype is LiveObject { IsDestroyed: false } original and (SceneObject or Component) ? original.Copy(parent) as T : null;
}
