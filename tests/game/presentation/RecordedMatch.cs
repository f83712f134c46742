using tricks.vesk;
using Vesk.json;
using Vesk.messages;
using Vesk.messages.sequence;
using zyv.core.match.sequence;

namespace Tests;

/// <summary>A match that the rules have played to its end, as a client gets it: every message has been a text in between.</summary>
internal sealed class RecordedMatch
{
    private readonly SequenceParser parser = new();

    public RecordedMatch(TricksMatchInitData setup)
    {
        var table = new TricksTable(setup);
        table.Dispatched += message => Receive(JSON.Deserialize(JSON.ToJSON(message)));
        Assert.That(table.Start().PlayOn().Results, Is.Not.Null);
        LastState = JSON.Deserialize<SerializedEntity>(JSON.ToJSON(table.Match.Playmat.Serialize()))!;
    }

    public SerializedEntity FirstState { get; private set; } = null!;

    public SerializedEntity LastState { get; }

    /// <summary>All that came after the first state. A message that stands alone counts as a sequence too.</summary>
    public List<SequenceElement> Sequences { get; } = [];

    public static IEnumerable<IGameMessage?> MessagesOf(SequenceElement element) =>
        element.IsSequence ? element.AsSequence.SelectMany(MessagesOf) : [element.AsMessage];

    /// <summary>Where the first sequence of that name stands.</summary>
    public int IndexOf(string name) => Sequences.FindIndex(element => element.IsSequence && element.AsSequence.Name == name);

    /// <summary>Where the sequences stand that move a card.</summary>
    public List<int> Moves() => [.. Enumerable.Range(0, Sequences.Count).Where(index => MessagesOf(Sequences[index]).OfType<EntityMoved>().Any())];

    private void Receive(object? message)
    {
        if (FirstState is null)
        {
            FirstState = (((message as SequenceMessage)?.Msg ?? message) as SerializedGameState)?.Entities!;
            return;
        }

        parser.Enqueue((SequenceMessage)message!);
        if (parser.Count > 0)
            Sequences.Add(parser.Dequeue());
    }
}
