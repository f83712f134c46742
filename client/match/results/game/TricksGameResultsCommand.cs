using System.Collections;
using ravirorade.menus.commands;
using tricks.vesk.networking;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Ends a card game: when the books are closed, the last summary opens over the table until the player leaves.</summary>
[method: MessageCommandConstructor]
public sealed class TricksGameResultsCommand(TricksGameResults message) : GameResultsCommand(message)
{
    /// <summary>The rules praise the winner of a game that is laid out again for its results, too, and of one that was called off.</summary>
    protected override bool WasJustPlayed => base.WasJustPlayed && !EndOfGamePrompt.IsCachedFor(optionsData) && MessageInstead is null;

    private FlavoredDismissablePrompt? MessageInstead => optionsData.IsOfflineMatch ? null : FruitlessGame.MessageFor(message);

    protected override IEnumerator runGameResultsFlow(DataComposition data)
    {
        CloseTheBooks();

        // Who reads the results here need not find them among the own games.
        if ((WasJustPlayed || MessageInstead is not null) && !optionsData.IsOfflineMatch)
            CommandUtil.Execute(new ResignCasualGame(message.GameID!, notifyOnFailure: false));
        if (MessageInstead is { } words)
        {
            yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, words);
            EndOfGamePromptBehaviour.LeadToTheMenus(optionsData);
            yield break;
        }
        if (WasJustPlayed && !optionsData.IsOfflineMatch)
            OnlineTally.CountAtTable(message.GameID!, message.results ?? []);
        var gains = EndOfGamePrompt.GainsCachedFor(optionsData) ?? Gains;
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfGamePrompt(message.results ?? [], optionsData)
        {
            Quitter = message.Quitter,
            BeganAt = message.saveData?.createdAt ?? 0,
            Earned = gains?.Achievements ?? [],
            NewLevel = gains?.NewLevel,
        });
    }
}
