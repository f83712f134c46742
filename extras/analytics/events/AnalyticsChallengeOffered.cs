/*
 * Builds the event for an offered challenge: the constructor names it after its own class, then
 * passes the device, the challenge and the player's rank to updateData.
 */
using offlineChallenges;
using vorn.src.challenges;
using zyv.core;

namespace vorn.analytics.messages;

/// <summary>A challenge was put before the player. It takes a scene that knows levels.</summary>
public sealed class AnalyticsChallengeOffered : StandardAnalyticsMessage
{
    public AnalyticsChallengeOffered(ChallengeDefinition challenge, string game) : base(nameof(AnalyticsChallengeOffered), game)
    {
        // Throws if no LevelUtil is found, so then no event is made.
        var levels = Finder.FindOrThrow<LevelUtil>();
        // Without a current level the rank goes out as 0.
        updateData(new()
        {
            ["device_id"] = DeviceUniqueIdentifier.ID,
            ["challenge_id"] = challenge.ChallengeID,
            ["challenge_name"] = challenge.Name,
            ["player_rank"] = levels.GetCurrentLevel()?.Level ?? 0,
            ["rank_progress"] = levels.PartOfLevelDone,
        });
    }
}
