using System.Collections;
using Stage;
using zyv.core;
using zyv.core.match;

namespace ravirorade.menus;

// At a table, on an object that has a use in some matches only. They look once, when the match is known.

/// <summary>Hides what needs a match that can be taken up again later.</summary>
public class DisableOnNonResumableMatch : Component, IOnStartedRoutine
{
    public IEnumerator OnStarted()
    {
        VeskMatch? match;
        while (!Finder.TryFind(out match))
            yield return null;
        MatchModel? model;
        while (!Finder.TryFind(out model))
            yield return null;
        gameObject.IsActive = !match.IsLive && !model.IsTutorial() && !SpecialMatchNonResumable();
    }

    /// <summary>For a game with further matches of that kind.</summary>
    protected virtual bool SpecialMatchNonResumable() => false;
}

/// <summary>Shows what belongs to matches against the clock.</summary>
public sealed class EnableOnLiveGames : Component, IOnStartedRoutine
{
    public IEnumerator OnStarted()
    {
        VeskMatch? match;
        while (!Finder.TryFind(out match))
            yield return null;
        gameObject.IsActive = match.IsLive;
    }
}
