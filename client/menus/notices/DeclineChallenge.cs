using System.Collections;
using marro;
using platformCore.notifications;
using ravirorade.match.commands;
using ravirorade.utils;
using tricks.vesk.networking;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core.commands;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace ravirorade.menus.commands;

/// <summary>
/// Gives up a friend's game for good, unless the player has answered on another device meanwhile, and maybe plays there. Only the
/// services know, and as long as they don't say, the game stays.
/// </summary>
/// <param name="notice">The one that has asked. Whoever answers it acknowledges it.</param>
internal sealed class DeclineChallenge(GameID game, NotificationID notice) : Command
{
    private readonly GetReconnectableGames list = new(ZOVConstants.PlatformClient);
    private readonly FetchNotices notices = new(Prefs.NotificationURL, ZOVConstants.PlatformClient);

    protected override IEnumerator execute()
    {
        yield return Look().WhilePlayerWaits(new WaitForAnswer());
        if (list.Status().Failed || notices.Notices is null)
        {
            yield return new ShowMessage("dialogmessages.resignfromgame.failure");
            yield break;
        }
        if (list.Games.FirstOrDefault(each => each.gameID == game) is not { gameResults: null } found)
            yield break;

        // Of a game that is well under way, the notice may only have been forgotten.
        if (notices.IsWaiting(notice) && TricksGameResults.IsFirstTrick(found.turnNumber))
        {
            yield return new ResignCasualGame(game, notifyOnFailure: true);
            yield break;
        }

        // The notice also goes if the friend takes the game back in this moment.
        var check = new CheckActiveInGame(game) { LogsErrors = false };
        yield return check.WhilePlayerWaits(new WaitForAnswer());
        if (check.ActiveInGame)
            yield return new ShowMessage("notices.answered");
    }

    /// <summary>At the notices last, for they change as soon as the player answers.</summary>
    private IEnumerator Look()
    {
        yield return list;
        if (list.Status().Succeeded)
            yield return notices;
    }
}
