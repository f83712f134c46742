/*
 * Builds the screen for FriendsListPrompt and registers its builder at start. The builder makes
 * one FriendsListPromptBehaviour, which the buttons call and to which Groups gives the scroll view
 * and the providers of the three lists. FriendsPanel lays out the list and the footer, FriendCard
 * gets the two buttons for the chosen friend, and the behaviour is attached once the frame is
 * complete.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.input.ui.selectable.advancedNavigation;

[assembly: RunAtStart(typeof(FriendsListTemplate), nameof(FriendsListTemplate.Register))]

namespace Tricks.Menus;

/// <summary>Invitations and friends on the left, the chosen one on the right. Below the list stands what others need to find the player.</summary>
internal static class FriendsListTemplate
{
    /// <summary>
    /// The list starts 24 from the left of the panel and so ends at 614. The card, 386 wide and 28
    /// from the right of a panel 1056 wide, starts at 642, which leaves 28 between them.
    /// </summary>
    private const float ListWidth = 590;

    public static void Register() => Templates.For<FriendsListPrompt>(static () =>
    {
        var friends = new FriendsListPromptBehaviour();
        var close = new Button().Calls(friends, static friends => friends.Prompt.Resolve(FriendsListPromptResult.Dismiss));
        var add = new Button().Calls(friends, static friends => friends.Event_AddFriend());
        var challenge = new Button().Calls(friends, static friends => friends.Event_InviteFriend());
        var remove = new Button().Calls(friends, static friends => friends.Event_RemoveFriend());
        var panel = FriendsPanel.Build(1056, close, Groups(friends), ListWidth, add, OwnName()).With(
            FriendCard.Build(challenge, remove, FriendsWelcome.Build()).At(Place.TopRight(28, 96, 386, 532)));

        // While nobody is chosen, the cross and the button stand too far apart for arrows to find.
        close.gameObject.Add<AdvancedSelectableNavigation>().NavigateDown.TargetSelectables.AddRange([challenge, add]);
        add.gameObject.Add<AdvancedSelectableNavigation>().NavigateRight.TargetSelectables.AddRange([remove, close]);
        return Frames.Panel(panel, first: add, back: close).With(friends, new PanelCrossFade(), WayBack.To(add));
    });

    private static SceneObject Groups(FriendsListPromptBehaviour friends)
    {
        // Online and offline share a renderer type but get an instance each, since each group is
        // built around its own.
        var (invitations, online, offline) = (new FriendsListInviteRenderer(), new FriendsListItemRenderer(), new FriendsListItemRenderer());
        var list = Lists.Scrolling(
            FriendsGroup.Build("Invitations", invitations, out friends.invitesProvider),
            FriendsGroup.Build("Online", online, out friends.onlineFriendsProvider, isOnline: true),
            FriendsGroup.Build("Offline", offline, out friends.offlineFriendsProvider)).Its(out friends.scrollView);
        // The scroll view is set only by the end of the statement above, so this can't move up.
        friends.scrollView.onChanged.Call(friends, static friends => friends.Event_OnScrolled());
        return list;
    }

    private static SceneObject OwnName()
    {
        var lines = FriendsPanel.OwnName(out var label);
        return new SceneObject("Own name") { new LoggedInUserLabel { usernameObject = lines, usernameField = label, loggedInAsLoc = "friends.ownname" }, lines };
    }
}
