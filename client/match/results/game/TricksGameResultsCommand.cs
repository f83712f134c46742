using System.Collections;
using tricks.vesk.networking;
using zyv.core;
using zyv.core.data;
using zyv.core.match;
using zyv.core.match.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace tricks.match;

/// <summary>Closes a finished card game: its save is deleted, and the last summary opens over the table, until the player leaves.</summary>
[method: MessageCommandConstructor]
public sealed class TricksGameResultsCommand(TricksGameResults message) : GameResultsCommand(message)
{
    protected override IEnumerator runGameResultsFlow(DataComposition data)
    {
        Finder.TryFind<VeskMatch>()?.DeleteSaveGame();
        yield return new DisplayGenericPrompt(ModalScopes.Find().Modal, new EndOfGamePrompt(message.results ?? [], optionsData));
    }
}
