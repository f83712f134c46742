/*
 * Builds on the inherited Instantiate, which makes the copy and then calls configure to overwrite
 * the anchors and offsets it took from the template.
 */
using Stage;
using Stage.UI;

namespace zyv.core.platformdependent;

/// <summary>A template whose copy hangs in its parent's rectangle. Unless told otherwise, it fills it.</summary>
public sealed class PlatformDependentRectTransformPrefab(SceneObject? prefab = null, bool? zeroOutTransform = null, int? siblingIndex = null)
    : PlatformDependentPrefab(prefab, zeroOutTransform, siblingIndex)
{
    public Vector2 anchorMax { get; init; } = Vector2.One;
    public Vector2 anchorMin { get; init; }
    public Vector2 offsetMax { get; init; }
    public Vector2 offsetMin { get; init; }

    protected override void configure(SceneObject instance)
    {
        // The copy already exists at this point, so a template needs a RectangleTransform on its
        // top object.
        var rectangle = instance.GetComponentOrThrow<RectangleTransform>();
        (rectangle.AnchorMax, rectangle.AnchorMin) = (anchorMax, anchorMin);
        rectangle.SetOffsets(offsetMin, offsetMax);
    }
}
