using Stage;

namespace zyv.core;

// Look-ups along what an object is seen in, which leads out of inner scenes: see RayUtil.GetVisualHierarchy.
public static partial class GameObjectUtil
{
    /// <summary>The search begins at the transform itself.</summary>
    public static T? GetComponentInVisualAncestry<T>(this Transform? transform) where T : class =>
        transform.IsLive() ? transform.Get<T>() ?? RayUtil.VisualParentOf(transform).GetComponentInVisualAncestry<T>() : null;

    /// <summary>The first along a list of transforms, in which missing ones are skipped.</summary>
    public static T? GetComponentInVisualAncestry<T>(IReadOnlyList<Transform?> hierarchy) where T : class
    {
        for (var i = 0; i < hierarchy.Count; i++)
        {
            if (hierarchy[i].OrNone()?.Get<T>() is { } match)
                return match;
        }
        return null;
    }

    public static T? GetInterfaceInVisualAncestry<T>(IReadOnlyList<Transform> hierarchy) where T : class => GetComponentInVisualAncestry<T>(hierarchy);

    /// <summary>True for the transform itself as well.</summary>
    public static bool IsVisualChildOf(this Transform? child, Transform? parent) =>
        child.IsLive() && (child == parent || RayUtil.VisualParentOf(child).IsVisualChildOf(parent));

    /// <inheritdoc cref="IsVisualChildOf"/>
    public static bool IsVisualParentOf(this Transform? parent, Transform? child) => child.IsVisualChildOf(parent);
}
