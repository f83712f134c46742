using Vesk.json;
using Vesk.json.events;

namespace Vesk;

/// <summary>
/// Copies a message as writing it to JSON and reading it back would, so that receiver and rules share no list.
/// </summary>
internal static class MessageCopy
{
    public static T Of<T>(T message) where T : NetworkMessageEvent =>
        (T?)JSON.Deserialize(JSON.ToJSON(message, false), message.GetType())
            ?? throw new InvalidOperationException($"{message} can't be copied: its JSON text doesn't read back.");
}
