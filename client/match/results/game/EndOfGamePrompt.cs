using offlineChallenges;
using ravirorade.data;
using Stage;
using tricks.vesk.networking;
using Vesk;
using vorn.src.challenges;
using zyv.core.ui.prompt.prompts;

[assembly: RunAtStart(typeof(tricks.match.EndOfGamePrompt), nameof(tricks.match.EndOfGamePrompt.ClearCache))]

namespace tricks.match;

/// <summary>Who has won the game, and what each round brought.</summary>
public sealed class EndOfGamePrompt : DismissablePrompt
{
    private static TricksGameResultsEntry[]? cachedResults;

    /// <summary>What the match that they belong to is started from. An id wouldn't do: all solo games have the same.</summary>
    private static SaveData? cachedFor;

    /// <summary>What that game has brought. It counted before its match was laid out again.</summary>
    private static GameGains? cachedGains;

    public EndOfGamePrompt(TricksGameResultsEntry[] results, GameOptionsData optionsData)
    {
        Results = IsCachedFor(optionsData) ? cachedResults! : results;
        OptionsData = optionsData;
        ClearCache();
    }

    public IReadOnlyList<TricksGameResultsEntry> Results { get; }

    public GameOptionsData OptionsData { get; }

    /// <inheritdoc cref="TricksGameResults.Quitter"/>
    public TricksGameResultsEntry? Quitter { get; init; }

    /// <summary>When the game began, in Unix time.</summary>
    public long BeganAt { get; init; }

    /// <summary>The achievements that it has completed.</summary>
    public IReadOnlyList<ChallengeDefinition> Earned { get; init; } = [];

    /// <summary>The one to which it has brought the player, if any.</summary>
    public VornLevel? NewLevel { get; init; }

    /// <summary>The next prompt shows these instead of its own, if its match was started from that very save.</summary>
    internal static void Cache(TricksGameResultsEntry[] results, SaveData save, GameGains? gains) =>
        (cachedResults, cachedFor, cachedGains) = (results, save, gains);

    internal static bool IsCachedFor(GameOptionsData match) => cachedResults is not null && ReferenceEquals(cachedFor, match.MatchInitData?.saveData);

    internal static GameGains? GainsCachedFor(GameOptionsData match) => IsCachedFor(match) ? cachedGains : null;

    internal static void ClearCache() => (cachedResults, cachedFor, cachedGains) = (null, null, null);
}
