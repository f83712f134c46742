/*
 * Drives a player's selection with short strings of moves and compares the text that comes out.
 * Each test opens a request made of target steps, and the inherited After or Do plays the moves
 * against it. A step with Selected = false is not the player's to answer, so it has to be passed
 * over and leaves nothing in the written message.
 */
using Networking.selection.messages;
using Networking.selection.targetinformation;
using zyv.core.match.selection;

namespace Tests;

public sealed class RootSelectionTests : OfferTest
{
    private const string Chosen = "SelectionWithTargets {entityID:p,targetResponses:";

    /// <summary>
    /// With "p &gt; a &lt; b &gt; 1 &lt; 2 &gt;", each "&lt;" drops the pick just made and stays on
    /// its step, so b replaces a and 2 replaces 1.
    /// </summary>
    [TestCase("p > a > 2 >", Chosen + "[{entityList:[a]},{amount:2}]}")]
    [TestCase("p > a < b > 1 < 2 >", Chosen + "[{entityList:[b]},{amount:2}]}")]
    [TestCase("p > a > < b > 2 >", Chosen + "[{entityList:[b]},{amount:2}]}")]
    [TestCase("p > a > < >", Unsatisfied, Description = "A step that is entered again has forgotten its pick.")]
    [TestCase("p > a < < q >", "SelectionWithTargets {entityID:q,targetResponses:[]}")]
    [TestCase("p > < >", "SelectionWithTargets -")]
    [TestCase("p <", "open")]
    [TestCase("p < <", "SelectionWithTargets -")]
    public void Advancing_gathers_the_answers_of_the_path_and_cancelling_clears_before_it_steps_back(string moves, string expected)
    {
        // The path of q holds nothing but this step, so confirming q answers at once with an empty
        // response list.
        var notThePlayers = new XTargetInformation { Selected = false };
        Open(new SelectionWithTargetsRequired
        {
            TargetMap = { [Id('p')] = [notThePlayers, Step("ab"), notThePlayers, new XTargetInformation()], [Id('q')] = [notThePlayers] },
        });

        Assert.That(After(moves), Is.EqualTo(expected));
    }

    [Test]
    public void A_step_that_is_not_the_players_is_passed_in_both_directions_and_never_announced()
    {
        Open(new CustomChoiceWithTargetsRequired { Choices = [new()], ChoiceTargets = [[new XTargetInformation { Selected = false }, Step("ab")]] });
        var entered = new List<ISelectionNode>();
        Selection.CurrentOffer!.OnChoiceEntered += entered.Add;

        // The "<" goes back over the foreign step to the choice itself, so 0 has to be picked
        // again.
        Assert.That(After("0 > < 0 > a >"), Is.EqualTo("CustomChoiceWithTargets [0,[{entityList:[a]}]]"));
        Assert.That(entered, Is.Not.Empty.And.None.TypeOf<XTargetNode>());
    }

    [Test]
    public void An_answer_that_could_not_be_written_can_be_given_again()
    {
        Open(Asking(Step("ab")));
        Sheet.IsBroken = true;
        Assert.That(() => Do("a >"), Throws.TypeOf<IOException>());

        Sheet.IsBroken = false;
        // A lone ">" is enough, because the failed write kept the pick of a.
        Assert.That(After(">"), Is.EqualTo(Chosen + "[{entityList:[a]}]}"));
    }
}
