using System.Collections;
using ravirorade.menus.commands;
using Stage;
using tricks.menus.commands;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;

namespace ravirorade.match.commands;

/// <summary>
/// Says why an online game could not be entered, unless its start has said so already. If it has ended without the player, they see
/// the result instead. Whoever must sign in again can do so at once.
/// </summary>
/// <param name="status">Of the <see cref="ZOVPlayTurnCommand"/> or <see cref="PlayVeskOnlineMatch"/> that has failed.</param>
public sealed class ContinueGameFailed(ErrorInfo status) : Command
{
    /// <summary>For a player who isn't in the menus. It then ends while the message is still shown.</summary>
    public bool LeadsToMenus { get; init; }

    /// <summary>The player has read a message of the start's own, or is wherever else somebody wanted them.</summary>
    public static bool IsSettled(ErrorInfo status) => status.Succeeded || status.Code == PlayMatchCommand.StartFailed;

    /// <summary>Somebody else has led the player out of the menus meanwhile.</summary>
    private bool IsPlayerElsewhere => !LeadsToMenus
        && (Scenes.ActiveName != SceneNames.Menus || CommandRegistry.GetRunningCommands().Any(static command => command is PlayMatchCommand));

    protected override IEnumerator execute()
    {
        if (IsSettled(status))
            yield break;
        if (OnlineStartErrors.EndedGameIn(status) is { } game && !IsPlayerElsewhere)
        {
            yield return ViewFinishedGame.From(game, LeadsToMenus);
            yield break;
        }
        var message = OnlineStartErrors.MessageFor(status);
        var isLoginOver = status.Equals(OnlineStartErrors.LoginOver);
        if (LeadsToMenus)
            yield return new StartMatchFailed(null, message) { IsLoginOver = isLoginOver };
        else
            yield return isLoginOver ? new SignInAgain(message) : new ShowMessage(message);
    }
}
