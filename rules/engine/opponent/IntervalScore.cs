namespace Vesk.entities.ai;

/// <summary>A score that knows its bounds, both included, so that it can be combined with others into one number.</summary>
public readonly record struct IntervalScore(int Value, int Min, int Max)
{
    /// <summary>For rankings in which the lowest score is best.</summary>
    public static IntervalScore Prefer(bool isPreferred) => new(isPreferred ? 0 : 1, 0, 1);
}

public static class AIProfileAbsUtils
{
    /// <summary>Orders by the main score, and only where that is equal by the other.</summary>
    public static IntervalScore ThenByIntervalScore(this IntervalScore main, IntervalScore sub) =>
        ThenByIntervalScoreCurried(main.Value, main.Min, main.Max, sub.Value, sub.Min, sub.Max);

    public static IntervalScore ThenByIntervalScoreCurried(
        int mainScore, int mainScoreMin, int mainScoreMax, int subScore, int subScoreMin, int subScoreMax)
    {
        var width = subScoreMax - subScoreMin + 1;
        return new(width * (mainScore - mainScoreMin) + subScore - subScoreMin, 0, width * (mainScoreMax - mainScoreMin + 1) - 1);
    }
}
