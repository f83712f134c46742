using Stage;
using Stage.UI;

namespace zyv.core.input.ui;

/// <summary>Lets an event do what a button does, without the button going down. Only the button's own flag is asked, no canvas group.</summary>
public sealed class ButtonClickPassthrough : Component
{
    [Authored]
    public Button? button;

    public void Event_ClickButton()
    {
        if (button.OrNone() is { IsActiveAndEnabled: true, Interactable: true } usable)
            usable.onClick.Raise();
    }
}

/// <summary>Lets an event flip a toggle, usable or not.</summary>
public sealed class ToggleClickPassthrough : Component
{
    [Authored]
    public Toggle? toggle;

    public void Event_ClickToggle()
    {
        if (toggle.IsLive())
            toggle.IsOn = !toggle.IsOn;
    }
}
