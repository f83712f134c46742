namespace Stage.Animation;

/// <summary>
/// Starts tweens: <c>yield return transform.MoveTo(pile, 0.3f).With(Easing.InOutCubic);</c>. Each begins at the value that is
/// there when it is made.
/// </summary>
public static class Tweens
{
    /// <summary>Calls <paramref name="show"/> with the share of the way that is done: exactly 1 at the end, more while it overshoots.</summary>
    public static Tween Tween(this Component owner, float seconds, Action<float> show) => new(owner, seconds, show);

    public static Tween Tween(this Component owner, Func<float> get, Action<float> set, float to, float seconds) =>
        Between(owner, get(), to, seconds, set, Scalar.LerpFree);

    public static Tween Tween(this Component owner, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        Between(owner, get(), to, seconds, set, Vector2.LerpFree);

    public static Tween Tween(this Component owner, Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        Between(owner, get(), to, seconds, set, Vector3.LerpFree);

    public static Tween Tween(this Component owner, Func<Colour> get, Action<Colour> set, Colour to, float seconds) =>
        Between(owner, get(), to, seconds, set, Colour.LerpFree);

    /// <summary>To a place in the world.</summary>
    public static Tween MoveTo(this Transform transform, Vector3 position, float seconds) =>
        transform.Tween(() => transform.Position, value => transform.Position = value, position, seconds);

    /// <summary>To a place in the parent's space.</summary>
    public static Tween MoveLocallyTo(this Transform transform, Vector3 position, float seconds) =>
        transform.Tween(() => transform.LocalPosition, value => transform.LocalPosition = value, position, seconds);

    /// <summary>To a rotation in the world, on the short way.</summary>
    public static Tween TurnTo(this Transform transform, Quaternion rotation, float seconds) =>
        Between(transform, transform.Rotation, rotation, seconds, value => transform.Rotation = value, Quaternion.SlerpFree);

    /// <summary>To a rotation in the parent's space, on the short way.</summary>
    public static Tween TurnLocallyTo(this Transform transform, Quaternion rotation, float seconds) =>
        Between(transform, transform.LocalRotation, rotation, seconds, value => transform.LocalRotation = value, Quaternion.SlerpFree);

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) =>
        transform.Tween(() => transform.LocalScale, value => transform.LocalScale = value, Vector3.One * scale, seconds);

    /// <summary>Fades a canvas group, a graphic or a renderer.</summary>
    public static Tween FadeTo(this Component faded, float alpha, float seconds) =>
        faded.Tween(() => Channels.AlphaOf(faded), value => Channels.SetAlpha(faded, value), alpha, seconds);

    private static Tween Between<T>(Component owner, T from, T to, float seconds, Action<T> set, Blend<T> blend) =>
        new(owner, seconds, way => set(way == 1 ? to : blend(from, to, way)));
}
