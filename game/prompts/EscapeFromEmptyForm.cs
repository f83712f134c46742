using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;

namespace Tricks.Prompts;

/// <summary>The first Escape only ends the typing, which guards what was written. With nothing written, it leads back at once.</summary>
internal sealed class EscapeFromEmptyForm : Component, IOnStarted, IEveryFrame
{
    private int startedInFrame;

    /// <summary>Holds what would be a pity to lose.</summary>
    [Authored]
    public TextField Field { get; init; } = null!;

    [Authored]
    public Button Back { get; init; } = null!;

    public void OnStarted() => startedInFrame = Clock.FrameNumber;

    public void EveryFrame()
    {
        // An Escape that has led here from another form must not lead on.
        if (Clock.FrameNumber > startedInFrame && Keyboard.WasPressed(Key.Escape) && Field is { Text: "", IsUsable: true })
            Send.Submit.To(Back.gameObject, new EventData());
    }
}
