using Stage;

namespace zyv.core.util.instantiation;

/// <summary>Copies of templates, which either keep the template's local pose or lie exactly on their parent.</summary>
public static class InstantiateUtil
{
    public static T Instantiate<T>(T prototype, Transform? parent, bool zeroTransform) where T : Component
    {
        var copy = prototype.Copy(parent);
        if (zeroTransform)
            copy.transform.ToIdentityTransform();
        return copy;
    }

    public static SceneObject Instantiate(SceneObject prototype, Transform? parent, bool zeroTransform) =>
        Instantiate(prototype.transform, parent, zeroTransform).gameObject;

    /// <summary>None if the prototype is no component.</summary>
    public static T? InstantiateInterface<T>(T prototype, Transform? parent, bool zeroTransform) where T : class, IGameObject =>
        prototype is Component component ? Instantiate(component, parent, zeroTransform) as T : null;

    /// <summary>A negative <paramref name="siblingIndex"/> leaves the copy the last child.</summary>
    internal static SceneObject InstantiateAt(int siblingIndex, SceneObject prototype, Transform parent, bool zeroTransform)
    {
        var copy = Instantiate(prototype, parent, zeroTransform);
        if (siblingIndex >= 0)
            copy.transform.Index = siblingIndex;
        return copy;
    }
}
