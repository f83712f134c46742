using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Stage;
using tricks.match;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Lets the player go to an online game at once, as long as there is one.</summary>
public abstract class GameOffer : MenuStep
{
    private const float SecondsBetweenLooks = 3;

    private bool hasEnded;

    /// <summary>The one that the question comes from. None if it comes from elsewhere.</summary>
    protected virtual NotificationID? NoticeID => null;

    /// <summary>The player has answered, and knows of the game from now on.</summary>
    protected abstract void Acknowledge();

    protected virtual IEnumerator Ask(ConfirmOrDenyPrompt question) => Show(question);

    /// <summary>Takes the player to the table. It outlasts the scene, and this flow doesn't.</summary>
    protected virtual Command Enter(ZOVPlayTurnCommand start) => new EnterOnlineGame(start);

    /// <summary>Other notices wait until this is over.</summary>
    protected IEnumerator Offer(ConfirmOrDenyPrompt question, GameID game)
    {
        CommandUtil.Execute(CloseAtTheEndOf(game, question));
        yield return Ask(question);

        // It went with its scene, and nobody has answered.
        if (!question.Resolved)
            yield break;

        // First, since what is acknowledged no longer tells whether another device has done so.
        if (question is ChallengePrompt { IsDeclined: true } && NoticeID is { } notice)
            yield return new DeclineChallenge(game, notice);
        Acknowledge();
        if (question is ChallengePrompt challenge && hasEnded)
            yield return Show(challenge.NewWordsIfCalledOff());
        if (!question.Result)
            yield break;

        var entering = Enter(new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType));
        CommandUtil.Execute(entering);
        while (!entering.Completed)
            yield return null;
    }

    /// <summary>The friend may take back a challenge, and no answer would be true any more.</summary>
    private IEnumerator CloseAtTheEndOf(GameID game, ConfirmOrDenyPrompt question)
    {
        while (!question.Resolved && !HasSceneEnded)
        {
            yield return Stage.Wait.RealSeconds(SecondsBetweenLooks);
            var check = new CheckActiveInGame(game) { LogsErrors = false };
            yield return check;
            if (check.ActiveInGame || check.IsUndecided || question.Resolved)
                continue;
            hasEnded = true;
            question.Resolve(false);
        }
    }
}
