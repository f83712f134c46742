using System.Collections;
using marro.src.account;
using ravirorade.menus.prompts;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.networking.commands;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.commands;

namespace ravirorade.menus.commands;

// The terms of use, which each account accepts once on each device.
public sealed partial class LoginIfNeeded
{
    /// <summary>Whoever is logged in has yet to accept them.</summary>
    public static bool WaitingForEULA => Finder.TryFind<AccountProvider>() is { Initialized: true } && !Prefs.AcceptedEULA;

    /// <summary>Who refuses them is logged out.</summary>
    private IEnumerator RequestEULAIFNeeded()
    {
        if (!WaitingForEULA)
            yield break;

        IsAsking = true;
        var terms = new EulaPrompt(actionRequired: true);
        yield return RunLoginPromptFlow.Show(terms);
        if (terms.Result is (false, _))
        {
            AccountUtils.ClearCredentials();
            AccountUtils.ClearProviders();
            yield return new ShowMessage("prompts.loginfailure.eulanotaccepted");
            IsAsking = false;
            yield break;
        }
        IsAsking = false;
        Prefs.AcceptedEULA.Set(true);
        CommandUtil.Execute(SetMarketingOptOut(terms.Result.WantsMarketing));
    }

    internal static ZyvWebRequestCommand SetMarketingOptOut(bool updatesRequested) => new(
        $"{(string)Prefs.PlatformAuthURL}/account/v2/setmarketingoptout"
        + $"?accountID={Uri.EscapeDataString(PlatformProvider.Token!.AccountID!)}&receiveMarketingEmails={updatesRequested}",
        requestInitializer: TokenHeader.Add);
}
