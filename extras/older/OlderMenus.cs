/*
 * Builds the commands that take a player out of a match: after its end, on leaving, on an error or
 * for a reload.
 */
using marro.matchMaking.commands;
using ravirorade.menus;
using Stage;
using vorn.src.menus;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro;

/// <summary>Leads from a match into the older menus.</summary>
public sealed class OlderMenus : Component, IOlderMenus
{
    public Command AfterMatch(MatchModel match)
    {
        if (match.IsOfflineMatch)
        {
            var games = Finder.FindOrThrow<SoloGameTypeSelectMenu>();
            // The campaign jump sits in an action so that Goto happens when the command runs, not
            // while it is being built.
            return match.IsCampaign() ? new AtomicAction(() => games.Goto<SinglePlayerCampaignMenu>()) : games.Show().AsCommand();
        }
        // Reached by online matches alone, so IsViewingResults has no say in offline ones.
        return (match.IsViewingResults ? Finder.FindOrThrow<ContinueGameMenu>().Show() : Finder.FindOrThrow<GameSelectMenu>().Show()).AsCommand();
    }

    public Command ExitMatch(MatchModel match, bool returnToMenu) => new MatchExitTransitionHelper(match, returnToMenu);

    public Command LeaveDueToError(string errorMessage) => new LeaveMatchDueToError(errorMessage);

    public Command Reload(string clientID) => new ReloadMatch(clientID);
}
