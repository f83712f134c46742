using analytics;

namespace vorn.analytics;

/// <summary>An event as it would lie in a file until there is a network. No event is kept so far: what can't be sent is lost.</summary>
public sealed class OfflineMessage(string address, string text) : IAnalyticsMessage
{
    public const string FileName = "offline_messages.txt";
    public const char Delimiter = '|';

    public override string url(IAnalyticsManager mgr) => address;

    public override string body(IAnalyticsManager mgr) => text;
}
