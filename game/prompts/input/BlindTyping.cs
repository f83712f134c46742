using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using Tricks.Skins;
using zyv.core;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// A message may open over a text field while somebody types without looking up, and the space after the next word would answer it.
/// So neither space nor Enter confirms anything until the player has paused.
/// </summary>
internal sealed class BlindTyping : Component, IEveryFrame
{
    /// <summary>From the last letter. Slow typists take most of it from key to key.</summary>
    private const float SecondsToPause = 1;

    /// <summary>From the last letter of a word to the first of the next, as the space takes its time too.</summary>
    private const float SecondsBetweenWords = 2 * SecondsToPause;

    // As the last frame left them: by now, the keys of this one have been at work.
    private InputContext? contextBefore;
    private bool wasEditing;

    private bool isBlind;
    private double forgetsAt;

    public static bool IsUnderWay => DoubleClickGuard.HoldsKeys && Finder.TryFind<BlindTyping>() is { isBlind: true };

    private InputContextManager Contexts => field ??= this.GetComponentOrThrow<InputContextManager>();

    public void EveryFrame()
    {
        var context = Contexts.ActiveContext;
        if (wasEditing)
            isBlind = context != contextBefore;
        if (isBlind && (wasEditing || Keyboard.Strokes.Any(IsCharacter)))
        {
            DoubleClickGuard.HoldKeys(SecondsToPause);
            forgetsAt = Clock.ExactUnscaledTime + SecondsBetweenWords;
        }
        isBlind &= Clock.ExactUnscaledTime < forgetsAt;

        contextBefore = context;
        wasEditing = EventSystem.Current?.Selected?.Get<TextField>() is { IsEditing: true };
    }

    /// <summary>By its key: without a field, the system makes no text of it.</summary>
    private static bool IsCharacter(Stroke stroke) => stroke.Key is (>= Key.A and <= Key.Digit9) or (>= Key.Minus and <= Key.Grave) or Key.Other;
}
