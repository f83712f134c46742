/*
 * Distributes the pieces of a text over lines and measures them, without any scale. Fill takes
 * pieces group by group, starts a new line when a group has no room, and lets AddBroken split
 * words that are wider than a whole line. If the result doesn't fit and the frame truncates,
 * Truncate drops the lines below the frame and Shorten ends lines with dots. Fill is meant to run
 * once, before Width is read, since Lines is empty until then and is only ever appended to.
 */
using System.Globalization;

namespace Stage.Drawing;

/// <summary>Fills lines with pieces, breaks them where the frame ends, and shortens what has no room.</summary>
internal sealed class LineFiller(List<Piece> pieces, TextFrame frame, string text)
{
    // A sum of widths may differ from the width measured before by a rounding error.
    private const float Tolerance = 0.01f;

    public List<Line> Lines { get; } = [];
    public bool IsTruncated { get; private set; }

    /// <summary>Everything fits without a word being broken or a line left out.</summary>
    public bool Fits { get; private set; } = true;

    public float Width => Lines.Max(line => line.VisibleWidth);
    public float Height => Lines.Sum(line => line.Height(frame));

    public LineFiller Fill()
    {
        // Without wrapping no line is ever full, so only forced ends begin a new one. The check of
        // Fits below still compares with the frame's width.
        var room = frame.Wraps ? frame.Width + Tolerance : float.PositiveInfinity;
        var line = new Line();
        for (var index = 0; index < pieces.Count;)
        {
            var end = EndOfGroup(index);
            // The group counts without the blanks at its end, as they may hang over the edge. An
            // empty line takes the group in any case, since a new line would offer no more room.
            if (line.Pieces.Count > 0 && line.Width + WidthOf(index, end) > room)
            {
                Lines.Add(line);
                line = new Line();
            }
            for (; index < end; index++)
                line = AddBroken(line, pieces[index], room);
            if (pieces[index - 1].End == LineEnd.Forced)
            {
                Lines.Add(line);
                line = new Line();
            }
        }
        // A text that ends with a line break has an empty line behind it, where the caret stands.
        if (line.Pieces.Count > 0 || Lines.Count == 0 || pieces[^1].End == LineEnd.Forced)
            Lines.Add(line.Pieces.Count > 0 ? line : EmptyLine());

        Fits &= Width <= frame.Width + Tolerance && Height <= frame.Height + Tolerance;
        if (frame.Truncates && !Fits)
            Truncate();
        return this;
    }

    /// <summary>
    /// Pieces that mustn't be parted form a group, up to and including the first behind which a
    /// line may end. The result is the index behind it.
    /// </summary>
    private int EndOfGroup(int start)
    {
        var end = start;
        while (end < pieces.Count - 1 && pieces[end].End == LineEnd.Never)
            end++;
        return end + 1;
    }

    private float WidthOf(int start, int end)
    {
        var width = pieces[end - 1].VisibleWidth;
        for (var index = start; index < end - 1; index++)
            width += pieces[index].Width;
        return width;
    }

    /// <summary>A word that is wider than the frame goes on in the next line. Each line has at least a letter.</summary>
    private Line AddBroken(Line line, Piece piece, float room)
    {
        // Ends because each round either takes characters off the piece or closes a line that had
        // some, and an empty line takes at least one letter. With room for 25 and letters of 10,
        // "abcde" becomes "ab", "cd" and "e". Icons are never split and may stick out.
        while (line.Width + piece.VisibleWidth > room && piece.Run.Icon is null && piece.VisibleLength > (line.Pieces.Count > 0 ? 0 : 1))
        {
            Fits = false;
            var length = Math.Max(CharactersWithin(piece, room - line.Width), line.Pieces.Count == 0 ? LetterLength(piece, 0) : 0);
            // A single letter of several characters, such as an emoji, can't be split further and
            // is added whole, although too wide.
            if (length >= piece.VisibleLength)
                break;
            if (length > 0)
            {
                line.Add(piece.Head(length, TextOf(piece)));
                piece = piece.Tail(length, TextOf(piece));
            }
            Lines.Add(line);
            line = new Line();
        }
        line.Add(piece);
        return line;
    }

    private int CharactersWithin(Piece piece, float room)
    {
        // Goes letter by letter, and gives 0 when the room is negative or too small for the first.
        // The margin behind isn't counted, since Head drops it.
        var length = 0;
        while (length < piece.VisibleLength && length + LetterLength(piece, length) is var next && piece.MarginBefore + piece.WidthOf(next) <= room)
            length = next;
        return length;
    }

