using zyv.core.data;
using zyv.core.trellServer;

namespace zyv.core.duzaRozuv.data;

/// <summary>When a tile ends. An offer of the shop has a second one, for the offer itself.</summary>
public sealed class ZoreDeroTileTimeData(TrellTime endTime) : DataComponent
{
    public TrellTime endTime { get; } = endTime;

    public override string ToString() => $"ZoreDeroTileTimeData - {endTime}";
}
