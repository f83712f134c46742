using System.Collections;
using ravirorade.menus.commands;
using Stage;
using tricks.match;
using tricks.vesk.networking;
using Vesk;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.menus.commands;

/// <summary>Shows how a game has ended. With that the player has done with it, and the game service takes it off the list.</summary>
/// <param name="results">None, or without the last table, if they can't be read.</param>
/// <param name="whenCleared">If the service can't be reached, the game only stays on the list.</param>
/// <param name="options">Of the game, if they are known.</param>
public sealed class ViewFinishedGame(GameID gameID, TricksGameResults? results, Action? whenCleared = null, IDictionary<string, string>? options = null)
    : MenuStep, ILeadsElsewhere
{
    /// <summary>For a player who isn't in the menus. It then ends while the result is still shown.</summary>
    public bool LeadsToMenus { get; init; }

    /// <param name="game">As the game service lists it.</param>
    public static ViewFinishedGame From(SaveMetaData game, bool leadsToMenus = false) =>
        new(game.gameID!, JSON.Deserialize<TricksGameResults>(game.gameResults), options: game.options) { LeadsToMenus = leadsToMenus };

    protected override IEnumerator execute()
    {
        GameNotices.Settle(gameID);
        CommandUtil.Execute(new ResignCasualGame(gameID, notifyOnFailure: false).ThenMaybe(whenCleared ?? (static () => { })));
        if (results is not { results: { } players, saveData: not null })
        {
            yield return Tell(new FlavoredDismissablePrompt("multiplayer.resultsMissing", title: null));
            yield break;
        }
        if (FruitlessGame.MessageFor(results) is { } words)
        {
            yield return Tell(words);
            yield break;
        }

        var gains = OnlineTally.CountAfterwards(gameID, players, results.saveData);
        // The last table is one in the midst of the game, which would go on there.
        yield return results.Quitter is { } quitter
            ? Tell(ShowGameResigned.NewMessage([quitter.playerName ?? ""], gains))
            : LayLastTable(new TricksViewGameResultsCommand(results) { Gains = gains, Options = options });
    }

    private IEnumerator Tell(IPrompt message)
    {
        if (!LeadsToMenus)
        {
            yield return Show(message);
            yield break;
        }
        yield return new ChangeScene(SceneNames.Menus, forced: true);
        yield return new RunLandingFlow();
        CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, message));
    }

    private IEnumerator LayLastTable(Command summary)
    {
        // As between any two tables of different matches.
        if (LeadsToMenus && Scenes.ActiveName == SceneNames.Playmat)
            yield return new ChangeScene(SceneNames.EmptyScene, forced: true);
        var scene = Scenes.ActiveName;
        var start = new ExceptionHandledCommand(summary);
        yield return start;
        if (start.Status().Failed)
        {
            yield return Tell(new FlavoredDismissablePrompt("multiplayer.resultsMissing", title: null));
            yield break;
        }

        // The curtain of whoever has led here mustn't lift before that table's own has fallen.
        while (LeadsToMenus && Scenes.ActiveName == scene)
            yield return null;
    }
}
