using System.Collections;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.animation;

namespace Tricks.Menus;

/// <summary>
/// Outlives the splash's scene, and lies under the landing menu until that has opened: by then the two look alike, so no frame
/// jumps. A splash that is cut short plays to its end in a hurry.
/// </summary>
internal sealed class SplashPicture : Component, IOnStartedRoutine
{
    private const float HurriedSpeed = 6;

    private bool isMenuDue;
    private bool isAtRest;

    /// <summary>What the splash waits for. It stops blocking early when the player skips.</summary>
    [Authored]
    public TriggeredBlockingAnimation Cue { get; set; } = null!;

    /// <summary>A start that goes elsewhere than to the landing menu must not be hidden.</summary>
    private static bool IsNeeded => Scenes.ActiveName is SceneNames.Splash or SceneNames.Loading
        || (Scenes.ActiveName == SceneNames.Menus && Scenes.Find<LandingPromptBehaviour>() is not { Prompt.TheySeenMe: true });

    public IEnumerator OnStarted()
    {
        gameObject.SurviveSceneChanges();
        yield return Wait.Until(() => !Cue.IsLive() || !Cue.Blocking);
        if (!isMenuDue)
            Get<Animator>()!.Speed = HurriedSpeed;

        yield return Wait.Until(() => isAtRest);
        var giveUpAt = Clock.UnscaledTime + 1;
        yield return Wait.Until(() => !IsNeeded || Clock.UnscaledTime > giveUpAt);
        gameObject.Destroy();
        Redraw.RequestAndForgetEarlier();
    }

    public void LetMenuCome()
    {
        isMenuDue = true;
        Cue.OrNone()?.UnblockAnimation();
    }

    public void Rest() => isAtRest = true;
}
