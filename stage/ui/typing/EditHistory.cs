namespace Stage.UI;

internal enum EditKind
{
    Typing,
    Deleting,

    /// <summary>A paste or a cut: always a step of its own.</summary>
    Whole,
}

/// <summary>Undo and redo of a text field. A word that was typed, or what was deleted in one go, is one step.</summary>
internal sealed class EditHistory
{
    private const int MostSteps = 200;

    private readonly List<Draft> done = [];
    private readonly List<Draft> undone = [];
    private (EditKind Kind, Draft Result)? last;

    public void Note(Draft before, Draft after, EditKind kind)
    {
        if (kind == EditKind.Whole || last != (kind, before) || (kind == EditKind.Typing && BeginsWord(before, after)))
            done.Add(before);
        if (done.Count > MostSteps)
            done.RemoveAt(0);
        undone.Clear();
        last = (kind, after);
    }

    public Draft Undo(Draft now) => Step(now, from: done, to: undone);

    public Draft Redo(Draft now) => Step(now, from: undone, to: done);

    public void Clear()
    {
        done.Clear();
        undone.Clear();
        last = null;
    }

    private static bool BeginsWord(Draft before, Draft after) =>
        before.Caret > 0 && char.IsWhiteSpace(before.Text[before.Caret - 1]) && !char.IsWhiteSpace(after.Text[after.Caret - 1]);

    private Draft Step(Draft now, List<Draft> from, List<Draft> to)
    {
        if (from is not [.., var next])
            return now;
        from.RemoveAt(from.Count - 1);
        to.Add(now);
        last = null;
        return next;
    }
}
