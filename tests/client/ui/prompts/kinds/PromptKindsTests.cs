using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompters;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class PromptKindsTests : ClientTest
{
    [Test]
    public void A_template_is_chosen_by_class_platform_and_flavours()
    {
        (IPrompt Prompt, string Tags)[] cases =
        [
            (new ConfirmOrDenyPrompt().WithFlavor("Narrow"), "ConfirmOrDenyPrompt, Tablet, Narrow"),
            (new FlavoredDismissablePrompt("Text", "Title"), "FlavoredDismissablePrompt, Tablet, GenericPrompt"),
            (new FlavoredDismissablePrompt("Text", null, []), "FlavoredDismissablePrompt, Tablet"),
            (new FlavoredDismissablePrompt(new DataComposition(), "Rules"), "FlavoredDismissablePrompt, Tablet, Rules"),
            (new FlavoredSpinner("SaveIcon"), "FlavoredSpinner, SaveIcon"),
            (new Spinner(), "Spinner"),
        ];
        Assert.That(cases.Select(pair => GenericPrompter.TagsOf(pair.Prompt).ToString()), Is.EqualTo(cases.Select(pair => pair.Tags)));
    }

    [Test]
    public void A_text_prompt_refuses_what_its_rule_refuses_and_knows_whether_it_was_declined()
    {
        var (answered, declined) = (Ask(), Ask());
        Assert.That(() => answered.Resolve("x"), Throws.InvalidOperationException.With.Message.StartsWith("Text 'x' failed validation!"));
        Assert.That(answered.Resolved, Is.False);

        answered.Resolve("Mira");
        declined.Dismiss();
        Assert.That((answered.Result, answered.WasDismissed, declined.WasDismissed), Is.EqualTo(("Mira", false, true)));

        static DismissableTextPrompt Ask() => new(null, null, null, null, null, text => text.Length > 1, null);
    }
}
