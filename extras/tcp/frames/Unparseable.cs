using Vesk.json.events;

namespace zyv.core.trellServer.messages;

/// <summary>Stands for a body that is no message that we know.</summary>
public sealed class Unparseable(object? message) : NetworkMessageEvent
{
    /// <summary>What the body held instead, if it was JSON at all.</summary>
    public object? Message => message;
}
