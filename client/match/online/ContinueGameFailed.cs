using System.Collections;
using ravirorade.menus.commands;
using Stage;
using tricks.menus.commands;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;

namespace ravirorade.match.commands;

/// <summary>
/// Says why an online game could not be entered, unless its start has said so already. If it has ended without the player, they see
/// the result instead. Whoever must sign in again, or may go back to the game, can do so at once.
/// </summary>
/// <param name="status">Of the <see cref="ZOVPlayTurnCommand"/> or <see cref="PlayVeskOnlineMatch"/> that has failed.</param>
public sealed class ContinueGameFailed(ErrorInfo status) : Command
{
    /// <summary>The player isn't in the menus, and is led there. The command then ends while the message is still shown.</summary>
    public bool LeadsToMenus { get; init; }

    /// <summary>The game, if the player has lost their place on the way there: as long as it goes on, they may try again.</summary>
    public GameID? OfferedAgain { get; init; }

    /// <summary>Nothing is left to say: the player is at the table, has read the start's own message, or was led elsewhere.</summary>
    public static bool IsSettled(ErrorInfo status) => status.Succeeded || status.Code == PlayMatchCommand.StartFailed;

    /// <summary>Somebody else has led the player out of the menus meanwhile.</summary>
    private bool IsPlayerElsewhere => !LeadsToMenus
        && (Scenes.ActiveName != SceneNames.Menus || CommandRegistry.IsRunning<PlayMatchCommand>());

    protected override IEnumerator execute()
    {
        if (IsSettled(status))
            yield break;
        if (OnlineStartErrors.EndedGameIn(status) is { } game && !IsPlayerElsewhere)
        {
            yield return ViewFinishedGame.From(game, LeadsToMenus);
            yield break;
        }
        yield return LeadsToMenus ? new StartMatchFailed(null, NewMessage) : NewMessage();
    }

    private Command NewMessage()
    {
        var reason = OnlineStartErrors.MessageFor(status);
        if (status.Equals(OnlineStartErrors.LoginOver))
            return new SignInAgain(reason);
        return OfferedAgain is null || OnlineStartErrors.IsOver(status) ? new ShowMessage(reason) : new OfferToReturn(OfferedAgain, reason);
    }
}
