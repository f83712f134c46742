/*
 * Turns marked-up text into styled runs in one pass from front to back. Read offers each closed
 * pair of angle brackets to TryTake, which says whether it was a tag; if not, its characters join
 * the pending letters. Those letters become a run whenever a tag opens or closes, an icon comes or
 * the text ends. Runs and open tags stay in the reader, so each text needs a new one.
 */
using System.Text;

namespace Stage.UI;

/// <summary>Reads one text into runs. Tags need not nest: an end closes the last open tag of its name, and no other.</summary>
internal sealed class MarkupReader(TextStyle plain, StyleTable? styles, Atlas? icons)
{
    private readonly List<TextRun> runs = [];
    private readonly List<OpenTag> open = [];
    private readonly StringBuilder letters = new();

    /// <summary>
    /// Worked out afresh from the plain style in the order of opening, so closing a tag in the
    /// middle leaves the others' changes standing.
    /// </summary>
    private TextStyle Style => open.Aggregate(plain, static (style, tag) => tag.Change(style));

    private string? Link => open.FindLast(static tag => tag.Link is not null)?.Link;

    public List<TextRun> Read(ReadOnlySpan<char> text)
    {
        while (!text.IsEmpty)
        {
            // Zero if no bracket follows. In "<b>" it is 2; in "a < b <i>" the first sign meets
            // another "<" and stays a letter.
            var end = text[0] == '<' ? text[1..].IndexOfAny('<', '>') + 1 : 0;
            var isTag = end > 0 && text[end] == '>' && TryTake(text[1..end]);
            if (!isTag)
                letters.Append(text[0]);
            text = text[(isTag ? end + 1 : 1)..];
        }
        EndRun();
        return runs.Count > 0 ? runs : [new TextRun("", plain)];
    }

    private bool TryTake(ReadOnlySpan<char> tag)
    {
        var nameEnd = tag.IndexOfAny('=', ' ') is >= 0 and var index ? index : tag.Length;
        var name = tag[..nameEnd].ToString().ToLowerInvariant();
        // Without a separator nameEnd is already the length, hence the Min.
        var value = Unquoted(tag[Math.Min(nameEnd + 1, tag.Length)..]);
        return (name, value) switch
        {
            ("br" or "br/", "" or "/") => Append('\n'),
            ("lt", "") => Append('<'),
            ("b", "") => Open(name, static style => style with { Weight = (FontWeight)Math.Max((int)style.Weight, (int)FontWeight.Bold) }),
            ("i", "") => Open(name, static style => style with { IsItalic = true }),
            ("color", _) => ColourNames.Find(value) is { } colour && Open(name, style => style with { Colour = colour }),
            ("style", not "") => Open(name, style => styles?.Apply(value, style) ?? style),
            ("link", not "") => Open(name, style => styles?.Apply(StyleTable.Link, style) ?? style, link: value),
            ("sprite", _) => TryAddIcon(tag[nameEnd..].Trim()),
            ("/b" or "/i" or "/color" or "/style" or "/link", "") => Close(name[1..]),
            _ => false,
        };
    }

    private bool Append(char sign)
    {
        letters.Append(sign);
        return true;
    }

    private bool Open(string name, Func<TextStyle, TextStyle> change, string? link = null)
    {
        // Before the list changes, as the pending letters still belong to the old style and link.
        EndRun();
        open.Add(new OpenTag(name, change, link));
        return true;
    }

    private bool Close(string name)
    {
        EndRun();
        if (open.FindLastIndex(tag => tag.Name == name) is >= 0 and var index)
            open.RemoveAt(index);
        // True even if nothing was open: a stray end tag is swallowed, not shown.
        return true;
    }

    private bool TryAddIcon(ReadOnlySpan<char> attributes)
    {
        const string nameKey = "name=", tintKey = " tint";
        if (!attributes.StartsWith(nameKey))
            return false;

        var isTinted = attributes.EndsWith(tintKey);
        // From name="Bells" tint this leaves Bells.
        var name = Unquoted(attributes[nameKey.Length..^(isTinted ? tintKey.Length : 0)]);
        if (icons?.Find(name) is not { } icon)
        {
            // Its name says more than a gap would.
            letters.Append(name);
            return true;
        }

        EndRun();
        var style = Style;
        // Untinted, an icon keeps its own colours but still fades with the letters' alpha.
        runs.Add(TextRun.OfIcon(icon, isTinted ? style : style with { Colour = Colour.White with { A = style.Colour.A } }) with { Link = Link });
        return true;
    }

    private void EndRun()
    {
        if (letters.Length > 0)
            runs.Add(new TextRun(letters.ToString(), Style) { Link = Link });
        letters.Clear();
    }

    private static string Unquoted(ReadOnlySpan<char> value) => value.Trim().Trim("\"'").ToString();

    private sealed record OpenTag(string Name, Func<TextStyle, TextStyle> Change, string? Link);
}
