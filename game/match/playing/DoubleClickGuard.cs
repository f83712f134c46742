using Stage;
using Stage.Events;

namespace Tricks.Matches;

/// <summary>
/// A power asks its question a fifth of a second after its card was clicked, and by then a neighbour has slid under the pointer. The
/// second half of a double click would give that card away.
/// </summary>
internal sealed class DoubleClickGuard : Component
{
    private const float Seconds = 0.4f;

    private (CardControl? Card, Vector2 Place, float Time) lastPress;

    /// <summary>To be told of every press on a card. One that only echoes the press on another card won't become a click.</summary>
    public void Check(CardControl card, PointerEventData press)
    {
        var isEcho = lastPress.Card is { } earlier && earlier != card && Clock.UnscaledTime - lastPress.Time < Seconds
            && Vector2.Distance(lastPress.Place, press.Position) < EventSystem.Current!.DragThreshold;
        if (isEcho && !Clock.SkipsAnimations)
            press.MayClick = false;
        lastPress = (card, press.Position, Clock.UnscaledTime);
    }
}
