using System.Collections;
using marro;
using marro.sequences;
using ravirorade.obel;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.match.data;
using zyv.core.match.sequence.commands;

namespace vorn.src.match.sequences.vornCommands;

/// <summary>
/// Runs all commands of a sequence in their order, the moves too, and notes which cards go the same way. Only then do those
/// fly, group after group, with the spawned effects between them. Unlike in an <see cref="ObelGenericSequence"/>, the mirror is final before the first card moves.
/// </summary>
/// <remarks>With nothing to show it ends in its first step. A command that fails holds up no other; its error comes at the end.</remarks>
public class ParseAndRunSequenceCommand(IEnumerable<Command> sequence, string sn) : Command
{
    /// <summary>What plays after the walk, or before an inner sequence, in the order in which it was met.</summary>
    protected readonly List<Command> output = [];

    private readonly List<ObelMoveCommand> groupMoves = [];
    private readonly ViewManager vm = Finder.FindOrThrow<ViewManager>();
    private readonly EntitiesProvider entitiesProvider = EntitiesProvider.Find();
    private readonly string sequenceName = sn;
    private Way? currentContextSignal;
    private ObelMoveCommand? openGroup;
    private Command? currentSubCommand;

    public ParseAndRunSequenceCommand(string sn, params Command[] sequence) : this(sequence, sn)
    {
    }

    private IEnumerable<EntitiesIntroducedGroupCommand> introduces => groupMoves.OfType<EntitiesIntroducedGroupCommand>();

    private IEnumerable<EntitiesMovedGroupCommand> moves => groupMoves.OfType<EntitiesMovedGroupCommand>();

    public override string ToString() => $"[ParseAndRunSequenceCommand sequenceName:{sequenceName}, subCommand:{currentSubCommand}]";

    protected override IEnumerator execute()
    {
        var errors = new PostponedErrors();
        foreach (var command in sequence)
        {
            // An inner sequence flies its cards within its turn. A card that waits here would follow later, to a pile that it has left.
            if (command is SequenceCommand { Sequence.Count: > 0 })
            {
                foreach (var wait in PlayGathered())
                    yield return wait;
            }
            currentSubCommand = command;
            foreach (var wait in errors.Around(RunAndGroup(command)))
                yield return wait;
        }

        foreach (var wait in PlayGathered())
            yield return wait;
        errors.PassOn();
    }

    protected virtual IEnumerator executeGroupMoves()
    {
        foreach (var command in output)
        {
            currentSubCommand = command;
            foreach (var wait in command.OnTheExecutor())
                yield return wait;
        }
        currentSubCommand = null;
    }

    private IEnumerator PlayGathered()
    {
        ChainGroups();
        foreach (var wait in executeGroupMoves())
            yield return wait;
        output.Clear();
        groupMoves.Clear();
        (currentContextSignal, openGroup) = (null, null);
    }

    private IEnumerator RunAndGroup(Command command)
    {
        if (command is PlayFXUnitCommand)
        {
            output.Add(command);
            yield break;
        }
        if (contextForCommand(command) is not { } way)
        {
            yield return command;
            yield break;
        }
        if (way != currentContextSignal)
            (currentContextSignal, openGroup) = (way, null);

        // A card must be introduced before it can get a view, and be gathered while it still lies in its old pile.
        if (command is ObelEntityIntroducedCommand)
        {
            yield return command;
            addToCommand(command, way);
        }
        else
        {
            addToCommand(command, way);
            yield return command;
        }
    }

    /// <summary>None unless the command moves or introduces a known entity, and the piles that it concerns are shown.</summary>
    private Way? contextForCommand(Command command) => command switch
    {
        ObelEntityMovedCommand move when PileOf(Find(move.EntityID)) is { } start && vm.TryContainerViewFor(move.DestinationID) is { } dest =>
            new Way(start, dest),
        ObelEntityIntroducedCommand introduction when PileOf(Find(introduction.EntityID)) is { } dest => new Way(null, dest),
        _ => null,
    };

    private void addToCommand(Command command, Way way)
    {
        switch (command)
        {
            case ObelEntityIntroducedCommand introduction:
                ((EntitiesIntroducedGroupCommand)(openGroup ??= createCommandFor(way))).CreateView(Find(introduction.EntityID)!);
                break;
            case ObelEntityMovedCommand move when !isMoveRedundant(move) && vm.TryViewFor(move.EntityID) is UnitView card:
                (openGroup ??= createCommandFor(way)).AddView(move.PositionInParent, card);
                break;
        }
    }

    private bool isMoveRedundant(ObelEntityMovedCommand move) =>
        Find(move.EntityID) is { Parent: { } pile } entity && pile.EntityID == move.DestinationID && pile.Children.IndexOf(entity) == move.PositionInParent;

    private ObelMoveCommand createCommandFor(Way way)
    {
        var context = new MoveContext { sequenceName = sequenceName, start = way.Start, dest = way.Dest, newSize = way.Dest.views.Count };
        ObelMoveCommand group = way.Start is null ? new EntitiesIntroducedGroupCommand(context) : new EntitiesMovedGroupCommand(context);
        groupMoves.Add(group);
        output.Add(group);
        return group;
    }

    /// <summary>A new card that moves on at once is first seen in that move.</summary>
    private void ChainGroups()
    {
        foreach (var (earlier, later) in groupMoves.Zip(groupMoves.Skip(1)))
            earlier.context.Next = later.context;
        foreach (var introduction in introduces)
        {
            foreach (var move in moves.Where(move => introduction.context.Overlaps(move.context)))
                (introduction.nextMove, move.prevMove) = (move, introduction);
        }
    }

    private EntityComponent? Find(EntityID id) => entitiesProvider.Entities.Find(id);

    private ContainerView? PileOf(EntityComponent? entity) => vm.TryContainerViewFor(entity?.Parent?.EntityID);

    /// <summary>What the cards of a group have in common. Those that are introduced have no start.</summary>
    private readonly record struct Way(ContainerView? Start, ContainerView Dest);
}

/// <summary>Lets all its groups fly at once.</summary>
public class ParseAndRunParallelCommand(IEnumerable<Command> sequence, string sn) : ParseAndRunSequenceCommand(sequence, sn)
{
    protected override IEnumerator executeGroupMoves() => new ExecuteParallel(output);
}
