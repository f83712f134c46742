using System.Collections;
using ravirorade.menus.commands;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace tricks.menus.commands;

/// <summary>Challenges the friend against whom the player has just lost. The way from the table has ended the login, which comes first.</summary>
public sealed class TricksRunRematchFlow(AccountID friend) : FriendsStep
{
    private const float LongestWaitForFriends = 3;

    protected override IEnumerator execute()
    {
        var login = new LoginIfNeeded(onlyAuto: false);
        yield return login;
        if (login.Status().Failed)
            yield break;

        // They bring the friend's name.
        var platform = Finder.FindOrThrow<PlatformProvider>();
        yield return new While(() => platform.AwaitsProfile).InterruptAfter(LongestWaitForFriends);
        GoOnWith(new TricksRunInviteFriendFlow(friend));
    }
}
