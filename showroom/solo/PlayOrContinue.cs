using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using tricks.vesk;
using Vesk;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;

namespace Tricks.Solo;

/// <summary>
/// The way into a game without a menu: it goes on with the set-up's save unasked, or begins anew if there is none. It ends when
/// the curtain has lifted.
/// </summary>
internal sealed class PlayOrContinue(TricksMatchInitData setup) : Command
{
    protected override IEnumerator execute()
    {
        yield return SavedGame.Load(setup.gameID!) switch
        {
            null => new PlayOfflineMatch(setup),
            { Data: { } save, Entry: var entry } => new PlayOfflineMatch(Resuming(entry, save)),
            { IsOutOfReach: true } => new StartMatchFailed(setup.gameID!, SavedGame.OutOfReachText) { KeepsSave = true },
            _ => new PlayOfflineMatch(setup).ThenMaybe(() => CommandUtil.Execute(new ShowMessage("match.save.damaged"))),
        };
    }

    /// <summary>Not through the catalogue: this set-up may have rules and a seed of its own.</summary>
    private MatchInitData Resuming(SaveMetaData entry, SaveData save)
    {
        var resumed = setup.Resuming(entry, save);
        resumed.randomSeed = setup.randomSeed;
        resumed.SeatAccountsOf(save.orderedPlayers);
        return resumed;
    }
}
