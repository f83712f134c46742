using Stage;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.input.context;

namespace Tricks.Prompts;

/// <summary>
/// For a frame: the first Escape only ends the typing, which guards what was written. With nothing written, it leads back at once.
/// </summary>
internal sealed class EscapeFromEmptyForm : Component, IEveryFrame
{
    /// <summary>Holds what would be a pity to lose.</summary>
    [Authored]
    public TextField Field { get; init; } = null!;

    [Authored]
    public Button Back { get; init; } = null!;

    public void EveryFrame()
    {
        // An Escape in a form that lies above, or that has led here, must not lead on.
        if (Keyboard.WasPressed(Key.Escape) && Field is { Text: "", IsUsable: true } && Get<CreateInputContext>() is { IsContextActive: true })
            Send.Submit.To(Back.gameObject, new EventData());
    }
}
