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

    public void OnStarted() => StartRoutine(FollowMatches());

    private static int? SelectedTray() => Finder.FindOrThrow<Challenges>().GetLevel() is >= 0 and var chosen
        ? chosen
        : Finder.FindOrThrow<LevelUtil>().GetCurrentLevel()?.Level;

    private IEnumerator FollowMatches()
    {
        var (match, tray) = (MatchModel.Find(), SelectedTray());
        var own = match.MatchType == MatchType.PassAndPlay ? null : targetList.Find(entry => entry.Level == tray)?.Target;
        Prefab = own.OrNone() ?? defaultTarget;
        while (true)
        {
            while (!match.MatchInitialized)
                yield return null;
            Instantiate();
            while (match.MatchInitialized)
                yield return null;
            DestroyInstance();
        }
    }
}
