using tricks.vesk.enums;

namespace tricks.vesk.ai;

/// <summary>A round pays for very few tricks, or for many.</summary>
public enum RoundGoals
{
    Humble = 0,
    Victorious = 1,
}

public enum TrickOutcomes
{
    Win = 0,
    Lose = 1,
}

/// <summary>What the opponent wants, and with how many tricks it then expects to end the round.</summary>
public readonly record struct Plan(RoundGoals RoundGoal, TrickOutcomes TrickGoal, int ExpectedTricks);

// What the opponent wants.
public sealed partial class TricksAIProfile
{
    /// <summary>A Victorious player needs no more tricks than these.</summary>
    private const int EnoughTricks = 7;
    private const int MostHumbleTricks = 3;
    private const int WorthOfTheGame = 1000;

    /// <summary>By the number of tricks played before.</summary>
    private readonly Dictionary<int, Plan> plannedGoals = [];

    private TricksScoreChart ScoreChart => tricksMatch.TricksMatchInitData.scoreChart;
    private int TotalTricks => tricksMatch.TricksMatchInitData.CardsPerPlayer;
    private int TricksPlayed => player.Tricks() + EnemyPlayer.Tricks();

    /// <summary>The first decision of a trick makes the plan, and the powers of that trick keep to it.</summary>
    public Plan ChooseGoals()
    {
        var trick = TricksPlayed;
        if (!plannedGoals.TryGetValue(trick, out var plan))
            plannedGoals[trick] = plan = MakePlan(plannedGoals.TryGetValue(trick - 1, out var last) ? last.RoundGoal : null);
        return plan;
    }

    private Plan MakePlan(RoundGoals? lastGoal)
    {
        // Both under every chart: an estimate may draw.
        var few = ExpectedTricksThisRound(RoundGoals.Humble);
        var many = ExpectedTricksThisRound(RoundGoals.Victorious);

        var humble = new Plan(RoundGoals.Humble, TrickOutcomes.Lose, few);
        if (ScoreChart == TricksScoreChart.DarkWoods)
            return humble;
        if (ScoreChart == TricksScoreChart.OnlyDefeatedVictorious)
            return new(RoundGoals.Victorious, TrickOutcomes.Win, many);

        var gainOfHumility = RoundOutcomeValue(few) - RoundOutcomeValue(many);
        return gainOfHumility > 0 || (gainOfHumility == 0 && lastGoal == RoundGoals.Humble)
            ? humble
            : new(RoundGoals.Victorious, many > EnoughTricks ? TrickOutcomes.Lose : TrickOutcomes.Win, many);
    }

    /// <summary>By how many points the player would come out ahead with so many tricks, unless the round decides the game.</summary>
    public int RoundOutcomeValue(int tricks)
    {
        tricks = Math.Clamp(tricks, 0, TotalTricks);
        var mine = TricksScoreChartUtils.PointsPerTricks(ScoreChart, tricks, player);
        var theirs = TricksScoreChartUtils.PointsPerTricks(ScoreChart, TotalTricks - tricks, EnemyPlayer);

        var victoryScore = tricksMatch.TricksMatchInitData.victoryScore;
        var myTotal = player.Points() + mine;
        var theirTotal = EnemyPlayer.Points() + theirs;
        return (myTotal >= victoryScore, theirTotal >= victoryScore) switch
        {
            (false, false) => mine - theirs,
            (false, true) => -WorthOfTheGame,
            (true, false) => WorthOfTheGame,
            (true, true) => myTotal - theirTotal,
        };
    }

    /// <summary>Whether the player can still end with so many tricks that they are worth nothing.</summary>
    public bool MightBeGreedy(TricksPlayer player) =>
        player.Opponent?.Tricks() <= MostHumbleTricks && ScoreChart != TricksScoreChart.OnlyDefeatedVictorious;
}
