/*
 * Checks the choices that are answered with a number: buttons, amounts, and options that lead on
 * to further steps. Moves are strings in which a number sets the choice, > advances and < takes it
 * back or cancels. A number of -1 in the answer stands for no choice, and a forced request refuses
 * to send it. Amount requests need a factory of their own, which OpenAmount installs before
 * opening.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using zyv.core.match.selection;

namespace Tests;

public sealed class NumberChoicesTests : OfferTest
{
    /// <summary>
    /// Places count from 0, so 2 is "later", the last of three. The first &lt; merely clears the
    /// choice and leaves the offer open; the second cancels it.
    /// </summary>
    [TestCase("2 >", "GameCustomChoice 2")]
    [TestCase(">", Unsatisfied)]
    [TestCase("2 <", "open")]
    [TestCase("2 < <", "GameCustomChoice -1")]
    public void Buttons_answer_with_their_place_and_a_cancel_with_none(string moves, string expected)
    {
        Open(new CustomChoiceRequired { Buttons = [new("yes"), new("no"), new("later")] });

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    /// <summary>
    /// A null flag has the same effect as true, so only an explicit false lets the player cancel.
    /// </summary>
    [TestCase(null, MayNotCancel)]
    [TestCase(true, MayNotCancel)]
    [TestCase(false, "GameCustomChoice -1")]
    public void Archetype_buttons_are_forced_unless_the_request_says_otherwise(bool? forced, string expected)
    {
        Open(new ArchetypeCustomChoiceRequired { forced = forced });

        Assert.That(After("<"), Is.EqualTo(expected));
    }

    /// <summary>
    /// The limit is 3. A number outside the range also wipes the valid one before it: "3 4 &gt;"
    /// ends with no choice instead of keeping 3.
    /// </summary>
    [TestCase(true, "3 >", "GameCustomChoice 3")]
    [TestCase(true, "3 4 >", Unsatisfied)]
    [TestCase(true, "3 -1 >", Unsatisfied)]
    [TestCase(false, ">", "GameCustomChoice -1")]
    public void An_amount_out_of_bounds_is_no_choice(bool forced, string moves, string expected)
    {
        OpenAmount(forced);

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [TestCase("2", 0)]
    [TestCase("3", 1)]
    [TestCase("4", 1)]
    [TestCase("<", 1)]
    public void The_version_of_an_amount_moves_with_each_change(string move, int steps)
    {
        var node = OpenAmount(forced: true);
        Do("2");
        // Read after the 2 is set, so that setting 2 again counts as no change. Going to 4, which
        // is out of bounds, counts once because the choice is lost.
        var before = node.Version;

        Do(move);

        Assert.That(node.Version - before, Is.EqualTo(steps));
    }

    [TestCase("> 1 >", "[{amount:-1},{amount:1}]")]
    [TestCase("4 > >", Unsatisfied)]
    public void A_free_amount_may_stay_open_but_a_text_must_be_chosen(string moves, string expected)
    {
        // The unforced amount passes as -1 when skipped. The text "no" is answered by its place,
        // 1, in the same amount field.
        Open(Asking(new XTargetInformation { Forced = false, Max = 5 }, new CustomChoiceTargetInformation { Choices = [new("yes"), new("no")] }));

        Assert.That(After(moves), Does.Contain(expected));
    }

    [TestCase(false, "0 > b >", "CustomChoiceWithTargets [0,[{entityList:[b]}]]")]
    [TestCase(false, "0 > < 1 >", "CustomChoiceWithTargets [1,[]]")]
    [TestCase(false, ">", "CustomChoiceWithTargets -")]
    [TestCase(true, ">", Unsatisfied)]
    [TestCase(true, "<", "Response message is invalid before a selection is made.")]
    public void An_option_leads_to_its_own_steps(bool forced, string moves, string expected)
    {
        // Option 0 leads to a step over a and b, option 1 to none. In "0 > < 1 >" the player
        // returns from that step and ends with option 1 and an empty list.
        Open(new CustomChoiceWithTargetsRequired { Forced = forced, Choices = [new(), new()], ChoiceTargets = [[Step("ab")], []] });

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [TestCase(false, "a >", "CustomChoiceWithTargets [0,[{entityList:[a]}]]")]
    [TestCase(false, "<", "CustomChoiceWithTargets -")]
    [TestCase(true, "<", MayNotCancel)]
    public void A_lone_option_can_be_chosen_for_the_player(bool forced, string moves, string expected)
    {
        // With IgnoreFirst the offer starts in the step of the lone option, yet the answer still
        // names option 0. Backing out there leaves the whole offer.
        Open(new CustomChoiceWithTargetsRequired { Forced = forced, IgnoreFirst = true, Choices = [new()], ChoiceTargets = [[Step("ab")]] });

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    private IntChoiceRequiredNode OpenAmount(bool forced)
    {
        // The factory must be replaced before Open, because the standard one has no maker for
        // IntChoiceRequired and would throw.
        Selection.OverrideFactory(new FactoryWithAmounts());
        Open(new IntChoiceRequired { amount = 3, forced = forced });
        return (IntChoiceRequiredNode)Selection.CurrentChoice!;
    }

    private sealed class FactoryWithAmounts : SelectionNodeFactory
    {
        public FactoryWithAmounts() => AddRoot<IntChoiceRequired>(message => new IntChoiceRequiredNode(message, this));
    }
}
