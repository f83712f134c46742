using Vesk.json.events;

namespace zyv.core.trellServer.serialized;

/// <summary>Hands out the messages of a bundle one by one.</summary>
public sealed class MessageBundleReader(MessageBundleMessage bundle)
{
    private int index;

    public int Remaining => (bundle.messages?.Length ?? 0) - index;

    /// <summary>Only while some remain.</summary>
    public NetworkMessageEvent Read() => bundle.messages![index++];
}
