using System.Collections;
using marro.sequences;
using ravirorade.obel;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match.data;
using zyv.core.match.sequence.commands;

namespace marro;

/// <summary>
/// Plays nearly all that happens in a match. First it makes every change in the mirror except the moves, and gathers what is to
/// be shown; then it shows that piece by piece, and each group of cards moves in the mirror just before it flies.
/// </summary>
/// <remarks>With nothing to show it ends in its first step. A command that fails holds up no other; its error comes at the end.</remarks>
public class ObelGenericSequence(SequenceID id, string name, List<Command> sequence) : SequenceCommand(id, name, sequence), IAnimationSequence
{
    private readonly ViewManager viewManager = Finder.FindOrThrow<ViewManager>();
    private readonly EntitiesProvider entitiesProvider = EntitiesProvider.Find();
    private readonly List<ObelGroupCommand> groupCommands = [];
    private readonly List<Command> obelCommands = [];
    private readonly List<SequenceGroupCommand> SequenceGroupCommands = [];
    private readonly PostponedErrors errors = new();

    public virtual bool RunAnimations { get; set; } = true;

    public virtual IEnumerator runAnimations()
    {
        foreach (var wait in runAnimationCommands(obelCommands))
            yield return wait;
        errors.PassOn();
    }

    protected override IEnumerator executeSequence()
    {
        foreach (var child in Sequence)
        {
            foreach (var wait in errors.Around(RunOrGather(child)))
                yield return wait;
        }
        if (RunAnimations)
        {
            foreach (var wait in runAnimationCommands(obelCommands))
                yield return wait;
        }
        errors.PassOn();
    }

    protected virtual IEnumerator runAnimationCommands(List<Command> animationCommands)
    {
        foreach (var command in animationCommands.SelectMany(animation => getSequenceCommands(animation).Append(animation)))
        {
            foreach (var wait in errors.Around(command))
                yield return wait;
        }
    }

    /// <param name="seqCommand">The move or introduction that begins the group.</param>
    protected virtual ObelGroupCommand createGroupCommand(
        Command seqCommand, string name, ContainerView? startView, ContainerView? endView, EntityID? startId, EntityID? endId) =>
        new(name, startView, endView, startId, endId);

    /// <summary>The moves that must be made in the mirror before that animation plays.</summary>
    protected List<Command> getSequenceCommands(Command animationCommand) => [.. RecordOf(animationCommand)?.SequenceCommands ?? []];

    /// <summary>Hands over all animations gathered so far.</summary>
    protected List<Command> extractAnimationCommands()
    {
        List<Command> extracted = [.. obelCommands];
        obelCommands.Clear();
        return extracted;
    }

    private IEnumerator RunOrGather(Command child)
    {
        var group = createOrAddToGroupCommand(child);
        (child as ISequenceAttributeHandler)?.HandleAttributes(Name, this);
        if (group is not null)
            yield break;

        if (child is IFXCommand)
        {
            obelCommands.Add(child);
            yield break;
        }
        if (child is IAnimationSequence inner)
        {
            inner.RunAnimations = false;
            obelCommands.Add(new PlaySequenceAnimationCommand(inner));
        }
        yield return child;
    }

    /// <returns>The group that will run the command, or none if that is still to be done.</returns>
    private ObelGroupCommand? createOrAddToGroupCommand(Command command)
    {
        var entities = entitiesProvider.Entities;
        switch (command)
        {
            case ObelEntityIntroducedCommand introduction when entities.Find(introduction.EntityID)?.Parent is { } pile:
                GroupFor(command, null, pile.EntityID)?.AddToCommand(introduction.EntityID, ContainerView.NoSlot);
                return null;

            // A move that names a stranger will fail, and must take no card off the table.
            case ObelEntityMovedCommand move when entities.Find(move.EntityID) is { } entity && entities.Find(move.DestinationID) is not null:
                if (GroupFor(command, entity.Parent?.EntityID, move.DestinationID) is not { } group)
                    return null;
                group.AddToCommand(move.EntityID, move.PositionInParent);
                if (RecordOf(group) is { } record)
                    record.SequenceCommands.Add(move);
                else
                    SequenceGroupCommands.Add(new SequenceGroupCommand(group, [move]));
                return group;

            default:
                return null;
        }
    }

    /// <summary>The last group if it goes the same way, else a new one; none if neither pile is shown.</summary>
    private ObelGroupCommand? GroupFor(Command command, EntityID? startId, EntityID endId)
    {
        if (groupCommands is [.., var last] && last.StartingPile()?.EntityID == startId && last.DestinationPile()?.EntityID == endId)
            return last;

        var (startView, endView) = (viewManager.TryContainerViewFor(startId), viewManager.TryContainerViewFor(endId));
        if (startView is null && endView is null)
            return null;

        var group = createGroupCommand(command, Name, startView, endView, startId, endId);
        group.HandleAttributes(Name, this);
        groupCommands.Add(group);
        obelCommands.Add(group);
        return group;
    }

    private SequenceGroupCommand? RecordOf(Command animation) => SequenceGroupCommands.Find(record => record.GroupCommand == animation);

    private sealed record SequenceGroupCommand(ObelGroupCommand GroupCommand, List<Command> SequenceCommands);
}
