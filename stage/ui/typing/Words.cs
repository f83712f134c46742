using System.Text;

namespace Stage.UI;

/// <summary>Steps through a text by words. A row of other signs, such as "?!", counts as a word of its own.</summary>
internal static class Words
{
    private enum Kind
    {
        Word,
        Signs,
        Blanks,
        Break,
    }

    /// <summary>The end of this word or the next.</summary>
    public static int After(string text, int place) =>
        Runs(text).Where(run => run.End > place && run.Kind != Kind.Blanks).Select(run => run.End).FirstOrDefault(text.Length);

    /// <summary>The start of this word or the one before.</summary>
    public static int Before(string text, int place) => Runs(text).LastOrDefault(run => run.Start < place && run.Kind != Kind.Blanks).Start;

    /// <summary>The word, or the blanks, to which the character at that place belongs; at the end of a line, its last.</summary>
    public static (int Start, int End) At(string text, int place) =>
        Runs(text).Where(run => run.Start <= place && place <= run.End && run.Kind != Kind.Break)
            .Select(run => (run.Start, run.End)).LastOrDefault((place, place));

    /// <summary>From line break to line break.</summary>
    public static (int Start, int End) ParagraphAt(string text, int place) =>
        (text.AsSpan(0, place).LastIndexOf('\n') + 1, text.IndexOf('\n', place) is >= 0 and var end ? end : text.Length);

    private static IEnumerable<(int Start, int End, Kind Kind)> Runs(string text)
    {
        for (var start = 0; start < text.Length;)
        {
            var (kind, end) = (KindAt(text, start), Letters.After(text, start));
            while (end < text.Length && KindAt(text, end) == kind)
                end = Letters.After(text, end);
            yield return (start, end, kind);
            start = end;
        }
    }

    private static Kind KindAt(string text, int place) => text[place] switch
    {
        '\n' => Kind.Break,
        '_' => Kind.Word,
        '\'' or '’' when IsLetter(text, place - 1) && IsLetter(text, place + 1) => Kind.Word,
        var sign when char.IsWhiteSpace(sign) => Kind.Blanks,
        _ => IsLetter(text, place) ? Kind.Word : Kind.Signs,
    };

    private static bool IsLetter(string text, int place) =>
        place >= 0 && place < text.Length && Rune.TryGetRuneAt(text, place, out var rune) && Rune.IsLetterOrDigit(rune);
}
