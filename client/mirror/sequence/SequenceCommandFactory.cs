using Stage;
using Vesk.attributes;
using Vesk.json.events;
using Vesk.messages;
using Vesk.messages.effect;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.match.commands;
using zyv.core.match.sequence;

namespace zyv.core;

/// <summary>Makes one command of a complete tree of sequences and messages.</summary>
public class SequenceCommandFactory(ISequenceToCommandFactory sequenceFactory, IMessageToCommandFactory messageFactory)
{
    /// <summary>Warns when an inner sequence has no command, so that its children join those of the outer one.</summary>
    public bool WarnOnCollapse { get; set; }

    /// <summary>Warns when an outermost sequence has no command of its own.</summary>
    public bool WarnOnGenericSequence { get; set; }

    /// <summary>A message that stands alone is played as a sequence named "Generic".</summary>
    public Command GetCommand(SequenceElement element)
    {
        if (!element.IsSequence)
            return sequenceFactory.Generic(SequenceID.Empty, "Generic", new ReadOnlyAttributes(), [CommandFor(element.AsMessage)]);

        var root = element.AsSequence;
        var children = ChildrenOf(root);
        if (sequenceFactory.Create(root.SequenceID, root.Name, root.Attributes, children, isRoot: true) is { } command)
            return command;
        if (WarnOnGenericSequence)
            Log.Warning($"Playing root sequence as generic: {root.Name}");
        return sequenceFactory.Generic(root.SequenceID, root.Name, root.Attributes, children);
    }

    private List<Command> ChildrenOf(MatchSequence sequence)
    {
        List<Command> children = new(sequence.Count);
        foreach (var child in sequence)
        {
            if (child.IsSequence)
                children.AddRange(CommandsFor(child.AsSequence));
            else
                children.Add(CommandFor(child.AsMessage));
        }
        return children;
    }

    private List<Command> CommandsFor(MatchSequence inner)
    {
        var children = ChildrenOf(inner);
        if (sequenceFactory.Create(inner.SequenceID, inner.Name, inner.Attributes, children, isRoot: false) is { } command)
            return [command];
        if (WarnOnCollapse)
            Log.Warning($"Collapsing sequence upward: {inner.Name}");
        return children;
    }

    private Command CommandFor(IGameMessage? message)
    {
        if (message is null)
        {
            Log.Error("The message IS null");
            return new Noop();
        }

        // An effect is no event, and yet a server may put it into a sequence as it is.
        var sent = message as ZYVEvent ?? new EffectPlayed { EffectMessage = (EffectMessage)message };
        return messageFactory.Create(sent) ?? new Noop();
    }
}
