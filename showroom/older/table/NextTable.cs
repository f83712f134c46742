using System.Collections;
using ravirorade.match.commands;
using ravirorade.menus.commands;
using ravirorade.vesk.data;
using Stage;
using Vesk;
using Vesk.utils.ids;
using vorn.match;
using zyv.core;
using zyv.core.commands;

namespace Tricks.Older;

/// <summary>Lays out the game to which the button for the next game has led. It runs on a server, as all of them do.</summary>
internal sealed class NextTable : VornOfflineMatchProvider
{
    public static SceneObject Build() => new("Next table", Finder.TAG) { new NextTable() };

    public override void CreateMatch(MatchInitData matchInitData) => CommandUtil.Execute(Enter(matchInitData.gameID!));

    private static IEnumerator Enter(GameID gameID)
    {
        var start = new ZOVPlayTurnCommand(gameID, 0, ZOVMatchTypes.CasualType);
        yield return start.UntilTableCurtain();
        yield return new ContinueGameFailed(start.Status()) { LeadsToMenus = true };
    }
}
