namespace Stage;

/// <summary>
/// Copies of scene objects: of templates, which never run themselves, and of objects in the scene. The whole tree is
/// copied; references within it lead into the copy, all others to where they led before. See <see cref="AuthoredAttribute"/>
/// for what a copy takes over. Copying a component copies its object and gives back the component's counterpart.
/// </summary>
public static class Copying
{
    /// <summary>Puts the copy below <paramref name="parent"/>, or at the top of the scene, with the local values of the original. What is active in it is created within this call.</summary>
    public static T Copy<T>(this T original, Transform? parent = null) where T : LiveObject
    {
        var copy = original.CopyAtRest();
        Place(ObjectOf(copy), parent);
        return copy;
    }

    /// <summary>Puts the copy where the original stands in the world, whatever its new parent.</summary>
    public static T CopyInPlace<T>(this T original, Transform? parent) where T : LiveObject
    {
        var copy = original.CopyAtRest();
        var from = ObjectOf(original).transform;
        var to = ObjectOf(copy).transform;
        (to.LocalPosition, to.LocalRotation, to.LocalScale) = (from.Position, from.Rotation, from.WorldScale);
        if (parent is not null)
            to.SetParent(parent);
        else
            Place(ObjectOf(copy), null);
        return copy;
    }

    /// <summary>Puts the copy at a place in the world.</summary>
    public static T Copy<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null) where T : LiveObject
    {
        var copy = original.CopyAtRest();
        var to = ObjectOf(copy).transform;
        to.LocalPosition = parent?.PointToLocal(position) ?? position;
        to.LocalRotation = parent is null ? rotation : parent.Rotation.Inverse * rotation;
        Place(ObjectOf(copy), parent);
        return copy;
    }

    /// <summary>A copy that is not in the scene yet, to be put between the braces of another object.</summary>
    public static T CopyAtRest<T>(this T original) where T : LiveObject
    {
        if (original is null)
            throw new ArgumentException($"There is no {typeof(T).Name} to copy: the template was not set, not found, or not marked [Authored].");
        if (!original.IsLive())
            throw new ArgumentException($"\"{original.Name}\" is destroyed and can't be copied.");
        return (T)TreeCopy.Make(ObjectOf(original), original);
    }

    private static SceneObject ObjectOf(LiveObject thing) => thing switch
    {
        SceneObject sceneObject => sceneObject,
        Component component => component.gameObject,
        _ => throw new ArgumentException($"{thing.GetType().Name} \"{thing.Name}\" is no scene object: use it as it is, it can be shared."),
    };

    private static void Place(SceneObject copy, Transform? parent)
    {
        if (parent is null)
            copy.EnterScene();
        else
            parent.gameObject.Add(copy);
    }
}
