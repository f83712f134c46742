/*
 * Supplies the channels through which a clip's keys reach an object: each one finds a component,
 * reads and writes one value on it, and blends between two keys. Clip's methods pick a channel,
 * and the channel later binds to the object that is animated. Tracks compare channels by
 * reference, so each value must keep a single instance; the fixed ones are made once, and those
 * for other members are cached. Transform channels count from the template's value, the others
 * write the key itself.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using Stage.UI;

namespace Stage.Animation;

/// <summary>What clips can animate: the common values, and any field or property of a component.</summary>
internal static class Channels
{
    /// <summary>
    /// Shared by all clips, and entries are never removed. Without it, two clips that set the same
    /// member would hold different channels and not recognise each other's track.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, MemberInfo), Channel> ByMember = new();

    /// <summary>
    /// A template at (10, 5, 0) with a key of (0, 3, 0) is placed at (10, 8, 0).
    /// </summary>
    public static Channel<Vector3> Move { get; } = OfTransform(PlaceOf, SetPlace, Vector3.Zero, static (template, key) => template + key);

    /// <summary>
    /// Angles are added and blended as plain numbers, not as rotations, so a key of 360 passes
    /// through the whole turn.
    /// </summary>
    public static Channel<Vector3> Turn { get; } = OfTransform(
        static transform => transform.LocalEuler, static (transform, angles) => transform.LocalEuler = angles,
        Vector3.Zero, static (template, key) => template + key);

    /// <summary>
    /// The neutral key is One because keys multiply: a template of (2, 2, 1) with a key of (0.5,
    /// 0.5, 1) shows (1, 1, 1).
    /// </summary>
    public static Channel<Vector3> Scale { get; } = OfTransform(
        static transform => transform.LocalScale, static (transform, scale) => transform.LocalScale = scale,
        Vector3.One, static (template, key) => template * key);

    public static Channel<float> Alpha { get; } = new(
        "a canvas group, a graphic or a renderer", static target => target.Get<CanvasGroup>() ?? Coloured(target), AlphaOf, SetAlpha, Scalar.LerpFree);

    /// <summary>
    /// Writes the whole colour, alpha included, so on a graphic or renderer it overlaps with what
    /// Alpha sets there.
    /// </summary>
    public static Channel<Colour> Colour { get; } = new("a graphic or a renderer", Coloured, ColourOf, SetColour, Stage.Colour.LerpFree);

    public static Channel<bool> BlocksRays { get; } = new(
        "a canvas group", static target => target.Get<CanvasGroup>(), static group => ((CanvasGroup)group).BlocksRays,
        static (group, blocks) => ((CanvasGroup)group).BlocksRays = blocks, Switch);

    public static Channel<bool> Active { get; } = new(
        "nothing", static target => target.transform, static transform => transform.gameObject.IsActive,
        static (transform, isActive) => transform.gameObject.IsActive = isActive, Switch);

    public static Channel<T> Of<TComponent, T>(Expression<Func<TComponent, T>> value, Blend<T> blend) where TComponent : Component
    {
        // Only a direct member of the parameter passes. A longer path, a static member or a
        // converted value, such as an int read as float, is refused here.
        if (value.Body is not MemberExpression { Expression: ParameterExpression, Member: FieldInfo { IsInitOnly: false } or PropertyInfo { CanWrite: true } } member)
            throw new ArgumentException($"A clip can't set \"{value}\". Name a field or property of the component that can be written.");

        // The blend is not part of the key: the first call for a member decides it, and later
        // calls get that channel whatever they pass.
        return (Channel<T>)ByMember.GetOrAdd((typeof(TComponent), member.Member), _ =>
        {
            var given = Expression.Parameter(typeof(T));
            var get = value.Compile();
            // Turns the getter into a setter by reusing its member access: sprite =>
            // sprite.Dissolve becomes (sprite, given) => sprite.Dissolve = given.
            var set = Expression.Lambda<Action<TComponent, T>>(Expression.Assign(member, given), value.Parameters[0], given).Compile();
            return new Channel<T>(
                $"a {typeof(TComponent).Name}", static target => target.Get<TComponent>(),
                component => get((TComponent)component), (component, key) => set((TComponent)component, key), blend);
        });
    }

    /// <summary>What is on or off stays as it is until its next key.</summary>
    public static bool Switch(bool before, bool next, float share) => before;

    /// <summary>
    /// Works in double so that next - before can't overflow. Halves round to the even number: from
    /// 0 to 5 at 0.5 gives 2.
    /// </summary>
    public static int Count(int before, int next, float share) => (int)Math.Round(before + ((double)next - before) * share);

    public static float AlphaOf(Component faded) => faded is CanvasGroup group ? group.Alpha : ColourOf(faded).A;

    public static void SetAlpha(Component faded, float alpha)
    {
        // The blend may run past its ends, so the result is limited to 0 to 1 only on writing.
        if (faded is CanvasGroup group)
            group.Alpha = Scalar.Clamp01(alpha);
        else
            SetColour(faded, ColourOf(faded) with { A = Scalar.Clamp01(alpha) });
    }

    private static Component? Coloured(SceneObject target) => (Component?)target.Get<Graphic>() ?? target.Get<Renderer>();

    private static Colour ColourOf(Component coloured) => coloured switch
    {
        Graphic graphic => graphic.Colour,
        Renderer renderer => renderer.Colour,
        _ => throw new ArgumentException($"{coloured} has no colour. Take a canvas group, a graphic or a renderer."),
    };

    private static void SetColour(Component coloured, Colour colour)
    {
        if (coloured is Graphic graphic)
            graphic.Colour = colour;
        else
            ((Renderer)coloured).Colour = colour;
    }

    // A rectangle is placed by its anchors, so that it follows its parent's size while it is animated too.
    private static Vector3 PlaceOf(Transform transform) =>
        transform is RectangleTransform rectangle ? new Vector3(rectangle.AnchoredPosition, transform.LocalPosition.Z) : transform.LocalPosition;

    private static void SetPlace(Transform transform, Vector3 place)
    {
        if (transform is not RectangleTransform rectangle)
        {
            transform.LocalPosition = place;
            return;
        }
        rectangle.AnchoredPosition = place.XY;
        // LocalPosition is read after the anchored position is set, so that this write changes
        // only Z and doesn't put back an older X and Y.
        transform.LocalPosition = transform.LocalPosition with { Z = place.Z };
    }

    private static Channel<Vector3> OfTransform(
        Func<Transform, Vector3> get, Action<Transform, Vector3> set, Vector3 neutral, Func<Vector3, Vector3, Vector3> apply) =>
        new("nothing", static target => target.transform, component => get((Transform)component), (component, value) => set((Transform)component, value), Vector3.LerpFree)
        {
            // Applying neutral must return the template unchanged, since a clip without this track
            // shows exactly that.
            Relative = (neutral, apply),
        };
}
