using System.Collections;
using marro.src.account;
using ravirorade.menus.prompts;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.data;

namespace ravirorade.menus.commands;

/// <summary>
/// Shows the friends list to a player who is logged in, and starts what the player has closed it for. A game can replace each of those
/// steps. The list makes way for a notice, and comes back after it.
/// </summary>
public class RunFriendsListFlow(bool shouldRestoreScroll) : FriendsStep
{
    private static NoticeFlow? Notice => CommandRegistry.GetRunningCommands().OfType<NoticeFlow>().FirstOrDefault();

    private bool IsPlaceFree => !HasSceneEnded && RunLoginPromptFlow.FindPrompter() is { CurrentPrompt: null };

    protected sealed override IEnumerator execute()
    {
        var login = new LoginIfNeeded(onlyAuto: false);
        yield return login;
        if (login.Status().Failed)
            yield break;

        var list = new FriendsListPrompt(new ScrollPositionData(shouldRestoreScroll));
        yield return Show(list);
        while (list.HasMadeWay && Notice is { } notice)
        {
            yield return AwaitEndOf(notice);
            if (!IsPlaceFree || !AccountUtils.IsLoggedIn())
                yield break;
            list = new FriendsListPrompt(new ScrollPositionData(restore: true));
            yield return Show(list);
        }
        if (NextStep(list) is { } next)
            GoOnWith(next);
    }

    protected virtual Command addFriend() => new RunAddFriendFlow();

    protected virtual Command removeFriend(AccountID friend) => new RunRemoveFriendFlow(friend);

    protected virtual Command inviteFriend(AccountID friend) => new RunInviteFriendFlow(friend);

    /// <summary>And of those that open right after it.</summary>
    private IEnumerator AwaitEndOf(NoticeFlow? notice)
    {
        for (; notice is not null; notice = IsPlaceFree ? null : Notice)
            yield return notice.WaitFor();
    }

    private Command? NextStep(FriendsListPrompt list) => (list.Result, list.Selected?.GetOne<IDComponent<AccountID>>().ID) switch
    {
        (FriendsListPromptResult.AddFriend, _) => addFriend(),
        (FriendsListPromptResult.RemoveFriend, { } friend) => removeFriend(friend),
        (FriendsListPromptResult.InviteFriend, { } friend) => inviteFriend(friend),
        _ => null,
    };
}
