/*
 * Lists prompts beside the tags by which their templates are looked up, and compares the two
 * columns in order. The class name comes first, then the platform, then the flavours.
 */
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
        // Leaving the flavours out gives GenericPrompt, while an empty list gives none; the
        // spinners carry no platform tag.
        Assert.That(cases.Select(pair => GenericPrompter.TagsOf(pair.Prompt).ToString()), Is.EqualTo(cases.Select(pair => pair.Tags)));
    }
}
