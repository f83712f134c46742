/*
 * Changes an object's parent and resets its local pose, sets layers down a subtree, and destroys
 * objects. The ParentToAndZero forms share the private Zero with InstantiateAndZero, so moved
 * objects and fresh copies end up lying on their parent in the same way. The overloads for scene
 * objects just forward to their transform.
 */
using Stage;
using Stage.UI;

namespace zyv.core;

// Moving objects within the tree, and out of it.
public static partial class GameObjectUtil
{
    public static void ToIdentityTransform(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }

    /// <summary>Leaves the local rotation as it was.</summary>
    public static void ParentToAndZeroPosition(this Transform transform, Transform? newParent)
    {
        // Without keepWorldPose the local values stay as they are. Keeping the world pose would
        // recompute the local rotation, which this method promises to leave alone.
        transform.SetParent(newParent, keepWorldPose: false);
        transform.LocalScale = Vector3.One;
        transform.LocalPosition = Vector3.Zero;
    }

    public static void ParentToAndZeroPosition(this SceneObject go, Transform? newParent) => go.transform.ParentToAndZeroPosition(newParent);

    /// <summary>Lays the object exactly on its new parent; a rectangle can take over the parent's size as well.</summary>
    public static void ParentToAndZero(this Component component, Transform? newParent, bool autoMatchRectSizeDeltas = true)
    {
        // The parent must be set before Zero runs, because Zero reads the size from the current
        // parent.
        component.transform.SetParent(newParent, keepWorldPose: false);
        Zero(component.transform, autoMatchRectSizeDeltas);
    }

    public static void ParentToAndZero(this SceneObject go, Transform? newParent, bool autoMatchRectSizeDeltas = true) =>
        go.transform.ParentToAndZero(newParent, autoMatchRectSizeDeltas);

    /// <summary>Inactive objects included.</summary>
    public static void SetLayerRecursively(this Transform obj, int layer)
    {
        obj.gameObject.Layer = layer;
        for (var i = 0; i < obj.Children.Count; i++)
            obj.Children[i].SetLayerRecursively(layer);
    }

    public static void SetLayerRecursively(this SceneObject obj, int layer) => obj.transform.SetLayerRecursively(layer);

    /// <summary>
    /// Does nothing for a missing or already destroyed object.
    /// </summary>
    public static void Destroy(LiveObject? gameObject) => gameObject.OrNone()?.Destroy();

    /// <summary>They go at the end of the frame.</summary>
    public static void DestroyAllChildren(this Transform parentTransform, params IReadOnlyCollection<Transform>? exceptions)
    {
        // Runs backwards, so the indexes still to come stay valid even if a child leaves the list.
        for (var i = parentTransform.Children.Count - 1; i >= 0; i--)
        {
            var child = parentTransform.Children[i];
            // A null list spares nothing. Only direct children are compared, so an exception
            // deeper down goes with the child that holds it.
            if (exceptions?.Contains(child) != true)
                child.gameObject.Destroy();
        }
    }

    private static void Zero(Transform transform, bool matchRectSize)
    {
        transform.ToIdentityTransform();
        // Needs a rectangle under a rectangle; otherwise the size stays. A parent with SizeDelta
        // (300, 80) gives the child (300, 80).
        if (matchRectSize && transform is RectangleTransform { Parent: RectangleTransform parent } rectangle)
            rectangle.SizeDelta = parent.SizeDelta;
    }
}
