using System.Collections;
using ravirorade.menus;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace marro.matchMaking.commands;

/// <summary>Takes the player to a game of which a notice has told, also from the table of another.</summary>
public sealed class MoveToPBMPlaymat(GameID gameID) : Command
{
    protected override IEnumerator execute()
    {
        var isAtTable = Finder.TryFind<VeskMatch>(out _);
        if (isAtTable)
            yield return new SaveAndQuitMatch(toPlaymat: true);
        Finder.FindOrThrow<PlayQueue>().ResetTurnPlayed(gameID);
        Finder.FindOrThrow<ContinueGameMenu>().ReconnectTo(gameID);

        // The table was left in the dark, and a game that can't be opened would leave the player there.
        if (isAtTable)
            yield return MarroCameraFade.GetFadeFromBlack();
    }
}
