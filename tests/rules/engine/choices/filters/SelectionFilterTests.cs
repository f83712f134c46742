/*
 * Pins down when a SimpleSelectionFilter applies to a message: turn, prompt and added conditions
 * must all agree. The tests call IsValid and mostly leave the filter's result empty, because what
 * it would return plays no part here. Turn and pending question are kept in the TestMatch, so
 * these have to be set before IsValid is called.
 */
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using Vesk.attributes;
using Vesk.context;
using Vesk.json.events;
using skarn.vesk.selectionfilters;

namespace Tests.Choices.Filters;

public class SelectionFilterTests
{
    private TestMatch match = null!;

    [SetUp]
    public void MakeMatch() => match = new TestMatch();

    private static CustomChoiceRequired Request(string prompt) => new() { Prompt = new(prompt) };

    /// <summary>
    /// The second, third and fourth case each break one condition: the turn, the prompt, the check.
    /// A turn of null fits any turn, here 7.
    /// </summary>
    [TestCase(3, "pick", 3, "pick", true, true)]
    [TestCase(3, "pick", 2, "pick", true, false)]
    [TestCase(3, "pick", 3, "give", true, false)]
    [TestCase(3, "pick", 3, "pick", false, false)]
    [TestCase(null, "pick", 7, "pick", true, true)]
    public void A_filter_applies_to_one_question_of_one_turn(int? turn, string prompt, int current, string asked, bool check, bool applies)
    {
        var filter = new SimpleSelectionFilter(match, turn, prompt, () => check, _ => []);
        // The turn is set after the filter is made, so the filter must read it from the playmat
        // when it is asked.
        match.Playmat.SetAttribute(JYAttributes.OnTurn, current);

        Assert.That(filter.IsValid(Request(asked)), Is.EqualTo(applies));
    }

    [Test]
    public void A_message_that_asks_nothing_has_the_empty_prompt()
    {
        // A filter made without a prompt accepts this message, and so does a match on the empty
        // prompt. A real prompt such as "pick" must not.
        Assert.That(new SimpleSelectionFilter(match, _ => []).IsValid(new SelectionFinished()));
        Assert.That(SSFUtils.MatchesPrompt("")(new SelectionFinished()));
        Assert.That(SSFUtils.MatchesPrompt("pick")(new SelectionFinished()), Is.False);
    }

    [Test]
    public void Conditions_are_asked_in_order_up_to_the_first_that_fails()
    {
        var asked = new List<string>();
        // The parameter type written in each lambda picks the overload of With, so the types can't
        // be left out.
        var filter = new SimpleSelectionFilter(match, _ => [])
            .With((Vesk.Match m) => Note("match", m == match))
            .With((NetworkMessageEvent message) => Note("message", message is CustomChoiceRequired))
            .With(() => Note("last", true));

        // The first call passes all three conditions. The second stops at "message", because
        // SelectionFinished is no CustomChoiceRequired, so "last" is missing and the log has 3 + 2
        // entries.
        Assert.That((filter.IsValid(Request("")), filter.IsValid(new SelectionFinished())), Is.EqualTo((true, false)));
        Assert.That(asked, Is.EqualTo(["match", "message", "last", "match", "message"]));

        bool Note(string name, bool holds)
        {
            asked.Add(name);
            return holds;
        }
    }

    [Test]
    public void A_condition_on_the_context_sees_who_was_asked()
    {
        var player = match.Seat();
        var request = Request("");
        var contexts = new List<Context>();
        var filter = new SimpleSelectionFilter(match, _ => []).With((Context context) =>
        {
            contexts.Add(context);
            return true;
        });

        match.SetPlayerSelectionMessage(player.AccountID, request);
        filter.IsValid(request);
        // The new request has the same prompt but is another object. The old one is then no longer
        // the player's open question, and the context falls back to the playmat as its source.
        match.SetPlayerSelectionMessage(player.AccountID, Request(""));
        filter.IsValid(request);

        Assert.That(contexts.Select(context => context.Source), Is.EqualTo([player, match.Playmat]));
        Assert.That(contexts.Select(context => context.Target), Is.All.EqualTo(match.Playmat));
    }
}
