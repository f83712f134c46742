using System.Collections;
using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

/// <summary>
/// Closes a finished game: its save is deleted, and over the menus a list shows who has won. A game with a screen of its own for
/// that registers a command for its own kind of results.
/// </summary>
[method: MessageCommandConstructor]
public class GameResultsCommand(ZOVGameResults gameResults) : Command
{
    protected GameOptionsData optionsData = null!;

    protected override IEnumerator execute()
    {
        optionsData = Finder.TryFind<ZOVMatchHub>()?.MatchData?.GetOne<GameOptionsData>() ?? new GameOptionsData(ZOVMatchTypes.CasualType, null);

        // Whoever gave up is on the way out already.
        if (!optionsData.Resigned)
            yield return runGameResultsFlow(configureGameResultsPromptData());
    }

    protected virtual IEnumerator runGameResultsFlow(DataComposition data)
    {
        Finder.TryFind<VeskMatch>()?.DeleteSaveGame();

        // Both run on the executor, since this command may be on the table's queue and end with that.
        var change = new ChangeScene(SceneNames.Menus, forced: true);
        CommandUtil.Execute(change.WhileRidingDirty(new FlavoredSpinner(PromptFlavors.PlaymatOutro), rimsOnBackOrder: true));
        CommandUtil.Execute(ShowAfter(change, new GameResultsPrompt(data)));
        while (!change.Completed)
            yield return null;
    }

    protected virtual DataComposition configureGameResultsPromptData()
    {
        var data = new DataComposition(optionsData.Clone(), new BasicDescription(new LocalizableText("prompts.gameresults.title")));
        foreach (var entry in gameResults.Entries)
            data.Add(new GameResultsPlayerData(entry.PlayerName?.DisplayText, entry.Winner, entry.AccountID));
        return data;
    }

    private static IEnumerator ShowAfter(Command change, GameResultsPrompt prompt)
    {
        while (!change.Completed)
            yield return null;
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt);
    }
}
