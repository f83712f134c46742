/*
 * Takes the place of the current analytics manager when constructed and keeps messages in a list
 * instead of sending them. Disposal puts the former manager back, so nested collectors must be
 * disposed of in reverse order.
 */
using analytics;

namespace Tests;

/// <summary>Takes all that is reported, until it is disposed of.</summary>
internal sealed class Collector : DefaultAnalyticsManager, IDisposable
{
    /// <summary>
    /// Initialised before the constructor's body runs, and so before this collector replaces it.
    /// </summary>
    private readonly IAnalyticsManager before = AnalyticsSingleton.getManager();

    public Collector() => AnalyticsSingleton.setAnalytics(this);

    public List<IAnalyticsMessage> Reports { get; } = [];

    public IEnumerable<string> Names => Reports.Cast<BaseAnalyticsMessage>().Select(static report => report.eventName);

    /// <summary>
    /// Written anew at each enumeration, not when the message was reported.
    /// </summary>
    public IEnumerable<string> Bodies => Reports.Select(report => report.body(this));

    public override string game() => "cards";

    public override void logAnalyticsMessage(IAnalyticsMessage msg) => Reports.Add(msg);

    public void Dispose() => AnalyticsSingleton.setAnalytics(before);
}
