using System.Collections;
using marro;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// The player's own way from the table. It ends in the landing menu, or with the result if whoever gives up hears that the game was over.
/// If it <see cref="IsTooLate"/>, it ends at once and changes nothing. Either way nobody can play at this table any more.
/// </summary>
/// <param name="resign">Otherwise the game can be continued later.</param>
public sealed class ZOVExitMatch(bool resign) : Command, ILeadsElsewhere
{
    /// <summary>
    /// The results have arrived. The table goes on to them by itself, which may take seconds, and they lead to the menus. What comes
    /// before them must be played: the last achievements count only then.
    /// </summary>
    public static bool IsTooLate => Finder.TryFind<SimpleGameMessageQueue>() is { GameCompletedRcvd: true };

    /// <summary>Makes the step that follows the landing menu. Without one, the player stays there.</summary>
    public Func<Command>? Next { get; init; }

    protected override IEnumerator execute()
    {
        if (IsTooLate)
            yield break;

        var (match, model) = (Finder.FindOrThrow<VeskMatch>(), MatchModel.Find());
        var (gameID, options) = (model.GameID!, model.Options!);
        LeavingTable.StopPlay();
        IEnumerator? word = null;
        if (!options.IsOfflineMatch)
            yield return word = LeavingTable.TellServer(match, gameID, resign);
        else if (resign)
            LeavingTable.Resign(match);

        // A result counts before the menus, as they end the login. Where something else follows, it waits in the list of the player's games.
        var resignation = word as ResignOnlineGame;
        Command toTheMenus = Next is null && resignation?.Missed is { } missed ? missed : new RunPostMatchFlow(options, returnToMenus: true);
        yield return CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));
        if (Next is not null)
            CommandUtil.Execute(Next());
        else if (resignation is { Missed: null, WasCalledOff: false } && resignation.Status().Succeeded)
            CommandUtil.Execute(new ShowMessage("multiplayer.matchResignedByYou"));
    }
}
