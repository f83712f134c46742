using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Menus;
using Tricks.Prompts;
using Tricks.Skins;
using zyv.core.input.ui.selectable.advancedNavigation;

[assembly: RunAtStart(typeof(FriendsListTemplate), nameof(FriendsListTemplate.Register))]

namespace Tricks.Menus;

/// <summary>Invitations and friends on the left, the chosen one on the right. Below the list stands what others need to find the player.</summary>
internal static class FriendsListTemplate
{
    private const float ListWidth = 590;
    private const float FooterHeight = 94;

    public static void Register() => Templates.For<FriendsListPrompt>(static () =>
    {
        var friends = new FriendsListPromptBehaviour();
        var close = new Button().Calls(friends, static friends => friends.Prompt.Dismiss());
        var add = new Button().Calls(friends, static friends => friends.Event_AddFriend());
        var first = new Button().Calls(friends, static friends => friends.Event_AddFriend());
        var challenge = new Button().Calls(friends, static friends => friends.Event_InviteFriend());
        var remove = new Button().Calls(friends, static friends => friends.Event_RemoveFriend());
        var panel = Panels.Titled("friends.title", close).Localized().Sized(1056, 656).With(
            Groups(friends).At(Place.TopLeft(24, 94, ListWidth, 656 - 94 - FooterHeight)),
            new SceneObject("Rule") { Place.BottomLeft(32, FooterHeight, ListWidth - 26, 2), Parts.Coat(PanelLook.Plain(Palette.BrassDark.At(0.6f))) },
            Buttons.Plain("friends.add", add, icon: "add-friend").Localized().At(Place.BottomLeft(38, 28, 240, 46)),
            OwnName().At(Place.BottomLeft(298, 26, 284, 50)),
            FriendCard.Build(challenge, remove, FriendsWelcome.Build(first, add)).At(Place.TopRight(28, 96, 386, 532)));

        // While nobody is chosen, the cross and the button stand too far apart for arrows to find.
        close.gameObject.Add<AdvancedSelectableNavigation>().NavigateDown.TargetSelectables.AddRange([challenge, first, add]);
        add.gameObject.Add<AdvancedSelectableNavigation>().NavigateRight.TargetSelectables.AddRange([remove, first, close]);
        return Frames.Panel(panel, first: add, back: close).With(friends, new PanelCrossFade(), WayBack.To(add, first));
    });

    private static SceneObject Groups(FriendsListPromptBehaviour friends)
    {
        var (invitations, online, offline) = (new FriendsListInviteRenderer(), new FriendsListItemRenderer(), new FriendsListItemRenderer());
        var list = Lists.Scrolling(
            FriendsGroup.Build("Invitations", invitations, out friends.invitesProvider),
            FriendsGroup.Build("Online", online, out friends.onlineFriendsProvider, isOnline: true),
            FriendsGroup.Build("Offline", offline, out friends.offlineFriendsProvider)).Its(out friends.scrollView);
        friends.scrollView.onChanged.Call(friends, static friends => friends.Event_OnScrolled());
        return list;
    }

    /// <summary>The name is on a line of its own, since nobody could be found by a shortened one.</summary>
    private static SceneObject OwnName()
    {
        var name = Texts.Name("", Letters.Text(16, FontWeight.SemiBold), Alignment.Right).Its(out Label label);
        var lines = new SceneObject("Lines")
        {
            Place.Fill(), Texts.Line("friends.ownname.caption", Letters.Note, Alignment.Right).Localized().At(Place.AlongTop(22)), name.At(Place.AlongBottom(24)),
        };
        return new SceneObject("Own name") { new LoggedInUserLabel { usernameObject = lines, usernameField = label, loggedInAsLoc = "friends.ownname" }, lines };
    }
}
