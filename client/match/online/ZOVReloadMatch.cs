using System.Collections;
using ravirorade.match.behaviours;
using ravirorade.vesk.data;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Leaves the table and enters the same online match anew, since the table has lost touch with it.</summary>
public sealed class ZOVReloadMatch : Command
{
    protected override IEnumerator execute()
    {
        var gameID = Finder.FindOrThrow<ZOVMatchHub>().MatchData!.GetOne<IDComponent<GameID>>().ID;
        yield return new ChangeTable(new ZOVPlayTurnCommand(gameID, 0, ZOVMatchTypes.CasualType));
    }
}
