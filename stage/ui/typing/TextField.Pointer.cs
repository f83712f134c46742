using Stage.Events;
using Stage.Input;

namespace Stage.UI;

// What a pointer does in it: one click sets the caret, two take a word, three a paragraph; a drag goes on in the same steps.
public partial class TextField : IOnDragPossible, IOnDrag, IOnScroll
{
    private const int LinesForANotch = 3;

    private Selecting? selecting;

    public override void OnPointerDown(PointerEventData pointer)
    {
        if (Accepts(pointer))
        {
            var extends = IsEditing && Keyboard.IsHeld(Key.Shift);
            var clicks = extends ? 1 : pointer.ClickCount;
            selecting = new Selecting(extends ? (draft.Anchor, draft.Anchor) : PartAt(pointer.Position, clicks), clicks, pointer.Position);
            SelectUpTo(pointer.Position);
        }
        base.OnPointerDown(pointer);
        if (Accepts(pointer))
            BeginEditing();
    }

    public override void OnPointerUp(PointerEventData pointer)
    {
        base.OnPointerUp(pointer);
        if (pointer.Button == PointerButton.Left)
            selecting = null;
    }

    void IOnDragPossible.OnDragPossible(PointerEventData pointer) => pointer.UsesDragThreshold = false;

    void IOnDrag.OnDrag(PointerEventData pointer)
    {
        if (Accepts(pointer))
            SelectUpTo(pointer.Position);
    }

    /// <summary>A wheel that it has no use for belongs to the list in which it stands.</summary>
    void IOnScroll.OnScroll(PointerEventData pointer)
    {
        var before = View?.Scroll;
        if (Lines != FieldLines.One && View is { } view)
            view.ScrollTo(view.Scroll + new Vector2(0, pointer.ScrollDelta.Y * LinesForANotch * view.LineHeight));
        if (View?.Scroll == before)
            Send.Scroll.ToNearest(transform.Parent?.gameObject, pointer);
        else
            pointer.Use();
    }

    /// <summary>Held beyond an edge, it draws more of the text into view.</summary>
    private void FollowHeldPointer()
    {
        if (!IsEditing || !State.IsPressed)
            selecting = null;
        if (selecting is { } held && Label.IsLive() && !Label.Rectangle.ContainsScreenPoint(held.Position))
            SelectUpTo(held.Position);
    }

    private void SelectUpTo(Vector2 position)
    {
        if (selecting is not { } held)
            return;
        selecting = held with { Position = position };

        // The text may have become shorter under the held button.
        var (first, last) = (Letters.AtOrAfter(Text, held.First.Start), Letters.AtOrAfter(Text, held.First.End));
        var (start, end) = PartAt(position, held.Clicks);
        Become(start < first ? new Draft(Text, last, start) : new Draft(Text, first, Math.Max(end, last)));
    }

    private (int Start, int End) PartAt(Vector2 position, int clicks)
    {
        if (clicks <= 1)
            return (View?.GapAt(position) ?? Text.Length) is var gap ? (gap, gap) : default;
        if (IsMasked || View is not { } view)
            return (0, Text.Length);
        return clicks == 2 ? Words.At(Text, view.LetterAt(position)) : Words.ParagraphAt(Text, view.LetterAt(position));
    }

    /// <param name="First">What the press itself took: it stays selected, whichever way the pointer goes.</param>
    private readonly record struct Selecting((int Start, int End) First, int Clicks, Vector2 Position);
}
