using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using zyv.core;

namespace Tricks.Older;

/// <summary>Tells on the way to the running games in how many of them it is the player's turn.</summary>
internal static class WaitingGamesBadge
{
    public static SceneObject WithWaitingGames(this SceneObject button)
    {
        var (badge, motion) = (Badge.Of(count: 1), new Animator { Controller = Motions.Mark });
        return button.With(badge.With(new CanvasGroup { Alpha = 0, BlocksRays = false }, motion, new ContinueGamesBadge
        {
            client = ClientVersion.Client, ShowContinueAnimator = motion, ContinueCountBacker = badge, ContinueCount = badge.Get<Label>(),
        }));
    }
}
