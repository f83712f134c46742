namespace analytics;

/// <summary>Forgets every event. It serves until the client installs its own manager, and wherever there is no client.</summary>
public class DefaultAnalyticsManager : IAnalyticsManager
{
    public virtual void logAnalyticsMessage(IAnalyticsMessage msg) { }
    public virtual bool Enabled() => false;
    public virtual string URL() => "";
    public virtual string game() => "";
}
