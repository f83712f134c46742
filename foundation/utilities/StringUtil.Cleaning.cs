using System.Globalization;
using System.Text;

namespace Utils;

public static partial class StringUtil
{
    /// <summary>Plain letters in place of accented ones, for searching.</summary>
    public static string RemoveDiacritics(this string s)
    {
        var plain = new StringBuilder(s.Length);
        foreach (var unit in s.Normalize(NormalizationForm.FormD))
        {
            if (CharUnicodeInfo.GetUnicodeCategory(unit) != UnicodeCategory.NonSpacingMark)
                plain.Append(unit);
        }
        return plain.ToString().Normalize(NormalizationForm.FormC);
    }

    /// <summary>Drops the invisible marks in front of a text, such as a byte-order mark.</summary>
    public static string RemoveUnicodeFormatting(this string formattedString)
    {
        var start = 0;
        while (start < formattedString.Length && CharUnicodeInfo.GetUnicodeCategory(formattedString[start]) == UnicodeCategory.Format)
            start++;
        return formattedString[start..];
    }

    /// <summary>Turns written-out line breaks into real ones.</summary>
    public static string ParseNewLines(this string str) => str.Replace(@"\n", "\n").Replace("<br>", "\n");

    public static string Without(this string s, string replace) => s.Replace(replace, string.Empty);
}
