using vorn.src.preferences;

namespace ravirorade.match.tutorial;

/// <summary>Remembers on this device which explanations were given once and need not be given again.</summary>
public static class TutorialUtil
{
    public static bool HasSeenOneTimeEvent(string eventName) => Prefs.SeenTutorialEvents.Get().Get().Contains(EntryOf(eventName));

    public static void MarkOneTimeEventSeen(string eventName) => Prefs.SeenTutorialEvents.Set(Prefs.SeenTutorialEvents + EntryOf(eventName));

    private static string EntryOf(string eventName) => $"|{eventName}|";
}
