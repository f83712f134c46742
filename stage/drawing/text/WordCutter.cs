using System.Buffers;

namespace Stage.Drawing;

/// <summary>
/// Cuts runs into pieces at the places where a line may end: behind blanks and hyphens, and between the signs of
/// scripts that are written without blanks.
/// </summary>
internal sealed class WordCutter(FontShelf fonts)
{
    public static readonly SearchValues<char> Whitespace = SearchValues.Create(" \t\n\r\u200B");

    // A sprite in the line is a blank square for the shaper: its width comes from the picture.
    private static readonly ShapedWord IconWord = new([], [], [0, 0], true);

    public List<Piece> Cut(IReadOnlyList<TextRun> runs)
    {
        var pieces = new List<Piece>();
        var start = 0;
        foreach (var run in runs)
        {
            if (run.Icon is { } icon)
                pieces.Add(PieceOf(run, icon, start));
            else
                CutRun(run, start, pieces);
            start += run.Text.Length;
        }
        MakeRoomForPlates(pieces);
        return pieces;
    }

    private Piece PieceOf(TextRun run, Sprite icon, int start) =>
        new(run, fonts.FaceOf(run.Style), IconWord with { Stops = [0, run.Style.IconSize * icon.Area.Width / icon.Area.Height] })
        {
            Start = start,
            Length = 1,
            VisibleLength = 1,
        };

    private void CutRun(TextRun run, int runStart, List<Piece> pieces)
    {
        var text = run.Text.AsSpan();
        var faceForAll = fonts.FaceFor(text, run.Style);
        for (var start = 0; start < text.Length;)
        {
            var visibleEnd = start + VisibleLength(text[start..]);
            var end = visibleEnd;
            while (end < text.Length && Whitespace.Contains(text[end]) && text[end] != '\n')
                end++;
            var isForced = end < text.Length && text[end] == '\n';
            var length = end - start + (isForced ? 1 : 0);

            var face = faceForAll ?? fonts.FaceFor(text[start..visibleEnd], run.Style);
            if (face is null)
                CutMixedWord(run, text[start..visibleEnd], runStart + start, pieces);
            // Behind a mixed word the blanks are as wide as elsewhere: a font of emoji has huge ones.
            var cut = face is null ? visibleEnd - start : CutLongWord(run, face, text[start..visibleEnd], runStart + start, pieces);
            (start, length, face) = (start + cut, length - cut, face ?? fonts.FaceOf(run.Style));
            var word = face.Shape(text[start..end]);
            if (word.IsRightToLeft && end > visibleEnd)
            {
                // Shaped with them, the blanks would lie on the word's left, even if the next stands on its right.
                pieces.Add(PartOf(run, face, text[start..visibleEnd], runStart + start));
                (start, length, word) = (visibleEnd, length - (visibleEnd - start), face.Shape(text[visibleEnd..end]));
            }
            pieces.Add(new Piece(run, face, word)
            {
                Start = runStart + start,
                Length = length,
                VisibleLength = visibleEnd - start,
                End = isForced ? LineEnd.Forced
                    : run.Style.Plate is not null ? LineEnd.Never
                    : end > visibleEnd || end < text.Length || EndsWithHyphen(text[start..visibleEnd]) ? LineEnd.Possible
                    : LineEnd.Never,
            });
            start += length;
        }
    }

    private void CutMixedWord(TextRun run, ReadOnlySpan<char> word, int start, List<Piece> pieces)
    {
        while (!word.IsEmpty)
        {
            var (face, length) = MixedWord.BeginningOf(word, run.Style, fonts);
            var cut = CutLongWord(run, face, word[..length], start, pieces);
            pieces.Add(PartOf(run, face, word[cut..length], start + cut));
            word = word[length..];
            start += length;
        }
    }

    /// <summary>Adds all but its last part, to which the blanks behind it belong.</summary>
    /// <returns>Where that begins.</returns>
    private static int CutLongWord(TextRun run, FontFace face, ReadOnlySpan<char> word, int start, List<Piece> pieces)
    {
        var cut = 0;
        for (int length; (length = face.LengthOfPart(word[cut..])) < word.Length - cut; cut += length)
            pieces.Add(PartOf(run, face, word.Slice(cut, length), start + cut));
        return cut;
    }

    private static Piece PartOf(TextRun run, FontFace face, ReadOnlySpan<char> letters, int start) =>
        new(run, face, face.Shape(letters)) { Start = start, Length = letters.Length, VisibleLength = letters.Length };

    private static int VisibleLength(ReadOnlySpan<char> text)
    {
        for (var index = 0; index < text.Length; index++)
        {
            if (Whitespace.Contains(text[index]))
                return index;
            if (index > 0 && (IsIdeograph(text[index]) || IsIdeograph(text[index - 1])))
                return index;
            if (index > 0 && EndsWithHyphen(text[..index]) && char.IsLetter(text[index]))
                return index;
        }
        return text.Length;
    }

    private static bool EndsWithHyphen(ReadOnlySpan<char> word) => word is [_, .., '-' or '–' or '—'];

    private static bool IsIdeograph(char sign) => sign is >= '\u3041' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF';

    /// <summary>A full stop would seem to stand apart, if all of the gap that a word needs lay before it.</summary>
    private static bool BeginsWithPunctuation(in Piece piece) => piece.Run.Icon is null && piece.Run.Text is ['.' or ',' or ';' or ':' or '!' or '?' or ')', ..];

    private static void MakeRoomForPlates(List<Piece> pieces)
    {
        for (var index = 0; index < pieces.Count; index++)
        {
            var style = pieces[index].Style;
            if (style.Plate is not { } plate)
                continue;
            var begins = index == 0 || pieces[index - 1].Style.Plate != plate;
            var ends = index == pieces.Count - 1 || pieces[index + 1].Style.Plate != plate;
            var margin = (style.PlateMargin + Piece.PlateGap) * style.Size;
            var before = pieces[index].Run.Icon is null ? margin : ((style.PlateHeight - style.IconSize) / 2 + Piece.PlateGap) * style.Size;
            pieces[index] = pieces[index] with { MarginBefore = begins ? before : 0, MarginBehind = ends ? margin : 0 };

            if (ends && index + 1 < pieces.Count && pieces[index + 1] is { Style.Plate: null } next && BeginsWithPunctuation(next))
                pieces[index + 1] = next with { MarginBefore = -Piece.PlateGap / 2 * style.Size };
        }
    }
}
