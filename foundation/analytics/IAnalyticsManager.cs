namespace analytics;

/// <summary>Takes events about how the game is used and knows where they go.</summary>
public interface IAnalyticsManager
{
    void logAnalyticsMessage(IAnalyticsMessage msg);

    /// <summary>Whether anything is sent at all.</summary>
    bool Enabled();

    /// <summary>The address of the collector.</summary>
    string URL();

    /// <summary>The name of the game in every event.</summary>
    string game();
}
