using ravirorade.wyl;
using Stage;
using Stage.Events;
using zyv.core;

namespace Tricks.Matches;

/// <summary>
/// The large view for keys and gamepads. Once open it follows the focus from card to card, so that a hand can be read in one go. It
/// ends with a second press, when its card is played, and when the focus leaves the cards.
/// </summary>
internal sealed class PreviewKey : Component, IAfterEveryFrame
{
    private CardControl? shown;

    /// <summary>It closes a view that the focus has left.</summary>
    [Authored]
    public EnableWylOnButtonPress Opener { get; init; } = null!;

    private static CardControl? Focused => EventSystem.Current?.Selected?.Get<CardControl>();

    public void Toggle()
    {
        shown = null;

        // The opener itself doesn't ask whether somebody keeps the previews closed.
        if (!Finder.FindOrThrow<WylManager>().IsWylEnabled)
            return;
        Opener.Event_ToggleWylSelectedObjectOnButtonPress();
        if (Focused is { } card && card.Get<CardPreview>()!.WylActive)
            shown = card;
    }

    public void AfterEveryFrame()
    {
        if (shown is null)
            return;
        if (!shown.IsUsable || Focused is null || !Finder.FindOrThrow<WylManager>().IsWylEnabled)
            shown = null;
        else if (Focused != shown)
            Toggle();
    }
}
