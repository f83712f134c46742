using Stage;
using zyv.core;

namespace vorn.src.challenges;

/// <param name="Level">The number that the player reads.</param>
/// <param name="ChallengesRequired">With so many completed, it is reached.</param>
/// <param name="Title">A key.</param>
/// <param name="InitialFillPercentage">How full the bar is when the level begins, from 0 to 1.</param>
public sealed record VornLevel(int Level, int ChallengesRequired, string Title, float InitialFillPercentage = 0);

/// <summary>Works out the player's level from what is completed and checked. No level is stored, so none can lag behind.</summary>
public sealed class LevelUtil : Component
{
    private const int None = -1;

    /// <summary>In ascending order, from one that requires nothing.</summary>
    [Authored] public VornLevel[] Levels = [];

    /// <summary>How far the way to the next level is gone, from 0 to 1. At the last level, all of it.</summary>
    public float PartOfLevelDone => GetChallengesRequiredAtCurrentLevel() switch
    {
        None => 0,
        0 => 1,
        var required => (float)GetChallengesCompletedForLevel() / required,
    };

    private int Completed => Finder.FindOrThrow<Challenges>().CompletedChallenges;

    public int GetCurrentLevelIndex()
    {
        var completed = Completed;
        var index = Levels.TakeWhile(level => level.ChallengesRequired <= completed).Count() - 1;
        if (index == None && Levels.Length > 0)
            Log.Error("PlayerLevel is in an unexpected state");
        return index;
    }

    public VornLevel? GetCurrentLevel() => Levels.ElementAtOrDefault(GetCurrentLevelIndex());

    /// <summary>Since this level began; -1 without a level.</summary>
    public int GetChallengesCompletedForLevel() => Completed - GetCurrentLevel()?.ChallengesRequired ?? None;

    /// <summary>From this level to the next; 0 at the last, -1 without a level.</summary>
    public int GetChallengesRequiredAtCurrentLevel() => GetCurrentLevelIndex() switch
    {
        None => None,
        var index when index == Levels.Length - 1 => 0,
        var index => Levels[index + 1].ChallengesRequired - Levels[index].ChallengesRequired,
    };
}
