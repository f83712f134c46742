using ravirorade.data;
using ravirorade.match.behaviours;
using Stage;
using zyv.core;

namespace validators;

/// <summary>At a table: holds in some kinds of match only. It looks once, when it starts, so the hub must have its game by then.</summary>
public sealed class MatchTypeValidator : Component, IValidator, IOnStarted
{
    [Authored] internal List<string> matchTypes = [];

    /// <summary>Otherwise it holds in all but the listed kinds.</summary>
    [Authored] internal bool validateIfContainsMatch = true;

    public bool Valid { get; set; }

    public void OnStarted()
    {
        var matchType = Finder.FindOrThrow<ZOVMatchHub>().MatchData?.TryGetOne<GameOptionsData>()?.MatchType;
        Valid = matchTypes.Contains(matchType!) == validateIfContainsMatch;
    }
}
