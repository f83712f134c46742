using System.Collections;
using ravirorade.vesk.data;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;

namespace ravirorade.match.commands;

/// <summary>Leaves the table and enters the same online match anew, since the table has lost touch with it.</summary>
public sealed class ZOVReloadMatch : Command
{
    protected override IEnumerator execute()
    {
        yield return new ChangeTable(new ZOVPlayTurnCommand(MatchModel.Find().GameID!, 0, ZOVMatchTypes.CasualType)
        {
            OutlastsBreak = true,
            UnheardAnswer = Finder.TryFind<VeskOnlineMatch>()?.UnheardAnswer,
        });
    }
}
