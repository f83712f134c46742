using Vesk.utils.ids;

namespace Vesk;

/// <summary>The names under which a save is stored, now and formerly.</summary>
internal static class SaveFileName
{
    public static string Of(GameID? gameID) => gameID?.ToString() ?? "";

    /// <summary>Files without a scenario come in two kinds: those that never knew of scenarios have no hyphen.</summary>
    public static string LegacyOf(GameID? gameID, string? scenarioKey) =>
        scenarioKey == "" ? Of(gameID) : $"{scenarioKey}-{gameID}";
}
