using System.Collections;
using Networking.lobby.responses;
using ravirorade.utils;
using zyv.core.commands;
using zyv.core.session.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Says that the connection to the lobby is gone, and offers to enter it again; else it leads back to the landing menu. Once is enough,
/// however many have noticed it.
/// </summary>
public sealed class LeaveLostLobby : MenuStep
{
    private const float LongestCheck = 3;

    private readonly string reason = IsRequestOpen ? LobbyStep.Unanswered : "rankedselect.errors.connectfailed";

    /// <summary>One that the lobby may have granted.</summary>
    private static bool IsRequestOpen => CommandRegistry.IsRunning<WriteToSessionAndAwaitResponse<LobbyGameAdded, LobbyJoinFailed>>()
        || CommandRegistry.IsRunning<WriteToSessionAndAwaitResponse<LobbyJoined, LobbyJoinFailed>>();

    /// <summary>A spinner would hide the message, and so would the one that follows when a form is sent. And a table needs no lobby.</summary>
    private static bool IsPlayerBusy => LobbyCover.IsSpinner || LobbyCover.IsQuestion || CommandRegistry.IsRunning<EnterOnlineGame>();

    private static bool IsSigningInAgain => CommandRegistry.IsRunning<SignInAgain>();

    protected override IEnumerator execute()
    {
        if (CommandRegistry.IsRunning<LeaveLostLobby>(except: this))
            yield break;

        // On a login that no longer holds, it hangs up without a word.
        var check = new GetReconnectableGames(ZOVConstants.PlatformClient) { LogsErrors = false };
        var patience = check.InterruptAfter(LongestCheck);
        CommandUtil.Execute(patience);
        while (!patience.Completed && !IsSigningInAgain)
            yield return null;

        // That leads back online by itself.
        if (IsSigningInAgain)
            yield break;
        var isLoginOver = check.EndLoginIfRefused();
        if (isLoginOver)
        {
            yield return new SignInAgain("login.over") { LeadsOnline = true };
            yield break;
        }

        while (!HasSceneEnded && IsPlayerBusy && !IsSigningInAgain)
            yield return null;

        if (IsSigningInAgain)
            yield break;

        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData(reason, "playonline.lost.title")).WithFlavor(PromptFlavors.LostLobby);
        yield return Show(question);
        GoOnWith(question.Result ? new RunOnlineMatchesFlow() : new RunLandingFlow());
    }
}
