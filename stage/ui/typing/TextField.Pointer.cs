using Stage.Events;
using Stage.Input;

namespace Stage.UI;

// What a pointer does in it: one click sets the caret, two take a word, three a paragraph; a drag goes on in the same steps.
public partial class TextField : IOnDragPossible, IOnDrag, IOnScroll
{
    private const int LinesForANotch = 3;
    private const float TremblingHand = 8;

    private Selecting? selecting;
    private Vector2 lastPress;
    private int clicksOnSpot;

    public override void OnPointerDown(PointerEventData pointer)
    {
        if (Accepts(pointer))
        {
            var extends = IsEditing && Keyboard.IsHeld(Key.Shift);
            var isSameSpot = Vector2.Distance(pointer.Position, lastPress) <= TremblingHand;
            clicksOnSpot = isSameSpot && !extends && pointer.ClickCount > 1 ? clicksOnSpot + 1 : 1;
            lastPress = pointer.Position;
            selecting = new Selecting(extends ? (draft.Anchor, draft.Anchor) : PartAt(pointer.Position), pointer.Position);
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
        var (start, end) = PartAt(position);
        Become(start < first ? new Draft(Text, last, start) : new Draft(Text, first, Math.Max(end, last)));
    }

    private (int Start, int End) PartAt(Vector2 position) => (clicksOnSpot, View) switch
    {
        (_, null) => (Text.Length, Text.Length),
        (1, { } view) => (view.GapAt(position), view.GapAt(position)),
        _ when IsMasked => (0, Text.Length),
        (2, { } view) => Words.At(Text, view.LetterAt(position)),
        (_, { } view) => Words.ParagraphAt(Text, view.LetterAt(position)),
    };

    /// <param name="First">What the press itself took: it stays selected, whichever way the pointer goes.</param>
    private readonly record struct Selecting((int Start, int End) First, Vector2 Position);
}
