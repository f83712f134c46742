using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tricks.Motion;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Matches;

/// <summary>
/// Tells whoever sits at a table that a friend asks for a game, or that it's their turn in another online one, and leads there, or to
/// the list if there are several. Else two players with two games would wait for each other. The game that is left waits too; where it
/// can't, or is over, nothing is said.
/// </summary>
internal sealed class TurnElsewhere : DisableOnNonResumableMatch, IOnActivated, IAfterEveryFrame
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>Two lines on the right leave room for a long prompt. Only a friend's name may need it all.</summary>
    private const float Narrow = 180;

    [Authored] private Animator coming = null!;
    [Authored] private Label words = null!;
    [Authored] private RectangleTransform way = null!;

    private ChallengeAtTable? challenge;

    public static SceneObject Build()
    {
        var coming = new Animator
        {
            Controller = AnimatorController.ShownAndHidden(
                new Clip().On("Way").At(0).Active(true).Alpha(0).At(0.26f, Easing.OutCubic).Alpha(1), new Clip().On("Way").At(0.16f, Easing.In).Alpha(0).Active(false), Motions.Visible),
        };
        var sign = new TurnElsewhere { coming = coming, way = Place.Fill() };
        var leave = new Button().Calls(sign, static sign => sign.GoThere());
        return new SceneObject("Another game")
        {
            TableLook.BelowOwnPlate(PlayerPlate.Size.X, 52), sign, coming, new ContinueGamesBadge { client = ClientVersion.Client },
            Buttons.OnTable("", leave).Its(out sign.words).Named("Way").At(sign.way).With(new CanvasGroup { Alpha = 0 }),
        };
    }

    public void OnActivated() => StartRoutine(KeepLooking());

    /// <summary>The results come next, and lead on themselves.</summary>
    public void AfterEveryFrame()
    {
        if (ZOVExitMatch.IsTooLate)
            gameObject.IsActive = false;
    }

    protected override bool SpecialMatchNonResumable() => MatchOptions.TryFind() is not { MaySaveAndExit: true };

    private IEnumerator KeepLooking()
    {
        while (true)
        {
            challenge = ChallengeAtTable.Find();
            var isNews = challenge is not null || ContinueGamesBadge.HasGames;
            if (isNews)
            {
                words.Text = challenge is null ? L.LT("table.elsewhere") : L.LT("table.elsewhere.challenge", challenge.Friend);
                words.Wraps = challenge is null;
                way.SetOffsets(new Vector2(challenge is null ? PlayerPlate.Size.X - Narrow : 0, 0), Vector2.Zero);
            }
            coming.SetBool(Motions.Visible, isNews);
            yield return Stage.Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    private void GoThere() => CommandUtil.Execute(challenge ?? (Command)new GoToOtherTable(ContinueGamesBadge.OnlyGame));
}
