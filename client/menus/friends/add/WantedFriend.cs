using System.Text.RegularExpressions;
using ravirorade.utils;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>Reads what was typed to find a friend as the services know it: "ada 1234" and "Ada +1234" can only mean Ada+1234.</summary>
public static partial class WantedFriend
{
    // Not without anything between: many a name ends with a year, and Maria1990 is not Maria+1990.
    [GeneratedRegex(@"^([^+]+?)(?:\s*\+\s*|\s+)(\d{4})$")]
    private static partial Regex NameAndDigits { get; }

    /// <returns>None if it is neither an address nor a name with its digits.</returns>
    public static string? Read(string typed)
    {
        // What was copied from a message often brings a space along.
        var wanted = typed.Trim();
        if (ZOVConstants.EmailRegex.IsMatch(wanted))
            return wanted;
        wanted = NameAndDigits.Replace(wanted, static found => $"{found.Groups[1]}+{InAscii(found.Groups[2].Value)}");
        return ZOVConstants.ScreenNameRegex.IsMatch(wanted) ? wanted : null;
    }

    /// <summary>A Persian keyboard types "۱" for "1".</summary>
    private static string InAscii(string digits) => string.Concat(digits.Select(static digit => (int)char.GetNumericValue(digit)));
}
