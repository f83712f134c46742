using Stage;
using Stage.Events;
using zyv.core;

namespace Tricks.Skins;

/// <summary>
/// A fifth of a second after a click, something else may lie under the pointer: a button of the next menu, or the neighbour of a
/// card whose power asks a question. The second half of a double click would press that one too.
/// </summary>
internal sealed class DoubleClickGuard : Component
{
    private const float Seconds = 0.4f;

    private (SceneObject? Control, Vector2 Place, float Time) lastPress;

    /// <summary>To be told of every press on a card or a button. One that only echoes the press on another won't become a click.</summary>
    public void Check(SceneObject control, PointerEventData press)
    {
        var isEcho = lastPress.Control is { } earlier && earlier != control && Clock.UnscaledTime - lastPress.Time < Seconds
            && Vector2.Distance(lastPress.Place, press.Position) < EventSystem.Current!.DragThreshold;
        if (isEcho && !Clock.SkipsAnimations)
            press.MayClick = false;
        lastPress = (control, press.Position, Clock.UnscaledTime);
    }

    /// <summary>Beside a control: tells the guard of its presses.</summary>
    internal sealed class Guarded : Component, IOnPointerDown
    {
        public void OnPointerDown(PointerEventData pointer) => Finder.TryFind<DoubleClickGuard>()?.Check(gameObject, pointer);
    }
}
