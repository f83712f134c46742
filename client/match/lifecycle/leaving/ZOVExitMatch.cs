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
    /// <summary>In seconds.</summary>
    private const float LongestAnswer = 5;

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
        var (gameID, options) = (model.GameID!, model.Options!);
        var isFirstTrick = !options.IsOfflineMatch && CalledOffGame.IsStillPossible;
        LeavingTable.StopPlay();
        IEnumerator? word = null;
        if (!options.IsOfflineMatch)
            yield return word = LeavingTable.TellServer(match, gameID, resign);
        else if (resign)
            LeavingTable.Resign(match);

        // A table that has closed hears no answer to a resignation.
        var toTheMenus = new While(() => resign && messages.Results is null && match is VeskOnlineMatch { IsInTouch: true }).InterruptAfter(LongestAnswer)
            .Then(new ChangeScene(SceneNames.Menus, forced: true))
            .Then(new RunPostMatchFlow(options, returnToMenus: false));
        yield return CommandUtil.Execute(toTheMenus.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.GameStart), rimsOnBackOrder: true));

        // The line may have been dead before the table noticed, and the word lost.
        if (resign && word is null && !options.IsOfflineMatch && messages.Results is null)
            yield return word = new ResignLostGame(gameID);
        if (Next is not null)
            CommandUtil.Execute(Next());

        // A result that can't be told now waits in the list of the player's games.
        if (!options.IsOfflineMatch && NewsOfTheEnd(messages.Results as TricksGameResults) is { } news && (Next is null || news is not ViewFinishedGame))
            CommandUtil.Execute(news);

        // No results are shown at the table. But they may tell that a card on its way was the last, or that the opponent was the first to give up.
        Command? NewsOfTheEnd(TricksGameResults? results) => (word, results) switch
        {
            (ResignLostGame { Ended: { } ended }, _) => ViewFinishedGame.From(ended),
            _ when !resign => null,
            (IFailable failable, _) when failable.Status().Failed => null,
            (_, { WasCalledOff: true }) => null,
            (_, { Quitter: var quitter }) when quitter?.accountID != AccountUtils.GetLocalAccountID() => new ViewFinishedGame(gameID, results, options: options.Options),
            (_, null) when isFirstTrick => null,
            _ => new ShowMessage("multiplayer.matchResignedByYou"),
        };
    }
}
