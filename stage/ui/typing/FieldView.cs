namespace Stage.UI;

/// <summary>
/// Makes a label the window of a text field: its letters scroll and are cut off at its margins, with the selection behind them
/// and the caret between them. Places are those of the real text, also where the label shows dots.
/// </summary>
internal sealed class FieldView(TextField owner, Label label) : ILabelPainter
{
    private const char Dot = '•';
    private const float CaretWidth = 2;

    // Of the font size: so much beside the caret is kept in view, that the player sees what Backspace will take.
    private const float LookAhead = 1.5f;

    private static readonly PanelLook Plain = PanelLook.Plain(Colour.White);

    private Draft draft = Draft.AtEndOf("");
    private bool isMasked;
    private (bool Selection, bool Caret) shows;

    public Label Label => label;

    /// <summary>Where the window's top left corner lies on the text.</summary>
    public Vector2 Scroll { get; private set; }

    public float LineHeight => label.Layout.Lines[0].Top - label.Layout.Lines[0].Bottom;

    public int LinesInView => Math.Max(1, (int)(Window.Height / LineHeight));

    public Rect CaretOnScreen => Projection.BoundsOf(CaretArea.MovedBy(Origin), Canvas.ToScreenFrom(label.transform));

    private Rect Window => label.Rectangle.Area.Inside(label.Margins);

    private Vector2 Origin => label.Origin - Scroll;

    private Rect CaretArea
    {
        get
        {
            var caret = ToShown(draft.Caret);
            var (line, x) = (label.Layout.LineOf(caret), label.Layout.PlaceOf(caret).X);

            // Blanks at the end of a wrapped line hang over its edge.
            return new Rect((label.Wraps ? Math.Min(x, Window.Width) : x) - CaretWidth / 2, line.Bottom, CaretWidth, line.Top - line.Bottom);
        }
    }

    public void Show(Draft newDraft)
    {
        (draft, isMasked) = (newDraft, owner.IsMasked);
        (label.Painter, label.IsRaw, label.Truncates, label.Wraps) = (this, true, false, owner.Lines != FieldLines.One);
        label.Text = isMasked ? new string(Dot, Letters.CountBefore(draft.Text, draft.Text.Length))
            : label.Wraps ? draft.Text
            : draft.Text.Replace('\n', ' ');
        label.Repaint();
    }

    public void ShowMarks(bool selection, bool caret)
    {
        var before = shows;
        shows = (selection, caret && !draft.HasSelection);
        if (shows != before)
            label.Repaint();
    }

    /// <summary>The gap between two letters that is nearest to a point of the screen.</summary>
    public int GapAt(Vector2 screenPoint) =>
        label.Rectangle.TryScreenToLocal(screenPoint, out var point) ? GapNear(point - Origin) : draft.Caret;

    /// <summary>The place of the letter under a point of the screen.</summary>
    public int LetterAt(Vector2 screenPoint)
    {
        var gap = GapAt(screenPoint);
        var isLeftOfGap = label.Rectangle.TryScreenToLocal(screenPoint, out var point) && point.X - Origin.X < XOf(gap);
        return isLeftOfGap && gap > LineAround(gap).Start ? Letters.Before(draft.Text, gap) : gap;
    }

    public float XOf(int place) => label.Layout.PlaceOf(ToShown(place)).X;

    /// <summary>The line as it is wrapped.</summary>
    public (int Start, int End) LineAround(int place)
    {
        var line = label.Layout.LineOf(ToShown(place));
        return (FromShown(line.Start), EndOf(line));
    }

    /// <summary>Beyond the first and the last line lie the ends of the text.</summary>
    public int GapLinesBelow(int place, int lines, float x)
    {
        var layout = label.Layout;
        var line = layout.LineOf(ToShown(place));
        var y = (line.Top + line.Bottom) / 2 - lines * LineHeight;
        return y > layout.Bounds.Top ? 0 : y < layout.Bounds.Bottom ? draft.Text.Length : GapNear(new Vector2(x, y));
    }

    public void RevealCaret()
    {
        var (caret, size) = (CaretArea, Window.Size);
        var ahead = Math.Min(LookAhead * label.FontSize, size.X / 4);
        ScrollTo(new Vector2(
            Math.Min(Math.Max(Scroll.X, caret.Right + ahead - size.X), caret.Left - ahead),
            Math.Max(Math.Min(Scroll.Y, caret.Bottom + size.Y), caret.Top)));
    }

    /// <summary>One line scrolls sideways, several up and down; neither farther than there is text.</summary>
    public void ScrollTo(Vector2 wanted)
    {
        var (layout, size) = (label.Layout, Window.Size);
        var scroll = label.Wraps
            ? new Vector2(0, Math.Clamp(wanted.Y, Math.Min(0, layout.Bounds.Bottom + size.Y), Math.Max(0, layout.Bounds.Top)))
            : new Vector2(Math.Clamp(wanted.X, Math.Min(0, layout.Bounds.Left), Math.Max(0, layout.Lines[0].Right - size.X)), 0);
        if (scroll == Scroll)
            return;
        Scroll = scroll;
        label.Repaint();
    }

    void ILabelPainter.Paint(Painter painter)
    {
        var overhang = label.Wraps ? 0 : label.FontSize / 2;
        painter.PushClip(Window.Inside(new Border { Left = -CaretWidth, Right = -CaretWidth, Top = -overhang, Bottom = -overhang }));
        if (shows.Selection && draft.HasSelection)
            PaintSelection(painter);
        painter.Text(label.Layout, Origin, Colour.White with { A = label.Alpha });
        if (shows.Caret)
            painter.Panel(CaretArea.MovedBy(Origin), Plain, owner.CaretColour ?? label.Colour);
        painter.Pop();
    }

    private void PaintSelection(Painter painter)
    {
        var (start, end) = (ToShown(draft.Start), ToShown(draft.End));
        foreach (var line in label.Layout.Lines)
        {
            var (first, last) = (start - line.Start, end - line.Start);
            if (first > line.Length || last <= 0)
                continue;

            foreach (var (left, right) in line.StretchesOf(Math.Max(first, 0), Math.Min(last, line.Length)))
                Mark(line, left, right);
            // A selected line break shows as a blank would.
            if (last > line.Length && label.Text[line.Start + line.Length] == '\n')
                Mark(line, line.Right, line.Right + label.FontSize / 4);
        }

        void Mark(TextLine line, float left, float right) =>
            painter.Panel(Rect.FromEdges(left, line.Bottom, right, line.Top).MovedBy(Origin), Plain, owner.SelectionColour);
    }

    private int GapNear(Vector2 point)
    {
        var line = label.Layout.LineAt(point.Y);
        return Math.Min(FromShown(label.Layout.CaretAt(point)), EndOf(line));
    }

    /// <summary>The gap behind a wrapped line's last character is the start of the next line; a caret stays before that one.</summary>
    private int EndOf(TextLine line)
    {
        var end = line.Start + line.Length;
        return ReferenceEquals(label.Layout.LineOf(end), line) ? FromShown(end) : Letters.Before(draft.Text, FromShown(end));
    }

    private int ToShown(int place) => isMasked ? Letters.CountBefore(draft.Text, place) : place;

    private int FromShown(int place) => isMasked ? Letters.PlaceAfter(draft.Text, place) : Letters.Nearest(draft.Text, place);
}
