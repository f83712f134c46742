namespace Services;

/// <summary>Takes what the game reports of itself, and keeps it as it came.</summary>
internal sealed class AnalyticsService
{
    private readonly List<string> events = [];

    public IReadOnlyList<string> Events => events;

    public void Open(Door door) => door.Post("/prod/analytics/v1/collector", request =>
    {
        events.Add(request.Text);
        return "";
    });
}
