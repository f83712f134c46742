using System.Collections;
using marro;
using marro.sequences;
using ravirorade.obel;
using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core.commands;

namespace Tests;

/// <summary>A table with flights, and the commands of a sequence written as a line.</summary>
public abstract class SequenceTest : FlightTest
{
    private readonly Dictionary<string, EntityID> strangers = [];

    [SetUp]
    public void NoteGroups() => UsePaths(new GroupRecorder(Views.pathGroup!, Happened));

    /// <summary>
    /// "a>Trick0" moves a card to that slot, "+x:Hand" adds and introduces one, "!oops" throws, "*spark" is an effect, and any
    /// other word is a command that only says so.
    /// </summary>
    protected List<Command> Commands(string line) => [.. line.Split(' ').SelectMany(CommandsOf)];

    /// <summary>A name that the mirror doesn't know gets an id all the same.</summary>
    protected EntityID Id(string name)
    {
        if (Mirror.All.Select(pair => pair.Value).FirstOrDefault(entity => entity.EntityName == name) is { } known)
            return known.EntityID;
        return strangers.TryGetValue(name, out var id) ? id : strangers[name] = new EntityID();
    }

    /// <summary>Until it has ended and all cards have landed, none of them with a jump.</summary>
    protected void Play(Command sequence)
    {
        RunSmoothly(1, () => CommandUtil.Enqueue(sequence));
        for (var flights = 0; flights < 10 && (!sequence.Completed || PathCopies.Count > 0); flights++)
            RunSmoothly(FramesOfAFlight);
        Assert.That(sequence.Completed);
    }

    private Command[] CommandsOf(string word) => word.Split('>', ':') switch
    {
        [['+', .. var card], var pile] =>
        [
            new ObelEntityAddedCommand(new EntityAdded { EntityID = Id(card), ParentEntityID = Id(pile) }),
            new ObelEntityIntroducedCommand(new EntityIntroduced { EntityID = Id(card), EntityName = card, AttributeMap = new() }),
        ],
        [var card, [.. var pile, var slot]] => [new ObelEntityMovedCommand(Id(card), Id(pile), slot - '0')],
        [['!', .. var error]] => [new AtomicAction(() => throw new InvalidOperationException(error))],
        [['*', ..]] => [new Effect(word, Happened)],
        _ => [new AtomicAction(() => Happened.Add(word))],
    };

    /// <summary>Writes "ab>Trick" as a group sets out.</summary>
    private sealed class GroupRecorder(PathProvider paths, List<string> happened) : PathProvider
    {
        public override void Init() { }

        public override void AddPathToContext(MoveContext context)
        {
            if (context.sequenceName != marro.SecondaryMoves.SequenceName)
                happened.Add($"{string.Concat(context.views.Select(card => card.data!.EntityName))}>{context.dest!.Name}");
            paths.AddPathToContext(context);
        }
    }

    private sealed class Effect(string name, List<string> happened) : Command, IFXCommand
    {
        private string? sequence;

        public void HandleAttributes(string sequenceName, IHasAttributes attributes) => sequence = sequenceName;

        protected override IEnumerator execute()
        {
            happened.Add($"{name} of {sequence}");
            yield return Wait.Seconds(0.1f);
        }
    }
}
