using ravirorade.menus;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Solo;
using zyv.core;

namespace Tricks.Menus;

/// <summary>Says on the way to the online games that one of them waits for the player.</summary>
internal static class YourTurnTag
{
    public static SceneObject MarkedForOwnTurns(this SceneObject button)
    {
        var motion = new Animator { Controller = Motions.Mark };
        return button.With(SaveMark.OnRim("power", "games.yourTurn", width: 130).With(
            new CanvasGroup { Alpha = 0, BlocksRays = false }, motion,
            new ContinueGamesBadge { client = ClientVersion.Client, ShowContinueAnimator = motion }));
    }
}
