using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Vesk.utils.localization;

/// <summary>What players read where somebody is named.</summary>
public static partial class PlayerNames
{
    /// <summary>Names that the game itself gives are text keys with this beginning, such as "players.computer".</summary>
    private const string KeyPrefix = "players.";

    /// <summary>For whoever has a name that can't be seen.</summary>
    private const string Nameless = "players.nameless";

    /// <summary>
    /// Translates a computer's name. A person's stays as it was typed, also one like "Error", which is the key of some text; but it is
    /// one line that keeps to itself, whatever the service has let through.
    /// </summary>
    [return: NotNullIfNotNull(nameof(name))]
    public static string? AsPlayerName(this string? name) => name switch
    {
        null or "" => name,
        _ when name.StartsWith(KeyPrefix, StringComparison.Ordinal) => L.LT(name),
        _ when !Visible().IsMatch(name) => L.LT(Nameless),
        _ => PiledAccents().Replace(LineBreaks().Replace(name, " "), "").Trim(),
    };

    /// <summary>No blank, no control character, no mark without a letter, and none of the letters that are drawn as blanks.</summary>
    [GeneratedRegex(@"[^\s\p{Z}\p{Cc}\p{Cf}\p{M}\u115F\u1160\u2800\u3164\uFFA0]")]
    private static partial Regex Visible();

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}][\s\p{Cc}]*")]
    private static partial Regex LineBreaks();

    /// <summary>More than any language puts on a letter: they would reach into the lines above.</summary>
    [GeneratedRegex(@"(?<=[\u0300-\u036F]{3})[\u0300-\u036F]+")]
    private static partial Regex PiledAccents();
}
