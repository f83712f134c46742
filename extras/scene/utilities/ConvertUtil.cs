using System.Text;
using System.Text.RegularExpressions;

namespace zyv.core;

/// <summary>For values that arrive without their type, or as text.</summary>
public static partial class ConvertUtil
{
    [GeneratedRegex(
        "^[A-Fa-f0-9]{32}$"
        + @"|^({|\()?[A-Fa-f0-9]{8}-([A-Fa-f0-9]{4}-){3}[A-Fa-f0-9]{12}(}|\))?$"
        + "|^({)?[0xA-Fa-f0-9]{3,10}(, {0,1}[0xA-Fa-f0-9]{3,6}){2}, {0,1}({)([0xA-Fa-f0-9]{3,4}, {0,1}){7}[0xA-Fa-f0-9]{3,4}(}})$")]
    private static partial Regex GuidPattern { get; }

    /// <summary>Elements of another type become the default value. None if it is no array of references.</summary>
    public static T?[]? ToArrayOf<T>(object? o) => o switch
    {
        T[] typed => typed,
        object?[] untyped => Array.ConvertAll(untyped, static element => element is T match ? match : default),
        _ => null,
    };

    /// <summary>As 32 digits, in groups with hyphens, or as a structure in braces.</summary>
    public static bool IsGuid(string s) => GuidPattern.IsMatch(s);

    public static string ToBase64(string s, Encoding encoding) => Convert.ToBase64String(encoding.GetBytes(s));
}