    /// <summary>An emoji, or a letter with its accents, is never parted.</summary>
    private int LetterLength(Piece piece, int start) => StringInfo.GetNextTextElementLength(TextOf(piece)[start..piece.VisibleLength]);

    private void Truncate()
    {
        var height = 0f;
        var kept = 0;
        // Lines of 15 in a frame of 40 add up to 15, 30 and 45, so two are kept. The first stays
        // even if it is too high.
        while (kept < Lines.Count && (height += Lines[kept].Height(frame)) <= frame.Height + Tolerance)
            kept++;
        kept = Math.Max(1, kept);

        var isShortened = kept < Lines.Count;
        Lines.RemoveRange(kept, Lines.Count - kept);
        for (var index = 0; index < Lines.Count; index++)
        {
            // Each line that is too wide gets its own dots, while the last one also gets them when
            // lines below it were dropped. If a word was merely broken and everything has room,
            // nothing is shortened.
            var isTooWide = Lines[index].VisibleWidth > frame.Width + Tolerance;
            if (isTooWide || (isShortened && index == Lines.Count - 1))
                Shorten(Lines[index]);
        }
    }

    private void Shorten(Line line)
    {
        IsTruncated = true;
        while (line.Pieces.Count > 0)
        {
            var last = line.TakeLast();
            // The dots take over the face and style of the piece they replace, but not its icon,
            // or they would be drawn as one. Their length of 0 keeps them from counting as a
            // character of the text.
            var dots = last with
            {
                Run = last.Run with { Icon = null },
                Word = last.Face.Shape("…"),
                Start = last.Start + last.Length,
                Length = 0,
                VisibleLength = 1,
                MarginBefore = 0,
            };
            var room = frame.Width + Tolerance - line.Width - dots.Width;
            var length = last.Run.Icon is null ? CharactersWithin(last, room) : 0;
            // Nothing of this piece fits beside the dots, so the one before it has to give way
            // too. With letters of 10, a blank of 5, dots of 10 and a width of 40, "ab cdef" loses
            // "cdef" and then becomes "ab…", without the blank. At the first piece the dots stay
            // even without room.
            if (length == 0 && line.Pieces.Count > 0)
                continue;
            if (length > 0)
                line.Add(last.Head(length, TextOf(last)));
            line.Add(dots with { Start = last.Start + length });
            return;
        }
    }

    private ReadOnlySpan<char> TextOf(Piece piece) => text.AsSpan(piece.Start, piece.Length);

    private Line EmptyLine()
    {
        var line = new Line();
        // Borrows the last piece's face and style, which give the empty line its height. A text
        // without pieces gets a line of height 0.
        if (pieces.Count > 0)
            line.Add(pieces[^1] with
            {
                Word = pieces[^1].Face.Shape(""), Start = text.Length, Length = 0, VisibleLength = 0, MarginBefore = 0, MarginBehind = 0,
            });
        return line;
    }
}

/// <summary>The pieces of one line.</summary>
internal sealed class Line
{
    private readonly List<Piece> pieces = [];
    /// <summary>
    /// Cached until the pieces change, so whatever alters them must set it to null.
    /// </summary>
    private (float Ascent, float Descent)? reach;

    public IReadOnlyList<Piece> Pieces => pieces;

    /// <summary>With the blanks at its end, where the next piece would begin.</summary>
    public float Width { get; private set; }

    /// <summary>
    /// Only the last piece gives up its blanks: a width of 45 whose last piece ends with a blank of
    /// 5 leaves 40.
    /// </summary>
    public float VisibleWidth => Pieces.Count == 0 ? 0 : Width - Pieces[^1].Width + Pieces[^1].VisibleWidth;
    public float Ascent => Reach.Ascent;
    public float Descent => Reach.Descent;

    private (float Ascent, float Descent) Reach => reach ??= FindReach();

    private (float Ascent, float Descent) FindReach()
    {
        var (ascent, descent) = (0f, 0f);
        foreach (var piece in pieces)
            (ascent, descent) = (Math.Max(ascent, piece.Metrics.Ascent), Math.Max(descent, piece.Metrics.Descent));
        return (ascent, descent);
    }

    public void Add(Piece piece)
    {
        pieces.Add(piece);
        Width += piece.Width;
        reach = null;
    }

    /// <summary>
    /// The line must have a piece, which Shorten checks before each call.
    /// </summary>
    public Piece TakeLast()
    {
        var last = pieces[^1];
        pieces.RemoveAt(pieces.Count - 1);
        Width -= last.Width;
        reach = null;
        return last;
    }

    public float Height(in TextFrame frame) => (Ascent + Descent) * frame.LineSpacing;
}
