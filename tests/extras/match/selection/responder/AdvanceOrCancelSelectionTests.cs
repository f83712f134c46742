/*
 * Checks which of its three buttons AdvanceOrCancelSelection shows for the prompt options of an
 * offer: 5 brings confirm and cancel, 2 brings skip, and null brings none.
 */
using ravirorade.match.selection;
using Stage;
using Vesk.attributes;

namespace Tests.Responding;

public class AdvanceOrCancelSelectionTests : ResponderTest
{
    [TestCase(5, "confirm cancel")]
    [TestCase(2, "skip")]
    [TestCase(null, "")]
    public void Buttons_show_as_the_offer_asks_and_go_with_it(int? options, string shown)
    {
        SceneObject[] buttons = [.. new[] { "confirm", "skip", "cancel" }.Select(name => new SceneObject(name))];
        Services.Add(new AdvanceOrCancelSelection { confirmButton = buttons[0], skipButton = buttons[1], cancelButton = buttons[2] });
        var request = Asking(Step("ab"));
        request.Attributes = new ReadOnlyAttributes([new ReadOnlyAttribute<int?>(JYAttributes.SelectionPromptOptions.Key, options, options, null)]);

        Offer(request);
        Attempt(".");
        // The names are joined in the order of the array, so the expected text must list them as
        // confirm, skip, cancel.
        Assert.That(string.Join(' ', buttons.Where(button => button.IsActive).Select(button => button.Name)), Is.EqualTo(shown));
        Attempt("a..");
        // The offer has been answered by now, so no button may be left.
        Assert.That(buttons.Where(button => button.IsActive), Is.Empty);
    }
}
