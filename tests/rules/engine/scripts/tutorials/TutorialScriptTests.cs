/*
 * Checks tutorial scripts: how their steps are numbered, recorded and skipped, and how texts,
 * popups and selection filters reach the players. Methods such as WhenOnce give actions that
 * listen for an event once they have been played. Fire then plays that event and gathers the texts
 * that were sent. Progress is kept as a list of numbers in an attribute of the playmat, which
 * Recorded reads.
 */
using Networking.eventtriggers.clientactions;
using skarn.vesk.selectionfilters;
using Vesk.actions;
using Vesk.attributes;
using Vesk.events;
using Vesk.json;
using Vesk.networking;
using Vesk.tutorialScripts;

namespace Tests.Scripts;

public class TutorialScriptTests
{
    /// <summary>
    /// Numbers start at 1000. "A" takes 1000 and records it at each of its three firings, "B"
    /// neither records nor uses up a number, and "C" takes 1001 and records it once.
    /// </summary>
    [TestCase(new int[0], "always always always | reloaded reloaded reloaded | one two", new[] { 1000, 1000, 1000, 1001 })]
    [TestCase(new[] { 1000 }, " | reloaded reloaded reloaded | one two", new[] { 1000, 1001 })]
    [TestCase(new[] { 1001, 1000 }, " | reloaded reloaded reloaded | ", new[] { 1001, 1000 })]
    public void Steps_are_numbered_by_their_place_and_skipped_once_recorded(int[] recorded, string shown, int[] recordedAfterwards)
    {
        var match = new TestMatch();
        // The record must be there before the script is played. It is heeded when a step is set up
        // and not at each event, or "always" would be said only once after recording its own 1000.
        match.Playmat.SetAttribute(CoreAttributes.TutorialEventTriggers, [.. recorded]);
        var script = new TutorialScript(match);
        // The numbers follow from the order of these calls, so a numbered step put in front shifts
        // those behind it away from what saves have recorded.
        match.Play([script.When("A", Say("always")), script.WhenAndReload(new Event("B"), Say("reloaded")), script.WhenOnce("C", Say("one"), Say("two"))]);

        Assert.That(string.Join(" | ", "ABC".Select(name => Fire(match, $"{name}", times: 3))), Is.EqualTo(shown));
        Assert.That(Recorded(match), Is.EqualTo(recordedAfterwards));
    }

    [Test]
    public void A_step_waits_for_its_condition_and_a_generator_decides_when_it_counts_as_done()
    {
        var match = new TestMatch();
        var (isDue, recordedBefore) = (false, false);
        match.Play(new TutorialScript(match).WhenOnceAction(
            new Event("A").Where(_ => isDue),
            record => [record, match.Do(() => recordedBefore = Recorded(match) is [1000]), new EmitTutorialEvent(match, Say("now"))]));

        // An event that comes while the condition is false doesn't use up the step.
        Assert.That(Fire(match, "A"), Is.Empty);
        isDue = true;
        Assert.That(Fire(match, "A", times: 2), Is.EqualTo("now"));
        Assert.That(recordedBefore);
    }

    [Test]
    public void Steps_travel_together_to_one_player_or_all_and_survive_the_wire()
    {
        var match = new TestMatch();
        var player = match.Seat();

        match.Play([new EmitTutorialEvent(match, Say("yours"), player), new EmitTutorialEvent(match, [Say("a"), Say("b").AddEntity(player).AddVFXTag("x").AddVFXTag("y")])]);

        // A null address means everyone.
        Assert.That(match.Sent.Select(sent => sent.To), Is.EqualTo(new[] { player.AccountID, null }));
        var steps = JSON.Deserialize<TutorialEvent>(JSON.ToJSON(match.Sent[1].Message, false))!.tutorialActions;
        Assert.That(steps.Select(TextOf), Is.EqualTo(new[] { "a", "b" }));
        // The step carries the entity's ID rather than the entity, and so can be sent as text.
        // Each AddVFXTag adds to the list and replaces nothing.
        Assert.That(steps[1].GetAttributeValue(CoreAttributes.EntityIDAttribute, null), Is.EqualTo(player.EntityID));
        Assert.That(steps[1].GetAttributeValue(CoreAttributes.VFXTags, null), Is.EqualTo(new[] { "x", "y" }));
    }

    [Test]
    public void A_popup_is_taken_back_by_its_handle()
    {
        var match = new TestMatch();
        var popup = new ShowTutorialPopup(match, "text", "title", blocking: false);

        match.Play([popup, popup.Undo(new(match.Playmat))]);

        var sent = match.SentOf<ShowPopup>().ToList();
        // The undoing message has neither title nor text, hence the two leading blanks. The handle
        // it shares with the first is what ties it to that popup.
        Assert.That(sent.Select(window => $"{window.Title?.ID} {window.Text?.ID} {window.Blocking}"), Is.EqualTo(new[] { "title text False", "  True" }));
        Assert.That(sent[1].Handle, Is.EqualTo(sent[0].Handle));
    }

    [Test]
    public void One_list_gives_the_steps_and_each_player_s_filters_whichever_is_asked_for_first()
    {
        var match = new TestMatch();
        var story = new Story(match);

        Assert.That(story.tutorialHumanFilters(), Is.EqualTo(new[] { story.ForPerson }));
        Assert.That(story.tutorialAIFilters(), Is.EqualTo(new[] { story.ForComputer }));
        match.Play(story.GetAction());
        Assert.That(Fire(match, "A"), Is.EqualTo("hello"));
        // The filters were asked for before the steps. That may not use up numbers, or the step
        // would be recorded under a later one than 1000.
        Assert.That(Recorded(match), Is.EqualTo(new[] { 1000 }));
    }

    private static TutorialAction Say(string text) => new TutorialAction().AddDescription(text);
    private static string? TextOf(MutableAttributes step) => step.GetAttributeValue(JYAttributes.Description, null)?.ID;
    /// <summary>
    /// Null as long as nothing was ever recorded.
    /// </summary>
    private static List<int>? Recorded(TestMatch match) => match.Playmat.GetAttributeValue(CoreAttributes.TutorialEventTriggers, null);

    /// <summary>Gives what was said thereupon.</summary>
    private static string Fire(TestMatch match, string name, int times = 1)
    {
        // Messages of earlier events must not count towards this one.
        match.Sent.Clear();
        match.Play(Enumerable.Range(0, times).Select(_ => new Event(name).Fire(match)));
        // Single also demands that each message carries exactly one step.
        return string.Join(" ", match.SentOf<TutorialEvent>().Select(message => TextOf(message.tutorialActions.Single())));
    }

    private sealed class Story(TestMatch table) : AdvancedTutorialScript(table)
    {
        /// <summary>
        /// Both filters choose nothing; what matters is only which of them is given back.
        /// </summary>
        public SimpleSelectionFilter ForPerson { get; } = new(table, _ => []);
        public SimpleSelectionFilter ForComputer { get; } = new(table, _ => []);

        /// <summary>
        /// Filters and steps stand mixed in one list. The last item names no FilterType and must
        /// turn up in neither player's list, so ForPerson is returned just once.
        /// </summary>
        protected override IEnumerable<TutorialItem> tutorialItems() =>
        [
            (FilterType.AI, ForComputer),
            WhenOnce("A", Say("hello")),
            (FilterType.Human, ForPerson),
            new(TutorialItemType.SelectionFilter, null, null, ForPerson),
        ];
    }
}
