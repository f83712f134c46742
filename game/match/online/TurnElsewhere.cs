using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Matches;

/// <summary>
/// Tells whoever sits at a table that it's their turn in another online game, and leads there, or to the list if there are several.
/// Else two players with two games would wait for each other. The game that is left waits too; where it can't, or is over, nothing is
/// said.
/// </summary>
internal sealed class TurnElsewhere : DisableOnNonResumableMatch, IAfterEveryFrame
{
    public static SceneObject Build()
    {
        var coming = new Animator
        {
            Controller = AnimatorController.ShownAndHidden(
                new Clip().On("Way").At(0).Active(true).Alpha(0).At(0.26f, Easing.OutCubic).Alpha(1), new Clip().On("Way").At(0.16f, Easing.In).Alpha(0).Active(false), Motions.Visible),
        };
        var leave = new Button().Calls(GoThere);
        return new SceneObject("Another game")
        {
            TableLook.BelowOwnPlate(PlayerPlate.Size.X, 44), new TurnElsewhere(), coming,
            new ContinueGamesBadge { client = ClientVersion.Client, ShowContinueAnimator = coming },
            Buttons.OnTable("table.elsewhere", leave, "power").Localized().Named("Way").At(Place.Fill()).With(new CanvasGroup { Alpha = 0 }),
        };
    }

    /// <summary>The results come next, and lead on themselves.</summary>
    public void AfterEveryFrame()
    {
        if (ZOVExitMatch.IsTooLate)
            gameObject.IsActive = false;
    }

    protected override bool SpecialMatchNonResumable() => MatchOptions.TryFind() is not { MaySaveAndExit: true };

    private static void GoThere() => CommandUtil.Execute(ContinueGamesBadge.OnlyGame is { } game
        ? new ChangeTable(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType))
        : new ZOVExitMatch(resign: false) { Next = static () => new RunOnlineMatchesFlow() });
}
