using Stage.Events;

namespace Stage.Drawing;

/// <summary>Where a test points: at screen pixels, or at the middle of an object or a component's object.</summary>
/// <remarks>Where the middle of a collider is covered, as in a fan of cards, it points at a part that shows.</remarks>
public readonly struct Spot
{
    private readonly SceneObject? target;
    private readonly Vector2 point;

    private Spot(SceneObject? target, Vector2 point) => (this.target, this.point) = (target, point);

    public static implicit operator Spot(Vector2 point) => new(null, point);

    public static implicit operator Spot(SceneObject target) => target switch
    {
        null => throw new ArgumentNullException(nameof(target), "There is nothing to point at. Did the look-up find no such object?"),
        { World: null } => throw new ArgumentException($"\"{target.Name}\" is in no scene. Call {nameof(SceneObject.EnterScene)}() on the top of its tree."),
        _ => new(target, default),
    };

    public static implicit operator Spot(Component target) => target?.gameObject!;

    /// <summary>In a scene that has not run yet, a frame comes first: nothing is laid out before it.</summary>
    public Vector2 Find(HeadlessHost host)
    {
        host.BeginIfNew();
        return target is null ? point : ScreenPlaces.TouchablePointOf(target);
    }
}
