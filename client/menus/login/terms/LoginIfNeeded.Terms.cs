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
        {
            CommandUtil.Execute(TellWishForNews());
            yield break;
        }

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
        Prefs.UntoldWishForNews.Set($"{terms.Result.WantsMarketing}");
        CommandUtil.Execute(TellWishForNews());
    }

    /// <summary>Whoever wants no news would get them all the same if that didn't arrive. So each login tells it again until it does.</summary>
    private static IEnumerator TellWishForNews()
    {
        var (wish, login) = ((string)Prefs.UntoldWishForNews, PlatformProvider.Token);

        // The login may have ended while the terms were read.
        if (wish == "" || login is null)
            yield break;
        var telling = SetMarketingOptOut(wish == bool.TrueString);
        yield return telling;
        if (telling.Status().Succeeded && PlatformProvider.Token == login)
            Prefs.UntoldWishForNews.Set("");
    }

    internal static ZyvWebRequestCommand SetMarketingOptOut(bool updatesRequested) => new(
        $"{(string)Prefs.PlatformAuthURL}/account/v2/setmarketingoptout"
        + $"?accountID={Uri.EscapeDataString(PlatformProvider.Token!.AccountID!)}&receiveMarketingEmails={updatesRequested}",
        requestInitializer: TokenHeader.Add);
}
