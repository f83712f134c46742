using System.Collections;

namespace Stage.Animation;

/// <summary>
/// A number that depends on another, drawn through points: <c>new Curve { { 0, 0 }, { 0.2f, 1, Easing.Out }, { 1, 0 } }</c>.
/// Before the first point and after the last it is level.
/// </summary>
public sealed class Curve : Asset, IEnumerable
{
    private readonly Keys<float> keys = new(Scalar.LerpFree);

    /// <param name="time">Where the point lies.</param>
    /// <param name="value">What the curve gives there.</param>
    /// <param name="easing">On the way from the point before; straight without one.</param>
    public void Add(float time, float value, Easing? easing = null) => keys.Add(time, value, easing ?? Easing.Linear);

    public float At(float time) => keys.At(MathF.Max(time, keys.FirstTime), keys.First);

    IEnumerator IEnumerable.GetEnumerator() => throw new NotSupportedException("A curve is a list only so that its points can stand in braces.");
}
