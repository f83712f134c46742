using System.Collections;
using tricks.vesk.networking;
using zyv.core.data;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Ends a card game: when the books are closed, the last summary opens over the table until the player leaves.</summary>
[method: MessageCommandConstructor]
public sealed class TricksGameResultsCommand(TricksGameResults message) : GameResultsCommand(message)
{
    /// <summary>The rules praise the winner of a game that is laid out again for its results, too.</summary>
    protected override bool WasJustPlayed => base.WasJustPlayed && !EndOfGamePrompt.IsCachedFor(optionsData);

    protected override IEnumerator runGameResultsFlow(DataComposition data)
    {
        CloseTheBooks();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfGamePrompt(message.results ?? [], optionsData));
    }
}
