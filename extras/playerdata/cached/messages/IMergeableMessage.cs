using Vesk.json.events;

namespace zyv.core.cacheableMessages.messages.incoming;

/// <summary>Carries a table that the server may split into groups.</summary>
public interface IMergeableMessage
{
    /// <param name="messages">One for each group, all of this class. They stay as they are.</param>
    NetworkMessageEvent MergeMessages(IEnumerable<NetworkMessageEvent> messages);
}
