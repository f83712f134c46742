using System.Collections;
using ravirorade.vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Leaves the table and enters the same online match anew, since the table has lost touch with it.</summary>
public sealed class ZOVReloadMatch : Command, ILeadsToTable
{
    protected override IEnumerator execute()
    {
        var game = MatchModel.Find().GameID!;
        var way = new ZOVPlayTurnCommand(game, 0, ZOVMatchTypes.CasualType)
        {
            OutlastsBreak = true,
            UnheardAnswer = Finder.TryFind<VeskOnlineMatch>()?.UnheardAnswer,
        };
        yield return new ChangeTable(way) { OfferedAgain = game };
    }
}
