using System.Collections;
using Stage;
using vorn.src.challenges;
using zyv.core;
using zyv.core.match;
using zyv.core.util.instantiation;
using MatchType = zyv.core.match.MatchType;

namespace vorn.src.level;

/// <summary>The tray that a level unlocks.</summary>
public sealed class LevelInstantiator
{
    [Authored] public int Level = 1;
    [Authored] public SceneObject? Target;
}

/// <summary>Puts the player's tray on the table for the length of each match: the chosen one, or else that of their level.</summary>
public sealed class InstantiateByLevel : TriggeredInstantiator, IOnStarted
{
    [Authored] public List<LevelInstantiator> targetList = [];

    /// <summary>For a level without a tray, and for two players at one device.</summary>
    [Authored] public SceneObject? defaultTarget;

    public void OnStarted() => StartRoutine(FollowMatches(MatchModel.Find()));

    private static int? SelectedTray() => Finder.FindOrThrow<Challenges>().GetLevel() is >= 0 and var chosen
        ? chosen
        : Finder.FindOrThrow<LevelUtil>().GetCurrentLevel()?.Level;

    private IEnumerator FollowMatches(MatchModel match)
    {
        while (true)
        {
            while (!match.MatchInitialized)
                yield return null;

            // Not before: the table is there before anybody knows what will be played on it.
            Prefab = TrayFor(match.MatchType) ?? defaultTarget;
            Instantiate();
            while (match.MatchInitialized)
                yield return null;
            DestroyInstance();
        }
    }

    private SceneObject? TrayFor(MatchType kind)
    {
        if (kind == MatchType.PassAndPlay)
            return null;
        var tray = SelectedTray();
        return targetList.Find(entry => entry.Level == tray)?.Target.OrNone();
    }
}
