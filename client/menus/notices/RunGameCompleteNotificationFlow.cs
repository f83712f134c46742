using System.Collections;
using marro.src.account;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>Tells the player that a game has come to its end, and offers to show how.</summary>
public class RunGameCompleteNotificationFlow(ZOVGameResults results) : NoticeFlow
{
    private const string gameCompleteTitleLoc = "multiplayer.gameCompletedTitle";

    /// <summary>The number of the other players follows.</summary>
    private const string gameCompleteLoc = "multiplayer.gameCompleted.";

    protected ZOVGameResults Results => results;

    protected override IEnumerator execute()
    {
        var others = results.Entries.Where(static entry => entry.AccountID != AccountUtils.GetLocalAccountID())
            .Select(static object (entry) => Markup.Escape(entry.PlayerName?.ID.AsPlayerName())).ToArray();
        var question = Question(L.LT(gameCompleteTitleLoc), L.LT(gameCompleteLoc + others.Length, others), PromptFlavors.NotificationPrompt, PromptFlavors.GameResults);
        CommandUtil.Execute(CloseOnceSettled(question));
        yield return Show(question);

        // The services may have ended the login meanwhile. Without one, the game would count for nobody.
        if (question.Result)
            yield return new AwaitSilentLogin();
        Acknowledge();
        if (question.Result)
            yield return AccountUtils.IsLoggedIn() ? ShowGameResults() : new SignInAgain("login.over");
    }

    protected virtual Command ShowGameResults() => new GameResultsCommand(results);
}
