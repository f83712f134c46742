using System.Collections;
using marro.match.tovarin;
using Networking.selection.messages;
using Networking.selection.messages.outgoing;
using ravirorade.obel;
using Stage;
using Vesk.messages;
using vorn.match;
using vorn.src.matchMaking.messages;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.match.messages;
using zyv.core.match.selection;
using zyv.core.match.sequence;
using zyv.core.match.tovarin;

/// <summary>
/// Takes the messages that wait and has them shown, in their order and as fast as the table allows: in one frame as many as need
/// no time. A message that fails is logged and dropped, and the next has its turn.
/// </summary>
public class ZOVMatchMessageConsumer : Component, IOnStartedRoutine
{
    /// <summary>A server says these beside the rules, or they come before any sequence.</summary>
    private static readonly Type[] PlainMessages = [typeof(SerializedGameState), typeof(IdleResignFromGame), typeof(PBMTurnFinished), typeof(ResignedFromGame)];

    /// <summary>These are the business of the <see cref="SelectionQueue"/>.</summary>
    private static readonly Type[] AnimationIgnoredTypes = [typeof(SelectionMessage), typeof(SelectionFinished)];

    private SimpleGameMessageQueue? messageQueue;
    private MatchCommandQueue? commandQueue;
    private bool running = true;
    private IEnumerator? feedRoutine;

    /// <summary>An outermost sequence is about to be played. All before it have been, so the mirror stands between two steps of the rules.</summary>
    public event Action<SequenceElement>? SequenceGenerated;

    /// <summary>From its first frame on.</summary>
    public bool Initialized { get; private set; }

    /// <summary>The table has shown all that has arrived, though cards may still be in the air.</summary>
    public bool IsIdle => feedRoutine is null && messageQueue is { Count: 0 };

    /// <summary>Messages wait, even the one that is being fed. A command that runs goes on.</summary>
    public void Suspend() => running = false;

    public void Resume() => running = true;

    /// <summary>Drops all that waits to be shown, but for the end of the game.</summary>
    public void TerminateEarly()
    {
        messageQueue?.RemoveWhere(message => message is GameEnded);
        commandQueue?.RemoveWhere(_ => false);
    }

    public IEnumerator OnStarted()
    {
        var feeder = BuildFeeder();
        Initialized = true;
        while (true)
        {
            if (running && feedRoutine is null && messageQueue!.Count > 0)
                feeder.Enqueue(messageQueue.Dequeue(), out feedRoutine);
            else if (!running || feedRoutine is null)
                yield return null;
            else if (Step(feedRoutine))
                yield return feedRoutine.Current;
            else
                feedRoutine = null;
        }
    }

    protected virtual SequenceCommandFactory createSequenceFactory() =>
        new(createSequenceParser(), new MessageCommands(animationShouldIgnore)) { WarnOnCollapse = false, WarnOnGenericSequence = false };

    protected virtual ISequenceToCommandFactory createSequenceParser() => new ZOVObelSequenceCommands();

    private static bool animationShouldIgnore(object msg) => AnimationIgnoredTypes.Any(type => type.IsInstanceOfType(msg));

    private Tovarin BuildFeeder()
    {
        messageQueue = Finder.FindOrThrow<SimpleGameMessageQueue>();
        commandQueue = Get<MatchCommandQueue>() ?? Finder.FindOrThrow<MatchCommandQueue>();
        var choices = new SelectionQueue(new NoopTimelineMatchData(), CommandExecutor.Find(), SelectionFactory.Instance);
        var sequences = new SequenceQueue(createSequenceFactory(), commandQueue, new TovarinRules(), PlainMessages);
        sequences.SequenceGenerated += sequence => SequenceGenerated?.Invoke(sequence);
        return new Tovarin(choices, sequences);
    }

    private bool Step(IEnumerator routine)
    {
        try
        {
            return routine.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return false;
        }
    }
}
