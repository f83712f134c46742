using System.Collections;
using System.Text;
using Vesk.attributes;
using Vesk.utils.ids;
using zyv.core.commands;

namespace zyv.core.match.sequence.commands;

/// <summary>Plays all that belongs to one visible event of a match (a card played, a trick won) as one unit.</summary>
public abstract class SequenceCommand(SequenceID id, string name, List<Command> sequence) : Command, IHasAttributes
{
    private ReadOnlyAttributes attributes = new();

    public SequenceID ID { get; } = id;

    public string Name { get; } = name;

    public IReadOnlyList<Command> Sequence => sequence;

    public void SetAttributes(ReadOnlyAttributes? attributes) => this.attributes = attributes ?? new();

    public bool HasAttribute(IAttributeDefinition definition) => attributes.HasAttribute(definition.Key);

    public virtual IAttribute GetAttribute(int key) => attributes.GetAttribute(key);

    public virtual IAttribute<V> GetAttribute<V>(AttributeDefinition<V> definition) => attributes.GetAttribute(definition);

    /// <summary>The sequence and its children as a tree, a line for each.</summary>
    public string LogMessage()
    {
        var text = new StringBuilder();
        Write(this, depth: 0);
        return text.ToString();

        void Write(Command command, int depth)
        {
            if (depth > 0)
                text.Append('\n').Append(' ', depth * 2);
            text.Append(command);
            if (command is not SequenceCommand parent)
                return;
            foreach (var child in parent.Sequence)
                Write(child, depth + 1);
        }
    }

    // Explicit, so that a plain foreach still steps the command.
    IEnumerator<IAttribute> IEnumerable<IAttribute>.GetEnumerator() => attributes.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => attributes.GetEnumerator();

    protected override IEnumerator execute() => executeSequence();

    protected abstract IEnumerator executeSequence();
}
