namespace Stage.UI;

/// <summary>
/// What something would like to measure along one axis: at least, at best, and its share of the room that is left over.
/// A negative number leaves that to the object's other components.
/// </summary>
public readonly record struct SizeWish(float Minimum = SizeWish.Unset, float Preferred = SizeWish.Unset, float Flexible = SizeWish.Unset)
{
    public const float Unset = -1;

    public static SizeWish None => new(Unset, Unset, Unset);

    public static SizeWish Exactly(float size) => new(size, size, 0);

    /// <summary>For each number the word of a <see cref="LayoutElement"/> counts, else the largest of the others.</summary>
    internal static SizeWish Of(SceneObject sceneObject, Axis axis)
    {
        var (own, given) = (new SizeWish(0, 0, 0), None);
        var components = sceneObject.ComponentList;
        for (var i = 1; i < components.Count; i++)
        {
            if (components[i] is not ISizeSource source || !components[i].enabled)
                continue;
            if (source is LayoutElement)
                given = Largest(given, source.Measure(axis));
            else
                own = Largest(own, source.Measure(axis));
        }

        var minimum = given.Minimum >= 0 ? given.Minimum : given.Preferred >= 0 ? Math.Min(own.Minimum, given.Preferred) : own.Minimum;
        return new SizeWish(
            minimum,
            Math.Max(minimum, given.Preferred >= 0 ? given.Preferred : own.Preferred),
            given.Flexible >= 0 ? given.Flexible : own.Flexible);
    }

    internal static SizeWish Largest(SizeWish a, SizeWish b) =>
        new(Math.Max(a.Minimum, b.Minimum), Math.Max(a.Preferred, b.Preferred), Math.Max(a.Flexible, b.Flexible));
}

/// <summary>A component that knows how large its object should be.</summary>
public interface ISizeSource
{
    /// <summary>Widths are settled first, so a height may depend on the rectangle's present width.</summary>
    SizeWish Measure(Axis axis);
}
