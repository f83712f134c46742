using System.Collections;
using analytics;
using marro;
using marro.src.account;
using Stage;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>What leads to the friends list, or from it: a step asks, lets the service do it, says how that went, and mostly leads back.</summary>
public abstract class FriendsStep : MenuStep
{
    protected const float LongestWait = 10;

    /// <summary>The player waits for the request, but not for ever. How it went, the request itself tells.</summary>
    /// <param name="wait">For a step that goes on in another way if the player has had enough of waiting.</param>
    protected static IEnumerator Await(IFailable request, WaitForAnswer? wait = null) =>
        request.InterruptAfter(LongestWait).WhilePlayerWaits(wait ?? new WaitForAnswer());

    /// <summary>Has the service change something between the player and another one. The list shows a success by itself.</summary>
    protected IEnumerator Change(string eventName, AccountID other, IFailable request, string failureKey)
    {
        Report(eventName, other);
        yield return Await(request);
        if (request.Status().Failed)
            yield return Say(failureKey);
    }

    /// <param name="eventName">What the player wants, whether it works out or not.</param>
    /// <param name="target">The other account, or what was typed to find it.</param>
    protected static void Report(string eventName, object target) =>
        AnalyticsSingleton.getManager().logAnalyticsMessage(new BaseAnalyticsMessage(eventName, new()
        {
            ["occurred"] = Host.Current.Time.GetLocalNow().DateTime.ToUnixTimeMilliseconds(),
            ["environment"] = (string)Prefs.Environment,
            ["source_id"] = AccountUtils.GetLocalAccountID(),
            ["target_id"] = target,
        }));
}
