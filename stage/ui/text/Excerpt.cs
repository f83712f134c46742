using System.Diagnostics.CodeAnalysis;

namespace Stage.UI;

/// <summary>What others have written may have any length. A screen has room for so much of it.</summary>
public static class Excerpt
{
    private const char Rest = '…';

    /// <summary>A longer text ends in "…", behind a whole letter.</summary>
    /// <param name="text">As it came.</param>
    /// <param name="mostCharacters">As <see cref="string.Length"/> counts, with the "…".</param>
    /// <param name="mostLines">As the text itself breaks them.</param>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? Of(string? text, int mostCharacters, int mostLines = int.MaxValue)
    {
        if (text is null)
            return null;
        var most = Math.Min(mostCharacters, LengthOf(text, mostLines) + 1);
        if (text.Length <= most)
            return text;

        var length = 0;
        while (Letters.After(text, length) is var next && next < most)
            length = next;
        return text[..length] + Rest;
    }

    private static int LengthOf(string text, int lines)
    {
        var end = -1;
        for (var line = 0; line < lines; line++)
            if ((end = text.IndexOf('\n', end + 1)) < 0)
                return text.Length;
        return end;
    }
}
