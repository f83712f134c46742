using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core;
using zyv.core.input.compositeModule.eventDispatch;

namespace Tricks.Skins;

/// <summary>
/// A fifth of a second after a click, something else may lie under the pointer: a button of the next menu, or the neighbour of a
/// card whose power asks a question. The second half of a double click would press that one too, and so would a second Enter.
/// </summary>
internal sealed class DoubleClickGuard : Component
{
    /// <summary>
    /// Before a card that has come to lie there, or a button that can't be taken back. Whoever clicks again because the first click
    /// seems to do nothing takes longer than for a double click.
    /// </summary>
    public const float SecondsBeforeFinalOne = 1;

    private const float Seconds = 0.4f;

    /// <summary>Nobody holds back a press sooner than that after something has come into sight.</summary>
    private const float SecondsToNotice = 0.3f;

    /// <summary>Longer, since it includes the time in which the new screen comes.</summary>
    private const float SecondsForKeys = 0.6f;

    private (SceneObject? Control, Vector2 Place, float Time) lastPress = (null, default, float.NegativeInfinity);

    public static bool HoldsKeys => Keys is { IgnoresSubmit: true };

    private static SelectedObjectEventDispatcher? Keys => Finder.TryFind<DoubleClickGuard>()?.Get<SelectedObjectEventDispatcher>();

    /// <summary>
    /// A key has no place that tells what it was meant for. Call this when the focus is about to land on something that can't be
    /// taken back: for a moment Enter and the gamepad's button then confirm nothing.
    /// </summary>
    /// <param name="secondsInPlace">Longer, if need be, for a player who leaves the focus where it has landed.</param>
    public static void HoldKeys(float secondsInPlace = 0)
    {
        if (Clock.SkipsAnimations || Keys is not { } keys)
            return;
        keys.IgnoresSubmitUntil = Clock.ExactUnscaledTime + SecondsForKeys;
        keys.IgnoresSubmitInPlaceUntil = Clock.ExactUnscaledTime + secondsInPlace;
    }

    /// <summary>To be told of every press on a card or a button. One that only echoes the press on another won't become a click.</summary>
    /// <param name="isFinal">What it does can't be taken back.</param>
    public void Check(SceneObject control, PointerEventData press, bool isFinal = false)
    {
        // What has only just opened, and by no press, is still unread: this one was meant for what lay there before.
        if (control.GetAbove<Opening>() is { Time: var opened } opening && Clock.UnscaledTime - opened < SecondsToNotice && opened - lastPress.Time > Seconds)
            lastPress = (opening.gameObject, press.Position, Clock.UnscaledTime);

        var seconds = isFinal ? SecondsBeforeFinalOne : Seconds;
        var isEcho = lastPress.Control is { } earlier && earlier != control && Clock.UnscaledTime - lastPress.Time < seconds
            && Vector2.Distance(lastPress.Place, press.Position) < EventSystem.Current!.DragThreshold;
        if (isEcho && !Clock.SkipsAnimations)
            press.MayClick = false;
        else
            lastPress = (control, press.Position, Clock.UnscaledTime);
    }

    /// <summary>Beside a control: tells the guard of its presses.</summary>
    internal sealed class Guarded : Component, IOnPointerDown
    {
        [Authored]
        public bool IsFinal { get; init; }

        public void OnPointerDown(PointerEventData pointer) => Finder.TryFind<DoubleClickGuard>()?.Check(gameObject, pointer, IsFinal);
    }

    /// <summary>On what may open by itself, over something that the player is about to press.</summary>
    internal sealed class Opening : Component, IOnActivated
    {
        public float Time { get; private set; }

        /// <summary>A key that opens it, as Escape does the settings, is still down by then.</summary>
        public void OnActivated() => Time = Keyboard.IsAnyHeld ? float.NegativeInfinity : Clock.UnscaledTime;
    }
}
