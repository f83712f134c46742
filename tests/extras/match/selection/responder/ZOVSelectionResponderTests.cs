/*
 * Checks that AdvanceOrCancelSelection and CancelSelectionButton serve the same offer side by
 * side. The first picks its buttons by the prompt options, the second shows "keep" where the step
 * is not forced.
 */
using ravirorade.match.selection;
using Stage;
using Vesk.attributes;

namespace Tests.Responding;

public class ZOVSelectionResponderTests : ResponderTest
{
    [TestCase(5, true, "confirm cancel")]
    [TestCase(2, false, "skip keep")]
    [TestCase(null, true, "")]
    public void Buttons_show_as_the_offer_asks_and_go_with_it(int? options, bool forced, string shown)
    {
        SceneObject[] buttons = [.. new[] { "confirm", "skip", "cancel", "keep" }.Select(name => new SceneObject(name))];
        Services.Add(new AdvanceOrCancelSelection { confirmButton = buttons[0], skipButton = buttons[1], cancelButton = buttons[2] });
        Services.Add(new CancelSelectionButton { cancelObject = buttons[3] });
        // Only the case with options 2 is not forced, so "keep" is expected there and nowhere
        // else.
        var request = Asking(Step("ab", forced: forced));
        request.Attributes = new ReadOnlyAttributes([new ReadOnlyAttribute<int?>(JYAttributes.SelectionPromptOptions.Key, options, options, null)]);

        Offer(request);
        Attempt(".");
        // Joined in array order, which puts "keep" last.
        Assert.That(string.Join(' ', buttons.Where(button => button.IsActive).Select(button => button.Name)), Is.EqualTo(shown));
        Attempt("a..");
        Assert.That(buttons.Where(button => button.IsActive), Is.Empty);
    }
}
