using Vesk.attributes;
using Vesk.messages;
using Vesk.utils.ids;

namespace zyv.core.match.sequence;

/// <summary>One node in the tree of a sequence: a message, or a sequence in its turn.</summary>
public sealed class SequenceElement
{
    private readonly MatchSequence? sequence;
    private readonly IGameMessage? message;

    public SequenceElement(MatchSequence sequence) => this.sequence = sequence;

    public SequenceElement(IGameMessage? message) => this.message = message;

    public bool IsSequence => sequence is not null;

    public MatchSequence AsSequence => sequence ?? throw new InvalidCastException($"{message} is a message, not a sequence.");

    public IGameMessage? AsMessage => sequence is null ? message : throw new InvalidCastException($"{sequence.Name} is a sequence, not a message.");
}

/// <summary>All that arrived between the start of a sequence and its stop, in that order.</summary>
public sealed class MatchSequence(SequenceID sequenceID, string name, ReadOnlyAttributes? attributes, IEnumerable<SequenceElement> children)
    : List<SequenceElement>(children)
{
    public SequenceID SequenceID => sequenceID;

    public string Name => name;

    public ReadOnlyAttributes? Attributes => attributes;
}
