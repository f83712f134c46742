using Stage;
using Stage.UI;
using zyv.core;

namespace marro.ui;

/// <summary>Greys the label beside it while its button isn't interactable, and gives it its own colour back afterwards.</summary>
public sealed class DisableButtonText : Component, IOnStarted, IEveryFrame
{
    [Authored]
    internal Colour disabledColor = new(0.5f, 0.5f, 0.5f, 1);

    private Label text = null!;
    private Button? button;
    private Colour? restoreColor;

    public void OnStarted()
    {
        text = this.GetComponentOrThrow<Label>();
        button = GetAbove<Button>();
        EveryFrame();
    }

    public void EveryFrame()
    {
        if (button is { Interactable: false } && restoreColor is null)
            (restoreColor, text.Colour) = (text.Colour, disabledColor);
        else if (button is { Interactable: true } && restoreColor is { } own)
            (restoreColor, text.Colour) = (null, own);
    }
}
