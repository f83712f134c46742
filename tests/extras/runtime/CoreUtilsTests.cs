/*
 * Covers two guards: one that rejects calls made from a component's constructor and one that
 * throws on a condition.
 */
using Stage;
using zyv.core;

namespace Tests.runtime.utilities;

public sealed class CoreUtilsTests
{
    [Test]
    public void What_may_fail_has_no_place_in_a_components_constructor()
    {
        Assert.That(CoreUtils.AssertNotComponentConstructor, Throws.Nothing);
        // The message has to name the component's type.
        Assert.That(() => new Hasty(), Throws.InvalidOperationException.With.Message.Contains("Hasty"));
    }

    [Test]
    public void An_assertion_states_what_must_not_be()
    {
        // The condition is the forbidden state, so true throws and false passes.
        Assert.That(() => CoreUtils.Assert(false), Throws.Nothing);
        Assert.That(() => CoreUtils.Assert(true), Throws.Exception);
    }

    private sealed class Hasty : Component
    {
        public Hasty() => CoreUtils.AssertNotComponentConstructor();
    }
}
