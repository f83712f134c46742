using analytics;
using offlineChallenges;
using vorn.src.challenges;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>A challenge was completed and checked. Where the scene knows levels, it also tells the player's.</summary>
public sealed class AnalyticsChallengeComplete : StandardAnalyticsMessage
{
    private readonly Dictionary<string, object?> facts;

    public AnalyticsChallengeComplete(ChallengeDefinition challenge, string game) : base(nameof(AnalyticsChallengeComplete), game)
    {
        facts = new() { ["challenge_id"] = challenge.ChallengeID, ["challenge_name"] = challenge.Name };
        if (Finder.TryFind<LevelUtil>(out var levels) && levels.GetCurrentLevel() is { } level)
            (facts["player_rank"], facts["rank_progress"]) = (level.Level, levels.PartOfLevelDone);
    }

    /// <summary>Once: then the facts are in the data.</summary>
    public override string body(IAnalyticsManager mgr)
    {
        // Not before: the first to ask for it has one stored, and mostly nobody wants to know.
        updateData(new() { ["device_id"] = DeviceUniqueIdentifier.ID });
        updateData(facts);
        return base.body(mgr);
    }
}
