using System.Collections;
using marro.src.account;
using ravirorade.match.commands;
using ravirorade.match.vesk;
using ravirorade.settings;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.prompters;

namespace ravirorade.menus.commands;

/// <summary>
/// Ends the login, and makes the device forget it. A seat at an online table belongs to the account, so the player leaves that first:
/// the next person at this device would see the hand, and play it.
/// </summary>
internal sealed class SignOut : Command
{
    /// <summary>At a table against the clock the game would be lost, and the player would rather keep it. Nothing has changed.</summary>
    public bool IsCalledOff { get; private set; }

    /// <summary>The player has left a table, and can come back to it.</summary>
    public bool LeavesGameWaiting { get; private set; }

    /// <summary>Where the settings can be shown from now on: in the menus, if the player was at an online table.</summary>
    public IModalPrompter? Place { get; private set; } = RunSettingsFlow.FindPrompter();

    /// <summary>From then on the game counts for whoever has played it.</summary>
    public static bool AreResultsShown => CommandRegistry.IsRunning<GameResultsCommand>();

    private static VeskOnlineMatch? Table => Finder.TryFind<VeskMatch>() as VeskOnlineMatch;

    protected override IEnumerator execute()
    {
        var givesUp = Table is { IsLive: true } && !ZOVExitMatch.IsTooLate;
        if (givesUp)
        {
            var asking = RunSettingsFlow.AskToResign();
            yield return asking;
            IsCalledOff = asking is { IsAgreed: false, IsUndecided: false } && !ZOVExitMatch.IsTooLate;
            if (IsCalledOff)
                yield break;
        }

        // First of all, or the menus would sign in again whoever is remembered.
        AccountUtils.ClearCredentials();
        if (Table is not null)
        {
            yield return new ZOVExitMatch(resign: givesUp);

            // Nobody leaves a game that has just ended.
            LeavesGameWaiting = !givesUp && Table is null;
            while (Table is not null && !AreResultsShown)
                yield return null;
            Place = RunSettingsFlow.FindPrompter();
        }

        // One that is still on its way would sign the player in again, and be remembered.
        CommandRegistry.GetRunningCommands().OfType<PlatformLogin>().FirstOrDefault()?.Interrupt();
        AccountUtils.ClearProviders();
        BorrowedAccount.Renew();
    }
}
