/*
 * Tests the pickers whose answer is a number: IntTarget for a number in a range,
 * SelectedCustomChoice for a button and ArchetypeCustomChoice for a card that isn't in the match.
 * Ask builds one of them from a description, the table runs it, and a GameCustomChoice written to
 * the match serves as the answer. An accepted number becomes the target of the action.
 * CustomChoiceActions then takes such a number from the context and runs the action at that index,
 * once the choice has been put away.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context.targetpickers;
using Vesk.json;
using Vesk.utils.localization;
using zyv.core.match.messages.outgoing;

namespace Tests.Choices.Numbers;

public class NumberPickersTests
{
    private PickerTable table = null!;

    [SetUp]
    public void MakeTable() => table = new PickerTable();

    /// <summary>
    /// Any description other than the first two makes the card picker. The buttons take no notice
    /// of the forced argument, and IntTarget takes the upper limit before the lower one.
    /// </summary>
    private TargetPicker<int> Ask(string what, bool forced)
    {
        var card = new SerializableAttributes([JYAttributes.Level.Factory(3)]);
        return what switch
        {
            "number from 1 to 3" => new IntTarget(3, table.Match, 1, forced, true).WithSource(table.Cards[0].EntityID),
            "2 buttons" => new SelectedCustomChoice(table.Match, new LocalizableText("yes"), new LocalizableText("no")).WithSource(table.Cards[0].EntityID),
            _ => new ArchetypeCustomChoice(table.Match, forced, [card, card]).WithSource(table.Cards[0].EntityID),
        };
    }

    /// <summary>
    /// For a range the answer is the number itself, so 1 to 3 pass and 0 fails. For buttons and
    /// cards it is an index from 0, so 2 is past the end of two. An answer of -1 declines, which a
    /// forced choice doesn't allow.
    /// </summary>
    [TestCase("number from 1 to 3", true, 3, true)]
    [TestCase("number from 1 to 3", true, 4, false)]
    [TestCase("number from 1 to 3", true, 0, false)]
    [TestCase("number from 1 to 3", true, -1, false)]
    [TestCase("number from 1 to 3", false, -1, true)]
    [TestCase("2 buttons", false, 1, true)]
    [TestCase("2 buttons", false, 2, false)]
    [TestCase("2 cards", true, 0, true)]
    [TestCase("2 cards", true, -1, false)]
    public void The_action_runs_with_an_answer_within_the_offer(string what, bool forced, int answer, bool allowed)
    {
        table.Run(Ask(what, forced));
        // The last argument is the counter and must be that of the open question, which is 1 for
        // the first one in a match.
        table.Match.Write(new GameCustomChoice(null, answer, 1), table.Player.AccountID);

        Assert.That(table.Targets, Is.EqualTo(allowed ? new object[] { answer } : []));
        LoggedErrors.Take();
    }

    /// <summary>
    /// 1L is boxed as a long and isn't taken for an int, so it is no more read than null is.
    /// </summary>
    [TestCase(1, true)]
    [TestCase(null, false)]
    [TestCase(1L, false, Description = "Of another kind of number")]
    public void An_answer_can_be_a_plain_map(object? selection, bool isRead)
    {
        table.Run(Ask("2 buttons", false));
        table.Match.Write(new Dictionary<string, object?>
        {
            ["name"] = "GameCustomChoice",
            ["value"] = new Dictionary<string, object?> { ["counter"] = 1, ["selection"] = selection },
        }, null);

        Assert.That(table.Targets, Is.EqualTo(isRead ? new[] { selection } : []));
    }

    [Test]
    public void The_requests_carry_what_the_picker_was_told()
    {
        // The three pickers run one after the other in one match without an answer in between. The
        // order of this list is the order of the requests below, and the last line relies on it to
        // find the card request at index 2.
        foreach (var what in new[] { "number from 1 to 3", "2 buttons", "2 cards" })
            table.Run(Ask(what, true).WithKind("Kind").WithPrompt("prompt").Has(JYAttributes.Level, 7).WithSelectionCounter(9));

        var requests = table.Match.SentOf<SelectionMessage>().ToList();
        // The counter 9 given to all three is used by the buttons and the cards, while IntTarget
        // takes the match's next number, 1.
        Assert.That(requests.Select(request => request.Counter), Is.EqualTo([1, 9, 9]), "A number is always asked for anew");
        Assert.That(requests.Select(request => request.Prompt!.ID), Is.All.EqualTo("prompt"));
        Assert.That(requests.Select(request => request.Attributes!.GetAttributeValue(JYAttributes.Level, 0)), Is.All.EqualTo(7));
        // The source and the kind are looked for in the written JSON. The expected text has no
        // spaces, so the requests are written without indentation.
        var about = $"\"sourceEntity\":\"{table.Cards[0].EntityID}\"";
        Assert.That(requests.Select(request => JSON.ToJSON(request, false)), Is.All.Contains(about).And.All.Contains("\"kind\":\"Kind\""));
        Assert.That(((ArchetypeCustomChoiceRequired)requests[2]).forced, Is.True);
    }

    [TestCase(0, "first")]
    [TestCase(1, "second")]
    [TestCase(2, "")]
    [TestCase(-1, "")]
    public void The_action_of_the_chosen_button_runs_after_the_choice_is_put_away(int choice, string ran)
    {
        var log = new List<string>();
        var actions = new CustomChoiceActions(table.Match, [Note("first"), Note("second")]);
        // The choice travels as the target of the context. With two actions, 2 and -1 are outside,
        // so nothing runs and Succeeded becomes false.
        table.Match.Run("match", actions.WithContext(new Vesk.context.Context(table.Player, choice)));

        Assert.That(string.Concat(log), Is.EqualTo(ran));
        Assert.That(actions.Succeeded, Is.EqualTo(ran != ""));
        // One message goes to the player even when the index fits no action.
        Assert.That(table.Match.Sent.Single().To, Is.EqualTo(table.Player.AccountID));

        // The check sits inside the action, so it is made at the moment the action runs. It would
        // fail there if SelectionFinished were sent later.
        Action Note(string name) => table.Match.Do(() =>
        {
            Assert.That(table.Match.SentOf<SelectionFinished>(), Is.Not.Empty);
            log.Add(name);
        });
    }
}
