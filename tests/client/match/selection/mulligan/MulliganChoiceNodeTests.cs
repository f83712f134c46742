/*
 * Checks that declining is a decision just like accepting: the choice is made through
 * IMulliganChoice, the first < takes it back, and a second < is refused.
 */
using zyv.core.match.selection;

namespace Tests;

public sealed class MulliganChoiceNodeTests : OfferTest
{
    [TestCase(true, ">", "GameMulliganChoice true")]
    [TestCase(false, ">", "GameMulliganChoice false")]
    [TestCase(true, "< >", Unsatisfied)]
    [TestCase(false, "< <", MayNotCancel)]
    public void A_decision_can_be_taken_back_but_not_left_out(bool mulligan, string moves, string expected)
    {
        Open(new MulliganChoiceRequired());
        ((IMulliganChoice)Selection.CurrentChoice!).MakeMulliganChoice(mulligan);

        Assert.That(After(moves), Is.EqualTo(expected));
    }
}
