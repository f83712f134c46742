using System.Collections;
using platformCore.notifications;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.utils;
using ravirorade.vesk.data;
using Stage;
using tricks.match;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Lets the player go to an online game at once, as long as there is one.</summary>
public abstract class GameOffer : MenuStep
{
    private const float SecondsBetweenLooks = 3;

    private bool isCalledOff;

    /// <summary>The one that the question comes from. None if it comes from elsewhere.</summary>
    protected virtual NotificationID? NoticeID => null;

    /// <summary>The player has answered, here or on another device, and knows of the game from now on.</summary>
    protected abstract void Acknowledge();

    protected virtual IEnumerator Ask(ConfirmOrDenyPrompt question) => Show(question);

    /// <summary>Takes the player to the table. It outlasts the scene, and this flow doesn't.</summary>
    protected virtual Command Enter(ZOVPlayTurnCommand start) => new EnterOnlineGame(start);

    /// <summary>Other notices wait until this is over.</summary>
    protected IEnumerator Offer(ConfirmOrDenyPrompt question, GameID game)
    {
        // The player may have begun a letter to the makers while the services were asked about the game.
        yield return new While(static () => CommandRegistry.IsRunning<RunFeedbackFlow>());
        CommandUtil.Execute(CloseOnceSettled(question, game));
        yield return Ask(question);

        // It went with its scene, and nobody has answered.
        if (!question.Resolved)
            yield break;

        // The services may have ended the login while the question was open, and the menu is getting another.
        if (question.Result || question is ChallengePrompt { IsDeclined: true })
            yield return new AwaitSilentLogin();

        // First, since what is acknowledged no longer tells whether another device has done so.
        if (question is ChallengePrompt { IsDeclined: true } && NoticeID is { } notice)
            yield return new DeclineChallenge(game, notice);
        Acknowledge();
        if (question is ChallengePrompt challenge && isCalledOff)
            yield return Show(challenge.NewWordsIfCalledOff());
        if (!question.Result)
            yield break;

        var entering = Enter(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
        CommandUtil.Execute(entering);
        while (!entering.Completed)
            yield return null;
    }

    /// <summary>The friend may take back a challenge, or the player answers on another device. No answer would be true any more.</summary>
    /// <param name="game">None if it is over anyway.</param>
    protected IEnumerator CloseOnceSettled(ConfirmOrDenyPrompt question, GameID? game = null)
    {
        var notice = NoticeID;
        while (!question.Resolved && !HasSceneEnded)
        {
            yield return Stage.Wait.RealSeconds(SecondsBetweenLooks);

            // At the notice first: that of a game which has just ended is gone too, and only the game tells why.
            var waiting = new FetchNotices(Prefs.NotificationURL, ZOVConstants.PlatformClient) { LogsErrors = false };
            if (notice is not null)
                yield return waiting;
            var check = game is null ? null : new CheckActiveInGame(game) { LogsErrors = false };
            yield return check;
            var isOver = check is { ActiveInGame: false, IsUndecided: false };
            if (question.Resolved || !(isOver || (notice is not null && waiting.IsSettled(notice))))
                continue;
            isCalledOff = check is { IsCalledOff: true };
            question.Resolve(false);
        }
    }
}
