using tricks.vesk.enums;
using zyv.core.data;

namespace tricks.match;

/// <summary>Tells the views of a composition by which chart tricks are scored.</summary>
public sealed class ScoreChartData(TricksScoreChart scoreChart) : VersionedDataComponent
{
    public TricksScoreChart ScoreChart => scoreChart;
}
