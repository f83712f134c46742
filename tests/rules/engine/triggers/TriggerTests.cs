/*
 * Checks how a TriggerPublisher subscribes, runs, removes and restores triggers, and how it keeps
 * the playmat's Triggers attribute in step. Each test starts with a new match and publisher. Hang
 * puts a Bell on the playmat, Listen makes a trigger for it, and Announce plays what the publisher
 * returns for a phase. The bells write to the shared list ran, which shows who was called and in
 * what order.
 */
using Vesk;
using Vesk.actions;
using Vesk.attributes;
using Vesk.context;
using Vesk.triggers;
using Vesk.utils.ids;

namespace Tests.Triggers;

public class TriggerTests
{
    private readonly List<string> ran = [];
    private TestMatch match = null!;
    private TriggerPublisher publisher = null!;

    [SetUp]
    public void MakeMatch()
    {
        // NUnit by default runs all tests of a fixture on one instance, so the entries of the
        // previous test would still be here.
        ran.Clear();
        publisher = new TriggerPublisher(match = new TestMatch());
    }

    private Bell Hang(string name, TestMatch? where = null)
    {
        var bell = new Bell(where ?? match, name, ran);
        bell.MoveTo((where ?? match).Playmat);
        return bell;
    }

    private void Announce(int phase, TriggerPublisher by) => match.Play(by.OnTrigger(phase, new Context(match.Playmat)));

    [Test]
    public void A_phase_runs_its_triggers_in_order_each_once()
    {
        var (first, second) = (Hang("first").Listen(2), Hang("second").Listen(2));
        // The first bell is added twice on purpose, and "other" listens to a different phase.
        foreach (var trigger in new[] { first, second, first, Hang("other").Listen(3) })
            publisher.AddSubscriber(trigger);

        Announce(2, publisher);
        publisher.RemoveSubscriber(first);
        Announce(2, publisher);
        // Nobody listens to phase 9, which must pass without an entry or an error.
        Announce(9, publisher);

        Assert.That(ran, Is.EqualTo(["first in 2", "second in 2", "second in 2"]));
        // One removal was enough for the trigger that was added twice: only "second" (2) and
        // "other" (3) are still listed.
        Assert.That(match.Playmat.GetAttributeValue(JYAttributes.Triggers, null)!.Select(trigger => trigger.phase), Is.EqualTo([2, 3]));
    }

    [Test]
    public void A_trigger_may_leave_while_its_phase_runs()
    {
        // The lambda below refers to the trigger it belongs to, so the variable must be assigned
        // before the trigger is made.
        Trigger once = null!;
        once = new Trigger(match.Playmat.EntityID, 2, (int _, Vesk.Match _, Context _) => (IEnumerable<Action>)[match.Do(() => publisher.RemoveSubscriber(once))]);
        publisher.AddSubscriber(once);
        publisher.AddSubscriber(Hang("next").Listen(2));

        Announce(2, publisher);

        // The removal is played ahead of "next", which must still get its turn although the list
        // of subscribers has shrunk.
        Assert.That(ran, Is.EqualTo(["next in 2"]));
    }

    [Test]
    public void A_restored_match_gets_its_triggers_back_and_leaves_their_list_alone()
    {
        var bell = Hang("bell");
        // A null handler is what a trigger has before its owner restores it; only the owner's
        // identifier, here the bell's, leads back to the effect.
        publisher.AddSubscriber(new Trigger(bell.EntityID, 2, null));
        var saved = match.Playmat.GetAttributeValue(JYAttributes.Triggers, null)!;

        var restored = new TriggerPublisher(match);
        restored.Init();
        Announce(2, restored);

        Assert.That(ran, Is.EqualTo(["bell in 2"]));
        // The same list object must still be there, so Init may read it but not put a new one in
        // its place.
        Assert.That(match.Playmat.GetAttributeValue(JYAttributes.Triggers, null), Is.SameAs(saved));
        Assert.That(bell.Serialize().Attributes!.GetAttributeValue(CoreAttributes.EntityIDAttribute, null), Is.EqualTo(bell.EntityID));
    }

    [Test]
    public void A_listed_trigger_stays_one_subscription_and_can_leave()
    {
        var trigger = Hang("bell").Listen(2);
        publisher.AddSubscriber(trigger);

        // The trigger is already subscribed and also in the list that Init reads; if it were
        // subscribed twice, "bell in 2" would appear twice.
        publisher.Init();
        Announce(2, publisher);
        publisher.RemoveSubscriber(trigger);
        Announce(2, publisher);

        Assert.That(ran, Is.EqualTo(["bell in 2"]));
        Assert.That(match.Playmat.GetAttributeValue(JYAttributes.Triggers, null), Is.Empty);
    }

    [Test]
    public void A_saved_trigger_without_an_owner_is_an_error()
    {
        // The playmat exists but is no TriggerDefinition, so nothing can supply the missing
        // handler.
        publisher.AddSubscriber(new Trigger(match.Playmat.EntityID, 2, null));

        Assert.That(new TriggerPublisher(match).Init, Throws.InvalidOperationException.With.Message.Contains(match.Playmat.EntityID.ToString()));
    }

    private sealed class Bell(Match match, string name, List<string> log) : TriggerDefinition(match, name, null)
    {
        public Trigger Listen(int phase) => new(EntityID, phase, Trigger);

        /// <summary>
        /// Sets the same handler that Listen passes, so a restored trigger acts like a new one.
        /// </summary>
        public override void InitializeTrigger(Trigger trigger) => trigger.onTrigger = Trigger;
        public override CostAction Cost(Match match, Context context) => new NoCostAction(match);
        public override EntityID GetEntityID() => EntityID;

        /// <summary>
        /// The entry is written when the action is played, not when the effects are asked for, so
        /// ran shows the order of play.
        /// </summary>
        public override IEnumerable<Action> GetEffects(Match match, Context context) =>
            [new AnonymousAction(_ => log.Add($"{Name} in {trigger}"), match)];
    }
}
