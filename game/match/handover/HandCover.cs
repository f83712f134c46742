using marro;
using ravirorade.data;
using ravirorade.match.behaviours;
using Stage;
using tricks.vesk.enums;
using zyv.core;
using zyv.core.match.data;
using zyv.core.match.sequence;

namespace Tricks.Matches;

/// <summary>
/// Keeps the near hand covered whenever two people at one device may both be looking: whenever the table is laid, and from the end of
/// each round on. Only a confirmed hand-over lifts it.
/// </summary>
internal sealed class HandCover : Component, IOnStarted
{
    [Authored]
    public PileManner NearHand { get; init; } = null!;

    public bool IsLifted { get => NearHand.ShowsFaces; set => NearHand.ShowsFaces = value; }

    private static bool IsDeviceShared => Finder.FindOrThrow<ZOVMatchHub>().MatchData!.GetOne<GameOptionsData>().IsPassAndPlay;

    public void OnStarted()
    {
        Finder.FindOrThrow<ViewManager>().OnStateInitialize.Add(CoverIfShared);

        // Not as an observer of the playmat: that would hear of the deal only after its first card had set out.
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().SequenceGenerated += CoverBetweenRounds;
    }

    private void CoverIfShared()
    {
        if (IsDeviceShared)
            IsLifted = false;
    }

    private void CoverBetweenRounds(SequenceElement next)
    {
        if (IsLifted && EntitiesProvider.Find().Entities.Playmat!.Moment()?.IsDuringTurn() != true)
            CoverIfShared();
    }
}
