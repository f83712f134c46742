using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Look;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Solo;
using zyv.core;

namespace Tricks.Menus;

/// <summary>Says on the way to the online games in how many of them it is the player's turn.</summary>
internal static class YourTurnTag
{
    public static SceneObject MarkedForOwnTurns(this SceneObject button)
    {
        var (count, motion) = (new Label("", Letters.Display(17).In(Palette.BrassLight), Alignment.Centre) { Wraps = false }, new Animator { Controller = Motions.Mark });
        var tag = SaveMark.OnRim(count, "games.yourTurn", width: 130);
        return button.With(tag.With(new CanvasGroup { Alpha = 0, BlocksRays = false }, motion, new ContinueGamesBadge
        {
            client = ClientVersion.Client, ShowContinueAnimator = motion, ContinueCountBacker = tag, ContinueCount = count,
        }));
    }
}
