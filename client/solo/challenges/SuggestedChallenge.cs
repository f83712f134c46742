using ravirorade.data;
using Stage;
using Vesk;
using zyv.core;
using zyv.core.match;

namespace ravirorade.challenges;

/// <summary>Where a player who comes back to the ladder most likely wants to go on.</summary>
internal static class SuggestedChallenge
{
    static SuggestedChallenge() => Host.Made += static () => LastPlayed = null;

    /// <summary>The scenario that was last started in this run of the program.</summary>
    public static string? LastPlayed { get; set; }

    /// <summary>
    /// The one just tried, unless it is done with; else the latest that was left half-way; else the easiest that is still to be
    /// won. None when all are won. Never a locked one: a save may be older than a change of account.
    /// </summary>
    public static MatchInitData? Among(IEnumerable<MatchInitData> challenges)
    {
        var open = challenges.Where(challenge => !ProgressionData.Of(challenge).Locked).ToList();
        var saved = open.FindAll(challenge => SaveOf(challenge) is not null);
        var toWin = open.FindAll(challenge => !ProgressionData.Of(challenge).Complete);
        return saved.Concat(toWin).FirstOrDefault(challenge => challenge.scenarioName == LastPlayed)
            ?? saved.MaxBy(challenge => SaveOf(challenge)!.lastPlayed)
            ?? toWin.MinBy(ChallengeDifficultyData.Of);
    }

    private static SaveMetaData? SaveOf(MatchInitData challenge) => Finder.FindOrThrow<SaveMetaDataProvider>().GetSaveForGame(challenge.gameID!);
}
