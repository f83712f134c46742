using Stage;
using Stage.Events;

namespace Tricks.Skins;

/// <summary>
/// A click into a window that lies behind others brings it to the front, and presses what happens to be there. A button may well be
/// meant, but a card that is played can't be taken back.
/// </summary>
internal sealed class RaisingPress : Component, IOnFocusChanged
{
    /// <summary>Some systems tell of the press first and some of the focus. A double click is over by then as well.</summary>
    private const float Seconds = 0.4f;

    private float focusedAt = float.NegativeInfinity;

    public void OnFocusChanged(bool focused)
    {
        if (focused)
            focusedAt = Clock.UnscaledTime;
    }

    /// <summary>To be asked when it ends or becomes a drag: by then the focus has come.</summary>
    public bool Was(PointerEventData press) => !Clock.SkipsAnimations && Math.Abs(press.ClickTime - focusedAt) < Seconds;
}
