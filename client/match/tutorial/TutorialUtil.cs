using vorn.src.challenges;
using vorn.src.preferences;

namespace ravirorade.match.tutorial;

/// <summary>Remembers on this device which tutorials are done, and which explanations need not be given again.</summary>
public static class TutorialUtil
{
    public static bool HasCompletedTutorial(string? scenarioName) =>
        HasSeenOneTimeEvent(EndOf(scenarioName)) || ChallengeUtil.HasCompletedChallenge(scenarioName);

    /// <summary>The table of challenges keeps only those that have a row in it, so the device notes it too.</summary>
    public static void MarkTutorialComplete(string? scenarioName)
    {
        if (!HasSeenOneTimeEvent(EndOf(scenarioName)))
            MarkOneTimeEventSeen(EndOf(scenarioName));
        ChallengeUtil.MarkChallengeComplete(scenarioName);
    }

    public static bool HasSeenOneTimeEvent(string eventName) => Prefs.SeenTutorialEvents.Get().Get().Contains(EntryOf(eventName));

    public static void MarkOneTimeEventSeen(string eventName) => Prefs.SeenTutorialEvents.Set(Prefs.SeenTutorialEvents + EntryOf(eventName));

    private static string EndOf(string? scenarioName) => $"completed {scenarioName}";

    private static string EntryOf(string eventName) => $"|{eventName}|";
}
