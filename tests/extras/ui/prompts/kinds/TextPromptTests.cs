/*
 * Checks that a text prompt throws on a refused text yet stays open for a later answer, and that
 * WasDismissed tells declining from answering.
 */
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class TextPromptTests : ClientTest
{
    [Test]
    public void It_refuses_what_its_rule_refuses_and_knows_whether_it_was_declined()
    {
        var (answered, declined) = (Ask(), Ask());
        Assert.That(() => answered.Resolve("x"), Throws.InvalidOperationException.With.Message.StartsWith("Text 'x' failed validation!"));
        Assert.That(answered.Resolved, Is.False);

        answered.Resolve("Mira");
        declined.Dismiss();
        Assert.That((answered.Result, answered.WasDismissed, declined.WasDismissed), Is.EqualTo(("Mira", false, true)));

        // The rule wants two characters or more: "x" fails, "Mira" passes.
        static DismissableTextPrompt Ask() => new(null, null, null, null, null, text => text.Length > 1, null);
    }
}
