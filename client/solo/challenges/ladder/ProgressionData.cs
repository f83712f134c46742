using Vesk;
using vorn.src.challenges;
using zyv.core.data;

namespace ravirorade.data;

/// <summary>Whether something has been won, and whether it may be tried yet.</summary>
public sealed class ProgressionData(bool complete, bool locked) : VersionedDataComponent
{
    public bool Complete
    {
        get => complete;
        set
        {
            complete = value;
            markDirty();
        }
    }

    public bool Locked
    {
        get => locked;
        set
        {
            locked = value;
            markDirty();
        }
    }

    /// <summary>As it stands now. It doesn't follow later wins.</summary>
    public static ProgressionData Of(MatchInitData challenge) => new(
        complete: ChallengeUtil.HasCompletedChallenge(challenge.scenarioName!),
        locked: !challenge.clientMatchOptions!.PrerequisiteScenarios.TrueForAll(ChallengeUtil.HasCompletedChallenge));

    public override string ToString() => $"{nameof(ProgressionData)}: Locked: {locked}, Complete: {complete}";
}
