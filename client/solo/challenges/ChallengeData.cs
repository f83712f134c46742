using Vesk;
using zyv.core.data;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.data;

/// <summary>The challenges of one category. Not every category has all difficulties.</summary>
public sealed class ChallengeEntryMatchInitData(IReadOnlyDictionary<ChallengeDifficulties, MatchInitData> challenges) : DataComponent
{
    public IReadOnlyDictionary<ChallengeDifficulties, MatchInitData> Challenges => challenges;
}

public sealed class ChallengeDifficultyData(ChallengeDifficulties difficulty) : VersionedDataComponent
{
    public ChallengeDifficulties Difficulty => difficulty;

    /// <summary>Fails for a set-up that names none.</summary>
    public static ChallengeDifficulties Of(MatchInitData challenge) => Enum.Parse<ChallengeDifficulties>(challenge.difficulty!);
}

public sealed class ChallengePlayerData(IReadOnlyList<PlayerMatchInitData> players) : VersionedDataComponent
{
    public IReadOnlyList<PlayerMatchInitData> Players => players;
}
