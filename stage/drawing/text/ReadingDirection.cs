using System.Globalization;

namespace Stage.Drawing;

/// <summary>
/// In Hebrew and Arabic words too, numbers and Latin letters are read from left to right. A single digit is the same either way, and no
/// reason to take it out of its word or sentence.
/// </summary>
internal static class ReadingDirection
{
    /// <summary>How much of a word's beginning is read one way. The signs before a number go with it.</summary>
    public static int LengthOfOneWay(ReadOnlySpan<char> word)
    {
        if (!word.ContainsAnyInRange('\u0590', '\u08FF'))
            return word.Length;
        var (length, digits, wasRightToLeft) = (0, 0, true);
        for (var index = 0; index < word.Length; index++)
        {
            var category = char.GetUnicodeCategory(word[index]);
            if (category > UnicodeCategory.DecimalDigitNumber)
                continue;
            digits = IsDigit(word[index]) ? digits + 1 : 0;
            if (digits == 1 && wasRightToLeft)
                continue;
            var isAccent = category is >= UnicodeCategory.NonSpacingMark and <= UnicodeCategory.EnclosingMark;
            var isRightToLeft = isAccent ? wasRightToLeft : digits == 0 && word[index] is >= '\u0590' and <= '\u08FF';
            if (length > 0 && isRightToLeft != wasRightToLeft)
                return length;
            (length, wasRightToLeft) = (index + 1, isRightToLeft);
        }
        return word.Length;
    }

    public static bool IsNumber(ReadOnlySpan<char> text)
    {
        var digits = 0;
        foreach (var sign in text)
        {
            if (char.IsLetter(sign))
                return false;
            digits += IsDigit(sign) ? 1 : 0;
        }
        return digits > 1;
    }

    /// <summary>Those of N'Ko are read from right to left, as its letters are.</summary>
    private static bool IsDigit(char sign) => char.IsDigit(sign) && sign is not (>= '\u07C0' and <= '\u07C9');
}
