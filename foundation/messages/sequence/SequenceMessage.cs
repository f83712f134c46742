using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;

namespace Vesk.messages.sequence;

/// <summary>
/// Wraps each message of a match, so that the client can show together what belongs together: the messages between a
/// <see cref="StartSequence"/> and its <see cref="StopSequence"/>. Without a sequence id the message stands alone.
/// </summary>
public class SequenceMessage(SequenceID? sequenceID, IGameMessage? message) : NetworkMessageEvent, IGameMessage
{
    [JsonName("sequenceID")] public SequenceID? SequenceID = sequenceID;
    [JsonName("msg")] public IGameMessage? Msg = message;

    public virtual GameID? GameID => Msg?.GameID;

    public override string ToString() => $"Sequence {SequenceID}: {Msg}";
}
