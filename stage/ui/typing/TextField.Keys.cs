using Stage.Events;
using Stage.Input;

namespace Stage.UI;

// What keys and gamepads do in it. Tab is left to whoever leads from field to field.
public partial class TextField : IWhileSelected, IOnSubmit, IOnCancel
{
    private int endedInFrame = -1;

    // Up and down keep to their column across shorter lines.
    private float? keptX;

    /// <summary>Arrows that move the caret lead nowhere; up and down in a single line, and a gamepad, lead on.</summary>
    public override void OnMove(MoveEventData move)
    {
        if (IsEditing && CaretKeyOf(move.Direction) is { } key && (Keyboard.IsHeld(key) || Keyboard.WasPressed(key)))
            move.Use();
        else
            base.OnMove(move);
    }

    /// <summary>Enter and Space come as submits too, after they have done their work as keys.</summary>
    public virtual void OnSubmit(EventData submit)
    {
        if (!IsUsable)
            return;
        submit.Use();
        if (endedInFrame == Clock.FrameNumber)
            return;
        if (!IsEditing)
            BeginEditing();
        else if (Keyboard.Strokes.Count == 0)
            End(submits: true);
    }

    public virtual void OnCancel(EventData cancel)
    {
        if (IsEditing || endedInFrame == Clock.FrameNumber)
            cancel.Use();
        EndEditing();
    }

    void IWhileSelected.WhileSelected(EventData frame)
    {
        for (var i = 0; i < Keyboard.Strokes.Count && IsSelected && IsUsable; i++)
        {
            var stroke = Keyboard.Strokes[i];
            if (CanOnlyMeanText(stroke))
                BeginEditing();
            if (IsEditing)
                Take(stroke);
        }

        // Or the Enter that ended the edit would press whatever a listener has selected.
        if (endedInFrame == Clock.FrameNumber)
            frame.Use();
    }

    /// <summary>So it takes the edit up again, unlike an arrow, which leads away, or Enter, which submits once more.</summary>
    private static bool CanOnlyMeanText(Stroke stroke) =>
        stroke.Key is Key.None or Key.Backspace or Key.Delete or Key.Home or Key.End
        || ShortcutOf(stroke) is Key.A or Key.C or Key.V or Key.X or Key.Y or Key.Z;

    /// <summary>Control with Alt is how some keyboards reach "@" and "€": no shortcut.</summary>
    private static Key ShortcutOf(Stroke stroke) => stroke switch
    {
        { Key: Key.Insert, Shift: true } => Key.V,
        { Key: Key.Insert, Control: true } => Key.C,
        { Key: Key.Delete, Shift: true, Control: false } => Key.X,
        { Key: >= Key.A and <= Key.Z, Alt: false } when stroke.Control || stroke.Command => stroke is { Key: Key.Z, Shift: true } ? Key.Y : stroke.Key,
        _ => Key.None,
    };

    private Key? CaretKeyOf(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => Key.Left,
        MoveDirection.Right => Key.Right,
        _ when Lines == FieldLines.One => null,
        MoveDirection.Up => Key.Up,
        _ => Key.Down,
    };

    private void Take(Stroke stroke)
    {
        if (ShortcutOf(stroke) is not Key.None and var shortcut)
        {
            TakeShortcut(shortcut);
            return;
        }
        switch (stroke.Key)
        {
            case Key.None:
                Insert(stroke.Text, EditKind.Typing);
                break;
            case Key.Enter:
                TakeEnter(stroke);
                break;
            case Key.Escape:
                EndEditing();
                break;
            case Key.Backspace or Key.Delete:
                var doomed = draft.HasSelection ? draft : draft.MovedTo(Step(stroke, forwards: stroke.Key == Key.Delete), extends: true);
                Edit(doomed.With(""), EditKind.Deleting);
                break;
            case Key.Left or Key.Right when draft.HasSelection && stroke is { Shift: false, Control: false, Alt: false, Command: false }:
                Caret = stroke.Key == Key.Left ? draft.Start : draft.End;
                break;
            case Key.Left or Key.Right:
                Become(draft.MovedTo(Step(stroke, forwards: stroke.Key == Key.Right), stroke.Shift));
                break;
            case Key.Home or Key.End:
                Become(draft.MovedTo(EdgeOf(stroke.Control ? (0, Text.Length) : LineOfCaret(), stroke.Key == Key.End), stroke.Shift));
                break;
            case Key.Up or Key.Down or Key.PageUp or Key.PageDown when Lines != FieldLines.One && View is { } view:
                MoveByLines(stroke, view);
                break;
        }
    }

    private void TakeShortcut(Key letter)
    {
        switch (letter)
        {
            case Key.A:
                SelectAll();
                break;
            case Key.C or Key.X when draft.HasSelection && !IsMasked:
                Host.Current.Clipboard.Text = draft.Selected;
                if (letter == Key.X)
                    Edit(draft.With(""), EditKind.Whole);
                break;
            case Key.V:
                // Nobody could see the space that many programs copy along with a word.
                Insert(IsMasked ? Host.Current.Clipboard.Text.Trim() : Host.Current.Clipboard.Text, EditKind.Whole);
                break;
            case Key.Z:
                Become(history.Undo(draft));
                break;
            case Key.Y:
                Become(history.Redo(draft));
                break;
        }
    }

    private void TakeEnter(Stroke stroke)
    {
        var breaksLine = Lines switch
        {
            FieldLines.Several => !stroke.Control && !stroke.Command,
            FieldLines.SeveralEnterSubmits => stroke.Shift,
            _ => false,
        };
        if (breaksLine)
            Insert("\n", EditKind.Typing);

        // Not by its repeats: the Enter that opened the dialog may still be down.
        else if (Keyboard.WasPressed(Key.Enter))
            End(submits: true);
    }

    /// <summary>What is refused altogether leaves the selection standing.</summary>
    private void Insert(string offered, EditKind kind)
    {
        var admitted = new Admission(Lines != FieldLines.One, MaxLength, Validator).Of(offered, draft, out var isCut);
        if (admitted != "")
            Edit(draft.With(admitted), kind);
        if (isCut)
            onFull.Raise();
    }

    /// <summary>By a letter; with Control or Alt by a word; with Command to the end of the line.</summary>
    private int Step(Stroke stroke, bool forwards)
    {
        var byWord = stroke.Control || stroke.Alt;
        if (stroke.Command || (byWord && IsMasked))
            return EdgeOf(LineOfCaret(), forwards);
        if (byWord)
            return forwards ? Words.After(Text, Caret) : Words.Before(Text, Caret);
        return forwards ? Letters.After(Text, Caret) : Letters.Before(Text, Caret);
    }

    private void MoveByLines(Stroke stroke, FieldView view)
    {
        var lines = (stroke.Key is Key.Up or Key.PageUp ? -1 : 1) * (stroke.Key is Key.PageUp or Key.PageDown ? view.LinesInView : 1);
        var x = keptX ?? view.XOf(Caret);
        Become(draft.MovedTo(view.GapLinesBelow(Caret, lines, x), stroke.Shift));
        keptX = x;
    }

    private (int Start, int End) LineOfCaret() => View?.LineAround(Caret) ?? Words.ParagraphAt(Text, Caret);

    private static int EdgeOf((int Start, int End) range, bool forwards) => forwards ? range.End : range.Start;
}
