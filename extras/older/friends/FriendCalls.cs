using analytics;
using marro.src.account;
using platformCore.friend;
using Stage.UI;
using Vesk.utils.localization;
using vorn.analytics.messages;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.auth;
using zyv.core.platform.providers;

namespace vorn.src.menus.friendList;

/// <summary>What the friend screens ask of the services. The player waits under the scene's spinner, but not for long.</summary>
internal static class FriendCalls
{
    private const float LongestWait = 10;

    /// <summary>For a question, which lies where the list was.</summary>
    public static string TitleFor(string key, string accountID) =>
        L.LT(key, Markup.Escape(Finder.FindOrThrow<PlatformProvider>().Friends.GetEntryByID(accountID)?.ScreenName));

    /// <param name="eventName">What the player wants, whether it works out or not.</param>
    public static IFailable Change(string eventName, string accountID, FriendRequest request)
    {
        AnalyticsSingleton.getManager().logAnalyticsMessage(new AnalyticsFriendUpdate(eventName, AccountUtils.GetLocalAccountID().ToString(), accountID));
        return Await(request);
    }

    /// <summary>Has the service write to somebody who doesn't play this game yet.</summary>
    /// <param name="client">What the game is called there.</param>
    public static IFailable InviteToGame(string accountID, string client) =>
        Await(new SendInvitationEmail(Prefs.PlatformAuthURL, client, accountID, "en_US"));

    private static IFailable Await(IFailable request) => request.InterruptAfter(LongestWait).WithSpinner();
}
