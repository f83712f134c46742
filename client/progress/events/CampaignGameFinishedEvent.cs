namespace offlineChallenges.events;

/// <summary>A prepared match, such as "Challenge01", is over.</summary>
public sealed class CampaignGameFinishedEvent(bool youWon, string? scenario) : OfflineChallenges.Event
{
    public readonly bool youWon = youWon;
    public readonly string? scenario = scenario;

    public override string ToString() => $"CampaignGameFinishedEvent({youWon},{scenario})";
}
