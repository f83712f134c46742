namespace Stage.UI;

/// <summary>A text with its selection, which reaches from the anchor to the caret: all that an undo brings back.</summary>
internal readonly record struct Draft(string Text, int Anchor, int Caret)
{
    public int Start => Math.Min(Anchor, Caret);

    public int End => Math.Max(Anchor, Caret);

    public bool HasSelection => Anchor != Caret;

    public string Selected => Text[Start..End];

    public static Draft AtEndOf(string text) => new(text, text.Length, text.Length);

    /// <param name="extends">The anchor stays, as with Shift held.</param>
    public Draft MovedTo(int caret, bool extends = false) => new(Text, extends ? Anchor : caret, caret);

    /// <summary>In place of the selection.</summary>
    public Draft With(string insertion)
    {
        var text = string.Concat(Text.AsSpan(0, Start), insertion, Text.AsSpan(End));

        // What meets here may join into one letter.
        var caret = Letters.AtOrAfter(text, Start + insertion.Length);
        return new Draft(text, caret, caret);
    }
}
