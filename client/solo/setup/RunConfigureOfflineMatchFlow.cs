using System.Collections;
using ravirorade.data;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Vesk;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// From a set-up to what the match starts from: its saved game if the player wants it, else the set-up, with the player's
/// choices if it leaves any. It fails if the player backs out, so chain the start with <c>ThenMaybe</c>.
/// </summary>
public sealed class RunConfigureOfflineMatchFlow(SerializedMatchComponent matchData) : FailableCommand
{
    public const int Cancelled = 1;

    private const string DemoScenario = "Demo";

    /// <summary>None unless the flow has succeeded.</summary>
    public MatchInitData? ConfiguredResult { get; private set; }

    public void CancelConfig() => Outcome = new ErrorInfo { Code = Cancelled };

    protected override IEnumerator execute()
    {
        yield return SavedGame.Load(matchData.Match.gameID!) switch
        {
            null => ConfigureNewGame(),
            { IsOutOfReach: true } unreadable => OfferToPutAside(unreadable),
            var saved => OfferToContinue(saved),
        };
        if (ConfiguredResult is null)
            CancelConfig();
    }

    private IEnumerator OfferToContinue(SavedGame saved)
    {
        var resumed = saved.Data is { } save ? Finder.FindOrThrow<OfflineMatchesManager>().GetSavedGameMatchInitData(saved.Entry, save) : null;
        var question = resumed is null ? ContinueOfflineGamePrompt.Tagged(ContinueOfflineGamePrompt.DamagedSave) : new ContinueOfflineGamePrompt();
        question.State = resumed?.gameState;
        yield return Ask(question);

        if (question.Result == ContinueGameResult.Continue)
        {
            ConfiguredResult = resumed;
        }
        else if (question.Result == ContinueGameResult.Delete)
        {
            yield return saved.Delete();
            yield return ConfigureNewGame();
        }
    }

    private IEnumerator OfferToPutAside(SavedGame unreadable)
    {
        var question = new ConfirmOrDenyPrompt(PromptTexts.AsData("continuegame.unreadable.message", "continuegame.unreadable.title"))
            .WithFlavor(PromptFlavors.UnreadableSave);
        yield return Ask(question);
        if (!question.Result)
            yield break;

        // Whoever holds the file may hold on to its name too, and a new game would overwrite it.
        yield return unreadable.PutAside() ? ConfigureNewGame() : Ask(new FlavoredDismissablePrompt(SavedGame.OutOfReachText, title: null));
    }

    private IEnumerator ConfigureNewGame()
    {
        if (!matchData.IsClientConfigurable || matchData.Match.scenarioName == DemoScenario)
        {
            ConfiguredResult = matchData.Match;
            yield break;
        }

        var screen = new ConfigureOfflineGamePrompt(matchData);
        yield return screen.ShowUntilAnswered();
        if (screen.Result)
            ConfiguredResult = screen.Match;
    }

    private static DisplayGenericPrompt Ask(IPrompt prompt) => new(ModalScopes.Find().Modal, prompt);
}
