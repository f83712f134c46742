/*
 * Checks which events a ClientTrigger accepts, by running TapTrigger over a table of events and
 * expected answers.
 */
using Networking.clientevents;
using Networking.eventtriggers;

namespace Tests.runtime.triggers;

public sealed class ClientTriggerTests : ClientTest
{
    /// <summary>
    /// The Any event matches and the Never event does not, although TapTrigger.matches would refuse
    /// both, so Matches settles such events without the subclass. An OrClientEvent needs one
    /// matching subevent, which may sit in a nested one; an empty one fails.
    /// </summary>
    private static readonly IEnumerable<TestCaseData> events =
    [
        new(new Tapped(), true),
        new(null, false),
        new(new AnyClientEvent(), true),
        new(new NeverClientEvent(), false),
        new(new OrClientEvent(), false),
        new(Either(new NeverClientEvent(), Either(new AnyClientEvent())), true),
        new(Either(new NeverClientEvent(), new NeverClientEvent()), false),
        new(new Tapped { StateChecks = [new State(true), new State(true)] }, true),
        new(new Tapped { StateChecks = [new State(false), new State(null)] }, false),
    ];

    [TestCaseSource(nameof(events))]
    public void A_trigger_knows_the_event_it_waits_for(ClientEvent? happened, bool matches) =>
        Assert.That(new TapTrigger().Matches(happened), Is.EqualTo(matches));

    private static OrClientEvent Either(params List<ClientEvent> subevents) => new() { subevents = subevents };

    private sealed class TapTrigger : ClientTrigger
    {
        protected override bool matches(ClientEvent? clientEvent) => clientEvent is Tapped;
    }

    private sealed class Tapped : StateCheckEvent;

    /// <summary>
    /// State(null) throws when it is asked, so the case with false before null passes because
    /// checking stops at the first false.
    /// </summary>
    private sealed class State(bool? satisfied) : ConditionalState
    {
        public override bool Satisfied => satisfied ?? throw new InvalidOperationException("Nobody may ask any more.");
    }
}
