/*
 * Samples easing curves through At and compares them with known points, and for the two that
 * overshoot with the highest value they reach.
 */
using Stage.Animation;

namespace Tests.Tweens;

public sealed class EasingTests
{
    /// <summary>
    /// A time on a step's boundary already counts as that step, so 7/12 gives 7/12, while 0.49 of
    /// four steps is 1.96 and falls back to 1/4.
    /// </summary>
    private static IEnumerable<TestCaseData> Shapes() =>
    [
        new(Easing.Out, 0.25f, 0.4375f),
        new(Easing.InOut, 0.75f, 0.875f),
        new(Easing.OutCubic, 0.5f, 0.875f),
        new(Easing.InOutCubic, 0.25f, 0.0625f),
        new(Easing.Steps(12), 7 / 12f, 7 / 12f),
        new(Easing.Steps(4), 0.49f, 0.25f),
        new(Easing.Jump, 0.99f, 0f),
        new(Easing.Jump, 1f, 1f),
    ];

    [TestCaseSource(nameof(Shapes))]
    public void Each_has_its_shape(Easing easing, float time, float way) => Assert.That(easing.At(time), Is.EqualTo(way).Within(0.0001f));

    [TestCase(0.04f)]
    [TestCase(0.12f)]
    public void It_overshoots_by_as_much_as_was_asked(float overshoot)
    {
        foreach (var easing in new[] { Easing.OutPast(overshoot), Easing.InOutPast(overshoot) })
            Assert.That(Enumerable.Range(0, 1000).Max(step => easing.At(step / 1000f)), Is.EqualTo(1 + overshoot).Within(0.001f));
    }
}
