using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// For a frame: the first Escape only ends the typing, which guards what was written. With nothing written, it leads back at once.
/// </summary>
internal sealed class EscapeFromEmptyForm : Component, IOnStarted, IEveryFrame
{
    /// <summary>Holds what would be a pity to lose.</summary>
    [Authored]
    public TextField Field { get; init; } = null!;

    [Authored]
    public Button Back { get; init; } = null!;

    private int lastWayBack = -1;

    public void OnStarted() => Back.onClick.Add(() => lastWayBack = Clock.FrameNumber);

    public void EveryFrame()
    {
        // What no field takes has led back by now, as the frame's own action.
        if (!Keyboard.WasPressed(Key.Escape) || lastWayBack == Clock.FrameNumber)
            return;

        // An Escape in a form that lies above, or that has led here, must not lead on.
        if (Field is { Text: "", IsUsable: true } && Get<CreateInputContext>() is { IsContextActive: true })
            Send.Submit.To(Back.gameObject, new EventData());
    }
}
