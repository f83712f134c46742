namespace zyv.core.social;

/// <summary>A platform's own record of players' achievements. Each callback comes once for its call, at any time.</summary>
public interface IGamesService
{
    void SignIn(Action<bool> answered);

    void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> loaded);

    /// <param name="progress">In per cent.</param>
    void ReportProgress(string id, double progress, Action<bool> answered);

    void ShowAchievements();
}

public readonly record struct PlatformAchievement(string ID, bool IsCompleted);

/// <summary>Where the platform keeps no achievements, as on a desktop.</summary>
public sealed class NoGamesService : IGamesService
{
    public void SignIn(Action<bool> answered) => answered(false);

    public void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> loaded) => loaded([]);

    public void ReportProgress(string id, double progress, Action<bool> answered) => answered(false);

    public void ShowAchievements() { }
}
