using offlineChallenges;
using zyv.core;
using zyv.core.social;

namespace vorn.src.challenges;

/// <summary>Makes a completed challenge an achievement on the platform, if it is one there and the platform has a games service.</summary>
public static class ChallengeAchievements
{
    public static void UnlockAchievement(ChallengeDefinition challenge)
    {
        if (challenge.GetGooglePlayID() is not "" and var achievement)
            UnlockAchievement(achievement);
    }

    public static void UnlockAchievement(string achievementId) => Finder.TryFind<TamsaSocialProvider>()?.UnlockAchievement(achievementId);
}
