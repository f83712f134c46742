using analytics;
using marro;
using Stage;
using vorn.src.preferences;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Offers the tutorial to a new player, until they say "never". Its scene wires the three answers.</summary>
public class PromptForTutorialMenu : DialogRenderer, IInterstitial
{
    /// <summary>Seconds before the offer at the game's start.</summary>
    [Authored] public float InitPromptDelay = 4;

    /// <summary>Seconds before the offer to somebody who has left the tutorial.</summary>
    [Authored] public float ExitTutorialPromptDelay = 2;

    public static bool ShouldPrompt() => Prefs.ShowTutorialClient;

    public void Yes()
    {
        GoBack();
        StartTutorialMatch();
    }

    public void NotRightNow()
    {
        AnalyticsSingleton.getManager().logAnalyticsMessage(new ClientAnalyticsMessage("SkipTutorial", new()
        {
            ["device_id"] = DeviceUniqueIdentifier.ID,
            ["device_type"] = ZYVSystemInfo.deviceType.ToString(),
            ["occured"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds(),
            ["client_platform"] = ZYVApplication.platform.ToString(),
        }));
        GoBack();
    }

    public void Never()
    {
        Prefs.ShowTutorialClient.Set(false);
        NotRightNow();
    }

    protected virtual void StartTutorialMatch() { }
}
