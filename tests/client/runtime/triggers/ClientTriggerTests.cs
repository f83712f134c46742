/*
 * Checks which client events satisfy a ClientTrigger and how a ShowArrow action is read from JSON.
 * TapTrigger itself accepts nothing but Tapped, so the results for wrapper events, the any and
 * never events and state checks come from the Matches method it inherits.
 */
using Networking.clientevents;
using Networking.eventtriggers;
using Networking.eventtriggers.clientactions;
using Vesk.json;
using Vesk.utils.ids;

namespace Tests.runtime.triggers;

public sealed class ClientTriggerTests : ClientTest
{
    /// <summary>
    /// Each case pairs an event with the expected answer. An OrClientEvent needs one matching
    /// subevent, at whatever depth, so an empty one matches nothing. State checks must all hold;
    /// the last case puts State(null) behind State(false) and passes only if checking stops at the
    /// first failure, because reading the second state throws.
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

    [TestCase("")]
    [TestCase(""" "kwargs":null, """)]
    public void Arrows_arrive_with_the_messages_of_a_tutorial(string noArguments)
    {
        // The cases put either nothing or a null kwargs in front of the handle, and both must give
        // an empty collection, not null.
        var arrow = (ShowArrow)JSON.Deserialize<ClientAction>(
            $$$"""{"name":"ShowArrow","value":{{{{noArguments}}}"handle":"5d3b8b3e-6a2e-4a57-9d5b-3f0f5a1c2b11","waitMilliseconds":1500}}""")!;
        Assert.That(arrow.Kwargs, Is.Empty);
        Assert.That(arrow.Handle, Is.EqualTo(new ArrowID("5d3b8b3e-6a2e-4a57-9d5b-3f0f5a1c2b11")));
        Assert.That(new ArrowData(arrow.Handle!, "", null, arrow.WaitMilliseconds).Delay, Is.EqualTo(1.5f));
    }

    private static OrClientEvent Either(params List<ClientEvent> subevents) => new() { subevents = subevents };

    private sealed class TapTrigger : ClientTrigger
    {
        protected override bool matches(ClientEvent? clientEvent) => clientEvent is Tapped;
    }

    private sealed class Tapped : StateCheckEvent;

    private sealed class State(bool? satisfied) : ConditionalState
    {
        /// <summary>
        /// True and false are plain answers, while null makes the mere question an error.
        /// </summary>
        public override bool Satisfied => satisfied ?? throw new InvalidOperationException("Nobody may ask any more.");
    }
}
