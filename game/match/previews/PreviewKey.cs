using ravirorade.match.input;
using ravirorade.wyl;
using Stage;
using Stage.Events;
using Stage.Input;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The large view for keys and gamepads. Once open it follows the focus from card to card, so that a hand can be read in one go. It
/// ends with a second press, by Escape or a gamepad's buttons for back and menu, when its card is played, and when the focus leaves
/// the cards.
/// </summary>
internal sealed class PreviewKey : Component, IAfterEveryFrame
{
    /// <summary>It closes a view that the focus has left.</summary>
    [Authored]
    public EnableWylOnButtonPress Opener { get; init; } = null!;

    /// <summary>Escape opens the settings only after it has closed the view. One under a pointer is no reason to press it twice.</summary>
    [Authored]
    public SettingsHotkeyDisabler Settings { get; init; } = null!;

    public bool IsOpen => Shown is not null;

    private CardControl? Shown
    {
        get;
        set
        {
            field = value;
            Settings.Event_UpdateHotkeysEnabled(value is null);
        }
    }

    private static CardControl? Focused => EventSystem.Current?.Selected?.Get<CardControl>();

    public void Toggle()
    {
        Shown = null;

        // The opener itself doesn't ask whether somebody keeps the previews closed.
        if (!Finder.FindOrThrow<WylManager>().IsWylEnabled)
            return;
        Opener.Event_ToggleWylSelectedObjectOnButtonPress();
        if (Focused is { } card && card.Get<CardPreview>()!.WylActive)
            Shown = card;
    }

    public void AfterEveryFrame()
    {
        if (Shown is null)
            return;
        if (!Shown.IsUsable || Focused is null || !Finder.FindOrThrow<WylManager>().IsWylEnabled)
        {
            Shown = null;
            return;
        }

        var view = Shown.Get<CardPreview>()!;
        if (NamedInput.WasPressed(NamedInput.Cancel) || NamedInput.WasPressed(NamedInput.Menu))
        {
            view.Event_EndWyl();
            Shown = null;
        }
        // The view has gone too if a turn that begins has brought the focus back in the frame in which a key had led it away.
        else if (Focused != Shown || !view.WylActive)
        {
            Toggle();
        }
    }
}
