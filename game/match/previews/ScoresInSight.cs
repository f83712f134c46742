using ravirorade.wyl;
using Stage;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>Lets the plates give way to their slim form while a large view is open.</summary>
internal sealed class ScoresInSight : Component, IOnStarted
{
    private int openViews;

    [Authored]
    public SlimScores Scores { get; init; } = null!;

    /// <summary>The manager ends with the same scene.</summary>
    public void OnStarted()
    {
        var previews = Finder.FindOrThrow<WylManager>();
        previews.OnWylBegin += _ => Count(1);
        previews.OnWylEnd += _ => Count(-1);
    }

    private void Count(int change)
    {
        openViews += change;
        if (!Scores.IsActiveAndEnabled)
            return;
        if (openViews > 0)
            Scores.Come();
        else
            Scores.Go();
    }
}
