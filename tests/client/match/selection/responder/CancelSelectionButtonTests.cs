/*
 * Checks that the cancel button appears only for a step the player may leave: it stays hidden when
 * the step is forced or when a script's filter asks for a card. Once b is picked it is hidden in
 * each case.
 */
using ravirorade.match.selection;
using Stage;
using Vesk.attributes;

namespace Tests.Responding;

public class CancelSelectionButtonTests : ResponderTest
{
    [TestCase(false, false, true)]
    [TestCase(true, false, false)]
    [TestCase(false, true, false)]
    public void The_button_shows_while_the_choice_may_be_left_without_a_pick(bool forced, bool scriptAsksForCard, bool shown)
    {
        var button = new SceneObject("Keep", active: false);
        Services.Add(new CancelSelectionButton { cancelObject = button });

        if (scriptAsksForCard)
            Filter(CoreAttributes.FilterSelectionStepTwo, Id('b'));
        Offer(Asking(Step("ab", forced: forced)));
        Attempt(".");
        Assert.That(button.IsActive, Is.EqualTo(shown));
        Attempt("b..");
        Assert.That(button.IsActive, Is.False);
    }
}
