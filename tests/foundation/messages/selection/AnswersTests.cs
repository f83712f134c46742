/*
 * Builds answers to a selection request through the Outgoing factory and compares their JSON with
 * texts written by hand. The answers take over the game and counter of the request, 4 here, by
 * which they can be matched to it. Answers supplies pairs of a built answer and its expected text
 * to one parameterized test. The other tests cover the older custom choice and the equality of
 * entity lists.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Networking.selection.targetresponse;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.match.messages.outgoing;

namespace Tests.messages.selection;

public class AnswersTests
{
    private const string Game = "6a000000-0000-4000-8000-000000000001";
    private const string A = "e0000000-0000-4000-8000-00000000000a";
    private const string B = "e0000000-0000-4000-8000-00000000000b";

    private static readonly SelectionMessage request = new IntChoiceRequired { GameID = new(Game), Counter = 4 };

    private static IEnumerable<TestCaseData> Answers()
    {
        // Without a chosen entity and without targets, the selection is left out of the text
        // rather than written as null or as an empty list.
        yield return new(
            Outgoing.SelectionWithTargets(request, null, []),
            $$$"""{"name":"SelectionWithTargets","value":{"gameID":"{{{Game}}}","counter":4}}""");
        // The selection is a pair of lists: first the two entities, then the target responses,
        // each carrying its type name beside its own members.
        yield return new(
            Outgoing.SelectionWithTargetsAndActions(request, new(A), new(B), [new IntTargetResponse(2)]),
            $$$"""{"name":"SelectionWithTargetsAndActions","value":{"gameID":"{{{Game}}}","selection":[["{{{A}}}","{{{B}}}"],[{"amount":2,"name":"IntTargetResponse"}]],"counter":4}}""");
        yield return new(
            Outgoing.GameMulliganChoice(request, true),
            $$$"""{"name":"GameMulliganChoice","value":{"gameID":"{{{Game}}}","mulligan":true,"counter":4}}""");
        yield return new(
            Outgoing.MultipleSelectionWithTargets(request, new() { [new(A)] = [new(B)] }),
            $$$"""{"name":"MultipleSelectionWithTargets","value":{"gameID":"{{{Game}}}","selection":{"{{{A}}}":["{{{B}}}"]},"counter":4}}""");
        // This factory method takes the game and counter themselves instead of a request, so the 4
        // is passed by hand.
        yield return new(
            Outgoing.MultipleSimultaneousSelections(new(Game), [new(A), new(B)], 4),
            $$$"""{"name":"MultipleSimultaneousSelections","value":{"gameID":"{{{Game}}}","selection":["{{{A}}}","{{{B}}}"],"counter":4}}""");
    }

    [TestCaseSource(nameof(Answers))]
    public void Answers_repeat_the_game_and_number_of_their_request(object answer, string text) =>
        Assert.That(JSON.ToJSON(answer), Is.EqualTo(text));

    [Test]
    public void The_old_form_of_a_custom_choice_reads_as_the_new_one()
    {
#pragma warning disable CS0618 // Others still send it.
        var answer = JSON.ToJSON(Outgoing.CustomChoice(request, 1));
#pragma warning restore CS0618

        // The text is read as GameCustomChoice and written again. Only if the reader understands
        // every part of it does the same text come back.
        Assert.That(JSON.ToJSON(JSON.Deserialize<GameCustomChoice>(answer)), Is.EqualTo(answer));
    }

    [TestCase(new[] { A, B }, new[] { B, A }, true)]
    [TestCase(new[] { A, B }, new[] { A, A, B }, false)]
    [TestCase(new string[0], new string[0], true)]
    public void Chosen_entities_are_equal_in_any_order(string[] one, string[] other, bool equal)
    {
        var answer = new EntityListTargetResponse(one.Select(id => new EntityID(id)));
        var otherAnswer = new EntityListTargetResponse(other.Select(id => new EntityID(id)));

        Assert.That(answer.Equals(otherAnswer), Is.EqualTo(equal));
        // Hash codes must agree for equal answers only, since unequal ones may collide.
        Assert.That(!equal || answer.GetHashCode() == otherAnswer.GetHashCode());
    }
}
