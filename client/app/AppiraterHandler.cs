using Stage;
using zyv.core.settings.playerPrefs.definitions;

namespace zyv.core.appirater;

/// <summary>Asks players for a rating at every third start. Without a dialog for that, as on a desktop, it asks nothing and counts nothing.</summary>
public static class AppiraterHandler
{
    public const int numberOfSignificantEvents = 3;

    private static string localizedMessageStrings = "";

    static AppiraterHandler() => Host.Made += static () => (Dialog, localizedMessageStrings) = (null, "");

    /// <summary>The platform's own, which puts it here before the game starts.</summary>
    public static IRatingDialog? Dialog { get; set; }

    public static string getLocalizedMessageStrings() => localizedMessageStrings;

    /// <summary>At the start of the program.</summary>
    public static void SetupAppiraterText(string header, string body, string rateTheAppButton, string remindMeLaterButton, string rejectButton)
    {
        Pack(header, body, rateTheAppButton, remindMeLaterButton, rejectButton);
        Dialog?.Launch(new RatingTexts(body, rejectButton, remindMeLaterButton, rateTheAppButton));
    }

    /// <summary>When the player has chosen another language.</summary>
    public static void UpdateAppiraterText(string header, string body, string rateTheAppButton, string remindMeLaterButton, string rejectButton)
    {
        Pack(header, body, rateTheAppButton, remindMeLaterButton, rejectButton);
        Dialog?.ChangeLanguage(new RatingTexts(body, rejectButton, remindMeLaterButton, rateTheAppButton));
    }

    public static void UpdateSignificantEventCount(IntPrefDefinition prefDefinition)
    {
        if (Dialog is null)
            return;

        var count = prefDefinition.Get() + 1;
        Log.Info($"POP AMOUNT: {count}");
        if (count >= numberOfSignificantEvents)
        {
            PopAppiraterMessage();
            count = 0;
        }
        prefDefinition.Set(count);
    }

    public static void PopAppiraterMessage() => Dialog?.Show();

    /// <inheritdoc cref="PopAppiraterMessage"/>
    public static void ForcePopAppiraterMessage() => PopAppiraterMessage();

    /// <summary>Players who have been asked can be asked again.</summary>
    public static void ResetUserRateAppSettings() => Dialog?.Reset();

    /// <summary>The dialog sees to that by itself.</summary>
    public static void RemindUserLaterToRate() { }

    private static void Pack(string header, string body, string rateTheAppButton, string remindMeLaterButton, string rejectButton) =>
        localizedMessageStrings = $"dialogHeader:{header}$dialogBody:{body}$dialogRateNowButton:{rateTheAppButton}"
            + $"$dialogRateLaterButton:{remindMeLaterButton}$dialogNoThanksButton:{rejectButton}";
}
