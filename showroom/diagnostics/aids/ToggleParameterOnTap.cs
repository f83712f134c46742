/*
 * Listens to two gestures, one with the wanted number of fingers and one with a finger more, and
 * flips the animator's flag when the first ends as a valid tap. Begin notes the first finger and
 * the time, GiveUp cancels the attempt, and End decides. They share gestureActive, which a new
 * Begin sets again.
 */
using System.Collections;
using Stage;
using Stage.Animation;
using zyv.core;
using zyv.core.events;
using zyv.core.input;
using zyv.core.input.click;
using zyv.core.input.multitouch;

namespace Tricks.Diagnostics;

/// <summary>Flips a flag of the animator beside it by a tap with so many fingers, neither more nor fewer.</summary>
internal sealed class ToggleParameterOnTap : Component, IOnStartedRoutine, IOnDestroyed
{
    [Authored] public string parameterName = "ComboPressed";

    [Authored] public int tapCount = 3;

    private int parameterHash;
    private List<PressFilter> pressFilters = [];
    private IClickConfig clickConfig = null!;
    private Animator animator = null!;
    private Gesture? tap;
    private Gesture? withOneMore;
    private Press? firstTouch;
    private float startTime = float.NaN;
    private bool gestureActive;

    public IEnumerator OnStarted()
    {
        parameterHash = Animator.Hash(parameterName);
        pressFilters = gameObject.GetAll<PressFilter>();
        MultitouchInputManager? manager;
        // The gestures come from the manager, so nothing is hooked up until it exists and is
        // initialised; each failed look waits a frame.
        while (!Finder.TryFind(out manager) || !manager.Initialized)
            yield return null;

        this.GetComponentOrThrow(out animator);
        Finder.FindOrThrow(out clickConfig);
        (tap, withOneMore) = (manager.GetGesture(tapCount), manager.GetGesture(tapCount + 1));
        tap.AddListener<GestureStartedEvent>(Begin);
        tap.AddListener<GestureEndedEvent>(End);
        // With tapCount 3 this is the gesture of four fingers, whose start spoils the tap.
        withOneMore.AddListener<GestureStartedEvent>(GiveUp);
    }

    public void OnDestroyed()
    {
        tap.RemoveListener<GestureStartedEvent>(Begin);
        tap.RemoveListener<GestureEndedEvent>(End);
        withOneMore.RemoveListener<GestureStartedEvent>(GiveUp);
    }

    private void Begin(GestureStartedEvent started) =>
        (firstTouch, startTime, gestureActive) = (started.Gesture.GetPress(0), Clock.UnscaledTime, true);

    private void End(GestureEndedEvent ended)
    {
        // Unscaled time keeps the limit the same when the game's clock is sped up or slowed down.
        var isTap = gestureActive && Clock.UnscaledTime - startTime < clickConfig.ClickTimeout;
        // Every filter must accept the first finger; with no filters, any place will do.
        if (!isTap || !pressFilters.TrueForAll(filter => filter.Matches(firstTouch!)))
            return;
        gestureActive = false;
        animator.SetBool(parameterHash, !animator.GetBool(parameterHash));
    }

    private void GiveUp(GestureStartedEvent started) => gestureActive = false;
}
