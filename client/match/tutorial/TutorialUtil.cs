using vorn.src.challenges;
using vorn.src.preferences;

namespace ravirorade.match.tutorial;

/// <summary>Remembers on this device which tutorials are done, and which explanations need not be given again.</summary>
public static class TutorialUtil
{
    /// <summary>Never for a tutorial that has no row in the table of challenges.</summary>
    public static bool HasCompletedTutorial(string? scenarioName) => ChallengeUtil.HasCompletedChallenge(scenarioName);

    public static void MarkTutorialComplete(string? scenarioName) => ChallengeUtil.MarkChallengeComplete(scenarioName);

    public static bool HasSeenOneTimeEvent(string eventName) => Prefs.SeenTutorialEvents.Get().Get().Contains(EntryOf(eventName));

    public static void MarkOneTimeEventSeen(string eventName) => Prefs.SeenTutorialEvents.Set(Prefs.SeenTutorialEvents + EntryOf(eventName));

    private static string EntryOf(string eventName) => $"|{eventName}|";
}
