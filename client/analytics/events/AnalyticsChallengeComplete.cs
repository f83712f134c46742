using offlineChallenges;
using vorn.src.challenges;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>A challenge was completed and checked. Where the scene knows levels, it also tells the player's.</summary>
public sealed class AnalyticsChallengeComplete : StandardAnalyticsMessage
{
    public AnalyticsChallengeComplete(ChallengeDefinition challenge, string game) : base(nameof(AnalyticsChallengeComplete), game)
    {
        updateData(new() { ["device_id"] = DeviceUniqueIdentifier.ID, ["challenge_id"] = challenge.ChallengeID, ["challenge_name"] = challenge.Name });
        if (Finder.TryFind<LevelUtil>(out var levels) && levels.GetCurrentLevel() is { } level)
            updateData(new() { ["player_rank"] = level.Level, ["rank_progress"] = levels.PartOfLevelDone });
    }
}
