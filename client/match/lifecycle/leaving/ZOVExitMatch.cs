using System.Collections;
using marro;
using marro.src.account;
using tricks.match;
using tricks.menus.commands;
using tricks.vesk.networking;
using vorn.match;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.match.commands;

/// <summary>
/// The player's own way from the table. It ends in the landing menu, unless it <see cref="IsTooLate"/>: then it ends at once and
/// changes nothing. Either way nobody can play at this table any more.
/// </summary>
/// <param name="resign">Otherwise the game can be continued later.</param>
public sealed class ZOVExitMatch(bool resign) : Command
{
    /// <summary>
    /// The results have arrived. The table goes on to them by itself, which may take seconds, and they lead to the menus. What comes
    /// before them must be played: the last achievements count only then.
    /// </summary>
    public static bool IsTooLate => Finder.TryFind<SimpleGameMessageQueue>() is { GameCompletedRcvd: true };

    /// <summary>Begins once the landing menu has opened. With none, the player stays there.</summary>
    public Func<Command>? Next { get; init; }

    protected override IEnumerator execute()
    {
        if (IsTooLate)
            yield break;

        var (match, model, messages) = (Finder.FindOrThrow<VeskMatch>(), MatchModel.Find(), Finder.FindOrThrow<SimpleGameMessageQueue>());
        var options = model.Options!;
        var isDefeat = resign && !options.IsOfflineMatch && !CalledOffGame.IsStillPossible;
        LeavingTable.StopPlay();

        // On a dead connection the friend may have given up first. Then a resignation would clear a victory that nobody has seen.
        var search = new FindMissedResult(model.GameID, OnlineStartErrors.NotInGame);
        if ((resign || match.IsLive) && match is VeskOnlineMatch { IsInTouch: false })
            yield return search.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.WaitingForServer));
        var missed = OnlineStartErrors.EndedGameIn(search.Status());

        if (missed is not null)
            isDefeat = false;
        else if (!options.IsOfflineMatch)
        {
            var word = LeavingTable.TellServer(match, model.GameID!, resign);
            yield return word;
            isDefeat &= word is not IFailable failable || failable.Status().Succeeded;
        }
        else if (resign)
            LeavingTable.Resign(match);

        var toTheMenus = new ChangeScene(SceneNames.Menus, forced: true).Then(new RunPostMatchFlow(options, returnToMenus: false));
        yield return CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));
        if (Next is not null)
            CommandUtil.Execute(Next());
        else if (missed is not null)
            CommandUtil.Execute(ViewFinishedGame.From(missed));

        // No results will be shown that tell it. But they may have arrived, and know of a last card that this table hasn't seen.
        if (resign && !options.IsOfflineMatch && messages.Results is TricksGameResults { results: { } players } results)
            isDefeat = !results.WasCalledOff && players.Any(static player => !player.didWin && player.accountID == AccountUtils.GetLocalAccountID());
        if (isDefeat)
            CommandUtil.Execute(new ShowMessage("multiplayer.matchResignedByYou"));
    }
}
