using Vesk;
using vorn.src.preferences;
using zyv.core.data;
using static ravirorade.vesk.data.ZOVMatchTypes;

namespace ravirorade.data;

/// <summary>What kind of match a composition stands for. A kind that it doesn't know counts as an online one.</summary>
public class GameOptionsData(string? matchType, IDictionary<string, string>? options) : DataComponent
{
    public GameOptionsData(MatchInitData matchInitData) : this(matchInitData.gameType, matchInitData.options) => MatchInitData = matchInitData;

    /// <summary>One of <see cref="vesk.data.ZOVMatchTypes"/>.</summary>
    public string? MatchType => matchType;

    /// <summary>A view of the creator's map, not a copy.</summary>
    public ReadOnlyDictionary<string, string> Options { get; } = new(options ?? new Dictionary<string, string>());

    /// <summary>What the match was started from, if that is known.</summary>
    public MatchInitData? MatchInitData { get; }

    /// <summary>The player has given up this match.</summary>
    public bool Resigned { get; set; }

    public bool IsTutorial => matchType is TutorialType or AdvancedTutorialType;
    public bool IsChallenge => matchType is ChallengeType;
    public bool IsSolo => matchType is SoloType;
    public bool IsPassAndPlay => matchType is PassAndPlayType;
    public bool IsLive => matchType is LiveType;
    public bool IsCasual => matchType is CasualType;
    public bool IsFriend => matchType is FriendType;

    public bool IsOfflineMatch => IsTutorial || IsChallenge || IsPassAndPlay || IsSolo;
    public bool ShouldCreateSave => IsOfflineMatch && !Prefs.DemoBuild;
    public bool MaySaveAndExit => IsOfflineMatch ? ShouldCreateSave : !IsLive;

    public override string ToString() =>
        $"GameOptionsData: {matchType}{string.Concat(Options.Select(option => $"\n  {option.Key}:{option.Value}"))}";
}
