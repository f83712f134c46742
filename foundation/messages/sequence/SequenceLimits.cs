using Vesk.attributes;
using Vesk.json;
using Vesk.utils.ids;

namespace Vesk.messages.sequence;

/// <summary>Opens a sequence: what follows under its id is shown as one.</summary>
public class StartSequence : GameMessage
{
    [JsonName("sequenceID")] public SequenceID? SequenceID;
    [JsonName("name")] public string? Name;
    [JsonName("attributes")] public ReadOnlyAttributes? Attributes;

    public override string ToString() => $"StartSequence({Name}, {SequenceID})";
}

/// <summary>Closes a sequence.</summary>
public class StopSequence : GameMessage
{
    [JsonName("sequenceID")] public SequenceID? SequenceID;
    [JsonName("name")] public string? Name;

    public override string ToString() => $"StopSequence({Name}, {SequenceID})";
}
