/*
 * Feeds messages to a Tovarin and checks what passes on to its SequenceQueue, what is refused, and
 * how a TrueTimelineMatchData follows. MakeFeeder joins the two queues and notes the name of each
 * generated sequence or message in Happened. Feed hands over one message at a time and runs its
 * routine to the end before the next. A serialized state has to come first, since the timeline
 * builds its entities from it.
 */
using System.Collections;
using marro.match.tovarin;
using Vesk.attributes;
using Vesk.messages;
using Vesk.messages.sequence;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.match.selection;
using zyv.core.match.tovarin;

namespace Tests.match.intake;

public sealed class TovarinTests : ClientTest
{
    private readonly SerializedGameState state = new()
    {
        Entities = PlainEntities.Tree("Playmat", PlainEntities.Tree("Hand", PlainEntities.Tree("a")), PlainEntities.Tree("Trick", PlainEntities.Tree("b"))),
    };

    private TrueTimelineMatchData timeline = null!;
    private Tovarin feeder = null!;

    [SetUp]
    public void MakeFeeder()
    {
        timeline = new TrueTimelineMatchData(null, first => new PlainEntities(first.Entities!));
        var factory = new SequenceCommandFactory(new SequenceCommands(), new MessageCommands(_ => true));
        // IdleResignFromGame is named here as a type, and the first test shows it passing without
        // a SequenceMessage around it, where a bare state is refused.
        var sequences = new SequenceQueue(factory, Managers.Get<CommandQueue>()!, new TovarinRules(), typeof(IdleResignFromGame));
        sequences.SequenceGenerated += played => Happened.Add(played.IsSequence ? played.AsSequence.Name : played.AsMessage!.GetType().Name);
        feeder = new Tovarin(new SelectionQueue(timeline, CommandExecutor.Find(), SelectionFactory.Instance), sequences);
    }

    [Test]
    public void Nothing_passes_before_the_state_but_the_start_of_its_own_sequence()
    {
        var id = new SequenceID();
        // Both messages are refused and logged: the first comes before any state, the second is a
        // state without a SequenceMessage around it. That makes the two log entries expected
        // below.
        Feed(new SequenceMessage(null, new ActivePlayerSet()), state);
        Feed(new SequenceMessage(id, new StartSequence { SequenceID = id, Name = "SerializedGameStateSequence" }), new SequenceMessage(id, state));
        Feed(new SequenceMessage(id, new StopSequence { SequenceID = id }), new IdleResignFromGame());

        Assert.That(TakeHappened(), Is.EqualTo("SerializedGameStateSequence, IdleResignFromGame"));
        Assert.That(Logged, Has.Exactly(2).Items.And.Some.Contains("Skipping Vesk.messages.ActivePlayerSet").And.Some.Contains("non-SequenceMessage"));
    }

    [Test]
    public void The_routine_throws_what_the_command_reports()
    {
        Feed(new SequenceMessage(null, state));
        // Process hands out the command itself, so the failure can be read from it. Enqueue wraps
        // the same failure in a routine, which throws it while Feed steps through.
        feeder.Process(new ActivePlayerSet(), out var command);
        CommandUtil.Execute(command!);

        Assert.That((command!.Completed, command.Succeeded, command.Error.Code), Is.EqualTo((true, false, 3000020)));
        Assert.That(() => Feed(new ActivePlayerSet()), Throws.InvalidOperationException.With.Message.EqualTo(command.Error.Exception!.Message));
    }

    [Test]
    public void A_timeline_follows_turns_and_piles_from_the_first_state_on()
    {
        var account = new AccountID();
        Feed(new SequenceMessage(null, state));
        // Read after the state was fed, since the entities are made from it. The cast holds
        // because MakeFeeder's factory builds PlainEntities.
        var table = (PlainEntities)timeline.Entities!;
        var added = new EntityID();

        IGameMessage[] changes =
        [
            new ActivePlayerSet { AccountID = account },
            new EntityMoved { EntityID = table["a"].EntityID, DestinationID = table["Trick"].EntityID, PositionInParent = 0 },
            new EntityAdded { EntityID = added, ParentEntityID = table["Hand"].EntityID },
            new EntityIntroduced { EntityID = added, EntityName = "c", AttributeMap = new ReadOnlyAttributes() },
            state,
        ];
        Feed([.. changes.Select(change => new SequenceMessage(null, change))]);

        Assert.That((timeline.Entities!.ToString(), timeline.ActivePlayer), Is.EqualTo(("Hand: c, Trick: b a", account)));
    }

    private void Feed(params IGameMessage[] messages)
    {
        foreach (var message in messages)
        {
            feeder.Enqueue(message, out IEnumerator? routine);
            // The routine may be null when there is nothing to wait for. Otherwise each step gets
            // one frame, and an exception from the routine comes out here, in the test.
            while (routine?.MoveNext() == true)
                Host.RunFrames();
        }
    }
}
