using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core.animation;
using zyv.core.input.context;
using zyv.core.ui.prompt.behaviours;

namespace Tricks.Matches;

/// <summary>Keeps the last round's summary in sight until that of the game lies over it: the table below has been emptied.</summary>
internal sealed class UntilResults : Component, IOutlastsPrompt
{
    /// <summary>The results always come, though a deal may have to be over first. Should they not, the table must still be reached.</summary>
    private const float MostSecondsAlone = 8;

    public bool TakeOver()
    {
        if (!Get<RoundSummary>()!.IsLastOfGame || Clock.SkipsAnimations)
            return false;
        Get<CreateInputContext>()!.enabled = false;
        StartRoutine(GiveWay());
        return true;
    }

    private IEnumerator GiveWay()
    {
        var giveUpAt = Clock.UnscaledTime + MostSecondsAlone;
        GameSummary? results;
        while ((results = Scenes.Find<GameSummary>()) is null && Clock.UnscaledTime < giveUpAt)
            yield return null;

        while (results.IsLive() && results.Get<Animator>()!.State != Signals.Shown)
            yield return null;
        if (results is null)
            yield return Get<BoolBlockingAnimation>()!.SetAndBlock(false);
        gameObject.Destroy();
    }
}
