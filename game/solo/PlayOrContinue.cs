using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using tricks.vesk;
using Vesk;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tricks.Solo;

/// <summary>Goes on with the saved game of a set-up, or begins a new one if there is none. It ends when the curtain has lifted.</summary>
internal sealed class PlayOrContinue(TricksMatchInitData setup) : Command
{
    protected override IEnumerator execute()
    {
        var saves = Finder.FindOrThrow<SaveMetaDataProvider>();
        var id = setup.gameID!;
        if (saves.GetSaveForGame(id) is not { } entry)
        {
            yield return new PlayOfflineMatch(setup);
        }
        else if (saves.LoadDataFromMeta(entry) is { } save)
        {
            yield return new PlayOfflineMatch(Resuming(entry, save));
        }
        else if (saves.GetSaveForGame(id) is not null)
        {
            // Still listed, so the disk has failed and not the file. A new game would overwrite it.
            yield return new StartMatchFailed(id, "match.save.unreadable") { KeepsSave = true };
        }
        else
        {
            yield return new PlayOfflineMatch(setup).ThenMaybe(() => Tell("match.save.damaged"));
        }
    }

    /// <summary>Not through the catalogue: this set-up may have rules and a seed of its own.</summary>
    private MatchInitData Resuming(SaveMetaData entry, SaveData save)
    {
        var resumed = setup.Resuming(entry, save);
        resumed.randomSeed = setup.randomSeed;
        resumed.SeatAccountsOf(save.orderedPlayers);
        return resumed;
    }

    private static void Tell(string key) =>
        CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, new FlavoredDismissablePrompt(key, title: null)));
}
