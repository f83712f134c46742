using zyv.core.data;

namespace tricks.match;

/// <summary>Keeps the count of Treasures in a challenge's description up to date. Another subscriber shows that.</summary>
public sealed class TreasureChallengeInfoRenderer : VersionedSubscriber<TreasureChallengeData>
{
    protected override void dirtyUpdate()
    {
        var count = Model.treasuresTakenPreviousRounds + Model.treasuresTakenThisRound;
        Model.GetOne<BasicDescription>().SetDescriptionWithoutLocalization(Model.localizedDescription.Replace("{0}", $"{count}", StringComparison.Ordinal));
    }
}
