/*
 * Tests how actions react to named events: repeatedly, once, until another event, or one candidate
 * per firing. A test first plays the reaction, which registers it, and then fires events by name.
 * Actions leave their names in the shared list ran, so its content and order show what was
 * executed and when. Lamp and Once are small actions that stand in where undoing or being used up
 * matters.
 */
using lib.Vesk.actions;
using PilkVesk.actions;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.events;
using Vesk.messages.sequence;
using Vesk.utils.ids;

namespace Tests.Events;

public class EventTests
{
    private TestMatch match = null!;
    private List<string> ran = null!;

    [SetUp]
    public void MakeMatch() => (match, ran) = (new TestMatch(), []);

    /// <summary>
    /// The name is added when the action is executed, not when it is created, so registering a
    /// reaction leaves ran empty.
    /// </summary>
    private Action Note(string name) => match.Do(() => ran.Add(name));
    /// <summary>
    /// Creates a new Event each time, so a reaction has to be matched by name and not by object.
    /// </summary>
    private void Fire(string name) => match.Play(new Event(name).Fire(match));

    [Test]
    public void Reactions_run_at_each_firing_of_their_name_if_their_conditions_hold()
    {
        match.Play([
            Note("always").When(new Event("Dealt")),
            Note("never").When(new Event("Dealt").Where(_ => false)),
            Note("other").When(new Event("Played")),
        ]);
        Fire("Dealt");
        Fire("Dealt");

        Assert.That(ran, Is.EqualTo(["always", "always"]));
    }

    [Test]
    public void A_condition_sees_the_context_of_the_firing()
    {
        var hand = match.Lay("Hand");
        match.Play([Note("hand").When(new Event("Dealt").Where(context => context.Target == hand))]);

        // The second argument of Play becomes the Target that the condition reads. The plain Fire
        // below has no such target, so the reaction runs once in two firings.
        match.Play(new Event("Dealt").Fire(match), hand);
        Fire("Dealt");

        Assert.That(ran, Is.EqualTo(["hand"]));
    }

    [Test]
    public void A_reaction_for_once_runs_once_and_the_others_go_on()
    {
        match.Play([Note("once").WhenOnce(new Event("Dealt")), Note("always").When(new Event("Dealt"))]);
        Fire("Dealt");
        Fire("Dealt");

        // The first firing runs both in the order they were registered, the second just the one
        // that remains.
        Assert.That(ran, Is.EqualTo(["once", "always", "always"]));
    }

    [Test]
    public void A_reaction_for_once_may_fire_its_own_event()
    {
        // The reaction fires Dealt while it is still running. It has to be withdrawn before it
        // runs, or it would set itself off again without end.
        match.Play([new ChainedAction(match, Note("once"), new Event("Dealt").Fire(match)).WhenOnce(new Event("Dealt"))]);
        Fire("Dealt");

        Assert.That(ran, Is.EqualTo(["once"]));
    }

    [Test]
    public void An_action_until_an_event_is_taken_back_then()
    {
        // Lamp is executed at once and its undo is kept for Dark. The second Dark finds nothing to
        // take back, so "off" appears once.
        match.Play([new Lamp(match, ran).Until(new Event("Dark"))]);
        Fire("Dark");
        Fire("Dark");

        Assert.That(ran, Is.EqualTo(["on", "off"]));
    }

    [Test]
    public void One_candidate_answers_each_event_until_none_is_left()
    {
        // Once is not repeatable, so a candidate is used up by its firing: the first Dealt takes
        // "first", the next "second", and the third finds none.
        match.Play([new RunOnePerEventConditional(match, [new Once(match, "first", ran), new Once(match, "second", ran)], "Dealt")]);
        Fire("Dealt");
        Fire("Dealt");
        Fire("Dealt");

        Assert.That(ran, Is.EqualTo(["first", "second"]));
    }

    [Test]
    public void An_achievement_is_an_empty_sequence_that_names_event_and_owner()
    {
        var player = new AccountID();
        match.Play([new GeneralAchievementEvent(match, player, "win_any_game")]);

        var start = match.SentOf<StartSequence>().Single();
        Assert.That(start.Name, Is.EqualTo("GeneralEvent"));
        Assert.That(start.Attributes!.GetAttributeValue(JYAttributes.GeneralEvents, null), Is.EqualTo(["win_any_game"]));
        Assert.That(start.Attributes.GetAttributeValue(JYAttributes.CurrentTurnPlayer, null), Is.EqualTo(player));
        // Start and stop are paired by SequenceID, so equal numbers show that the one sequence
        // opened is also closed.
        Assert.That(match.SentOf<StopSequence>().Single().SequenceID, Is.EqualTo(start.SequenceID));
    }

    private sealed class Lamp(Vesk.Match m, List<string> log) : Action(m)
    {
        public override IEnumerable<Action> execute()
        {
            log.Add("on");
            // Makes the method an iterator without follow-up actions; the line above therefore
            // runs when the result is enumerated, not at the call.
            yield break;
        }

        public override IEnumerable<Action> undo(Context context)
        {
            log.Add("off");
            yield break;
        }
    }

    private sealed class Once(Vesk.Match m, string name, List<string> log) : Action(m), IEventFiredCommand
    {
        public bool IsRepeatable => false;
        public bool FiredBy(Context context) => true;

        public override IEnumerable<Action> execute()
        {
            log.Add(name);
            yield break;
        }
    }
}
