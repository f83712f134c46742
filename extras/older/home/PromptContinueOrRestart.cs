/*
 * Pushes a question over the top dialog, or over the default one when none is on top, and waits
 * for the answer. Continuing hands the metadata and the loaded save to the game select menu, while
 * starting over deletes the save and then calls the given callback. A result that is neither of
 * the two leaves the save alone.
 */
using System.Collections;
using ravirorade.menus;
using Vesk;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace vorn.src.menus;

/// <summary>Asks whether to go on with a saved game, and sees to it. A new game begins only once the saved one is gone.</summary>
public sealed class PromptContinueOrRestart(SaveMetaData? metaData, Action startNewGame) : Command
{
    public enum Result { NewGame, Continue }

    protected override IEnumerator execute()
    {
        var question = (DialogRenderer.Top ?? Finder.FindOrThrow<DefaultDialogRenderer>()).Push<ContinueOrRestartDialog>();
        question.WithMessage(
            L.LT("solooptions.campaign.restart"),
            new(L.LT("solooptions.campaign.startover"), (int)Result.NewGame),
            new(L.LT("solooptions.campaign.continue"), (int)Result.Continue));
        yield return question.WaitUntilResolved();
        if (metaData is null || !Enum.IsDefined((Result)question.Result))
            yield break;

        var saves = Finder.FindOrThrow<SaveMetaDataProvider>();
        var save = saves.LoadDataFromMeta(metaData);
        if ((Result)question.Result == Result.Continue)
        {
            Finder.FindOrThrow<GameSelectMenu>().LoadOfflineGame(metaData, save);
            yield break;
        }

        // A save that didn't load can be deleted only by its metadata. The deletion of a loaded
        // one is waited for, so the callback runs after it.
        if (save is null)
            saves.DeleteSave(metaData);
        else
            yield return saves.DeleteSaveGame(save);
        startNewGame();
    }
}
