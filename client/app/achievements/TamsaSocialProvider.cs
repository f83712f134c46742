using System.Collections;
using Stage;

namespace zyv.core.social;

/// <summary>Tells the platform's games service what the player has achieved, and remembers what it knows already.</summary>
public sealed class TamsaSocialProvider(IGamesService service) : Component
{
    public const double COMPLETED_PROGRESS = 100.0;

    private readonly HashSet<string> completedAchievements = [];

    /// <summary>The service has answered, whether or not it knows the player.</summary>
    public bool Initialized { get; private set; }

    public bool UserLoggedIn { get; private set; }

    /// <summary>Ends at once; <see cref="Initialized"/> tells when the answer is there.</summary>
    public IEnumerator Initialize()
    {
        if (!Initialized)
            service.SignIn(OnSignedIn);
        yield break;
    }

    public void Reinitialize()
    {
        Initialized = false;
        StartRoutine(Initialize());
    }

    public bool IsCompleted(string id) => completedAchievements.Contains(id);

    public void UnlockAchievement(string id) => ReportProgress(id, COMPLETED_PROGRESS);

    /// <param name="progress">In per cent. Without a confirmation, the next report tries again.</param>
    public void ReportProgress(string id, double progress)
    {
        if (!Initialized || IsCompleted(id))
            return;
        service.ReportProgress(id, progress, isConfirmed =>
        {
            if (isConfirmed && progress >= COMPLETED_PROGRESS)
                completedAchievements.Add(id);
        });
    }

    public void ShowAchievementUI() => service.ShowAchievements();

    private void OnSignedIn(bool success)
    {
        UserLoggedIn = success;
        if (success)
            service.LoadAchievements(TakeOver);
        else
            Initialized = true;
    }

    private void TakeOver(IReadOnlyList<PlatformAchievement> achievements)
    {
        completedAchievements.Clear();
        completedAchievements.UnionWith(achievements.Where(achievement => achievement.IsCompleted).Select(achievement => achievement.ID));
        Initialized = true;
    }
}
