using System.Collections;
using ravirorade.menus.commands;
using zyv.core.commands;

namespace zyv.core.match.commands;

/// <summary>Plays the match that a link has named, in the name that it brought along. Afterwards the remembered player is logged in again.</summary>
/// <param name="playOnlineMatch">The match's start.</param>
/// <param name="requiredLoadedScene">There the remembered player is logged in again.</param>
public sealed class PlayDeeplinkVeskMatch(Command playOnlineMatch, string requiredLoadedScene) : Command
{
    protected override IEnumerator execute()
    {
        // It watches from the beginning: a start that fails is back in the menus before it ends.
        var restoring = new RestoreAccountOnReturnToScene(requiredLoadedScene);
        CommandUtil.Execute(restoring);
        yield return playOnlineMatch;
        while (!restoring.Completed)
            yield return null;
    }
}
