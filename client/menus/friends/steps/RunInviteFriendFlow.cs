/*
 * Has the service email the friend, waits a limited time, shows one text for the result and
 * reopens the friends list at its old scroll position. HowItWent chooses between success, the
 * reason given in a refusal, and a general failure.
 */
using System.Collections;
using ravirorade.utils;
using Stage;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.platform.auth;

namespace ravirorade.menus.commands;

/// <summary>Has the service write to a friend who doesn't play this game yet.</summary>
public sealed class RunInviteFriendFlow(AccountID accountID) : FriendsStep
{
    protected override IEnumerator execute()
    {
        var letter = new SendInvitationEmail(Prefs.PlatformAuthURL, ZOVConstants.PlatformClient, accountID.ToString(), "en_US");
        yield return Await(letter);
        yield return Say(HowItWent(letter.Status()));
        GoOnWith(new RunFriendsListFlow(shouldRestoreScroll: true));
    }

    private static string HowItWent(ErrorInfo status)
    {
        if (status.Succeeded)
            return "dialogmessages.invitefriend.success";
        // Codes 400 and 403 count as refusals and stay out of the error log.
        if (!Refusal.IsOne(status))
            Log.Error($"Got error from SendInvitationEndpoint: {status.Code} : {status}");
        return Refusal.ReasonIn(status, otherwise: "dialogmessages.invitefriend.failure");
    }
}
