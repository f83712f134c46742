using System.Collections;
using Stage;
using Stage.Input;
using Stage.UI;
using zyv.core.ui.prompt.prompters;

namespace zyv.core.ui.prompt.prompts;

/// <summary>
/// Tells the topmost prompt of the device's back key. It knows nothing of input contexts: it hears no gamepad, and fires
/// under a curtain too. Where that matters, make the way back an action of the prompt's context.
/// </summary>
public sealed class PromptHardwareBackEvents : Component, IEveryFrame
{
    private static int maxOrder = -1;
    private static int frameOfPress = -1;

    [Authored]
    public readonly WiredEvent onHardwareBack = new();

    static PromptHardwareBackEvents() => Host.Made += static () => frameOfPress = -1;

    void IEveryFrame.EveryFrame()
    {
        if (Keyboard.WasPressed(Key.Escape))
            StartRoutine(FireIfTopmost());
    }

    private IEnumerator FireIfTopmost()
    {
        // The next press forgets this one. The winner can't be left to do it: it may be gone a frame after it has fired.
        if (frameOfPress != Clock.FrameNumber)
            (frameOfPress, maxOrder) = (Clock.FrameNumber, -1);

        var order = (GetAbove<Canvas>()?.SortingOrder ?? 0) + (GetAbove<GenericPrompter>()?.transform.Index ?? 0);
        maxOrder = Math.Max(maxOrder, order);
        while (Clock.FrameNumber == frameOfPress)
            yield return null;

        if (order >= maxOrder)
            onHardwareBack.Raise();
    }
}
