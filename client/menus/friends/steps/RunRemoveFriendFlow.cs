using System.Collections;
using platformCore.friend;
using Stage.UI;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.providers;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Ends a friendship, if the player is sure.</summary>
public class RunRemoveFriendFlow(AccountID accountID) : FriendsStep
{
    /// <summary>The friend was quicker, or the player on another device. The service would have nothing to answer.</summary>
    private bool IsDone => Finder.TryFind<PlatformProvider>() is { IsUpToDate: true, Friends: var friends } && friends.GetEntryByID(accountID.ToString()) is null;

    protected sealed override IEnumerator execute()
    {
        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("friends.areYouSure", Title())).WithFlavor(PromptFlavors.RemoveFriend);
        yield return Show(question);
        if (question.Result && !IsDone)
            yield return Change("FriendRemoved", accountID, new RemoveFriend(accountID.ToString()), "dialogmessages.removefriend.failure");
        GoOnWith(backToList());
    }

    protected virtual Command backToList() => new RunFriendsListFlow(shouldRestoreScroll: true);

    /// <summary>The list is out of sight by then, so the question names the friend.</summary>
    private LocalizedString Title()
    {
        var friend = Finder.TryFind<PlatformProvider>()?.Friends.GetEntryByID(accountID.ToString());
        return new LocalizedString("friends.remove.title", Markup.Escape(friend?.ScreenName.AsPlayerName()));
    }
}
