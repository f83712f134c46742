using System.Globalization;

namespace Stage.UI;

/// <summary>
/// Steps through a text by what a reader takes for one letter: an emoji or a letter with its accents may be many characters.
/// All places are indices of characters.
/// </summary>
internal static class Letters
{
    public static int After(string text, int place) => place + StringInfo.GetNextTextElementLength(text.AsSpan(place));

    public static int Before(string text, int place)
    {
        // Only from the front can it be told which two halves of a flag belong together.
        var start = 0;
        while (start < text.Length && After(text, start) is var next && next < place)
            start = next;
        return start;
    }

    public static int AtOrAfter(string text, int place) => place <= 0 ? 0 : After(text, Before(text, place));

    /// <summary>The gap between two letters that is nearest to the place.</summary>
    public static int Nearest(string text, int place)
    {
        var (before, after) = (Before(text, place), AtOrAfter(text, place));
        return place - before < after - place ? before : after;
    }

    public static int CountBefore(string text, int place)
    {
        var count = 0;
        for (var start = 0; start < place; start = After(text, start))
            count++;
        return count;
    }

    public static int PlaceAfter(string text, int count)
    {
        var place = 0;
        for (; count > 0; count--)
            place = After(text, place);
        return place;
    }
}
