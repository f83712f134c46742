using ravirorade.menus;
using ravirorade.menus.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using tricks.menus.behaviours;
using Tricks.Motion;
using Tricks.Skins;

namespace Tricks.Menus;

/// <summary>The way to the friends list, for any menu. A dot says that somebody waits there for an answer.</summary>
internal static class FriendsButton
{
    public static SceneObject Build(NamePlace name)
    {
        var friends = new TricksFriendsListButtonBehaviour();
        var waiting = new PendingFriendRequestRenderer { animator = new Animator { Controller = Motions.PendingRequests } };
        var button = Buttons.RoundOnTable("friends", new Button().Calls(friends, static friends => friends.Event_Show())).Named("Friends")
            .With(friends, waiting)
            .With(Marks.Dot().With(new CanvasGroup { Alpha = 0, BlocksRays = false }, waiting.animator));
        return ButtonName.On(button, "friends.title", name).ClosedUnless(RunLoginPromptFlow.HasService);
    }
}
