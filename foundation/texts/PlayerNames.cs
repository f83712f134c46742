using System.Diagnostics.CodeAnalysis;

namespace Vesk.utils.localization;

/// <summary>What players read where somebody is named.</summary>
public static class PlayerNames
{
    /// <summary>Names that the game itself gives are text keys with this beginning, such as "players.computer".</summary>
    private const string KeyPrefix = "players.";

    /// <summary>Translates a computer's name. A person's stays as it was typed, also one like "Error", which is the key of some text.</summary>
    [return: NotNullIfNotNull(nameof(name))]
    public static string? AsPlayerName(this string? name) => name?.StartsWith(KeyPrefix, StringComparison.Ordinal) == true ? L.LT(name) : name;
}
