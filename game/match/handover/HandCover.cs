using marro;
using Stage;
using tricks.match;
using tricks.vesk.enums;
using zyv.core;
using zyv.core.match;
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

    /// <summary>One person has the device alone.</summary>
    public bool IsLifted { get; set => field = NearHand.ShowsFaces = value; } = true;

    private static bool IsDeviceShared => MatchOptions.TryFind() is { IsPassAndPlay: true };

    public void OnStarted()
    {
        Finder.FindOrThrow<ViewManager>().OnStateInitialize.Add(CoverIfShared);

        // Not as an observer of the playmat: that would hear of the deal only after its first card had set out.
        Finder.FindOrThrow<ZOVMatchMessageConsumer>().SequenceGenerated += CoverBetweenRounds;
    }

    /// <summary>As soon as the table says that it is the other's turn, that one may glance at it: so the hand doesn't wait for the shutter.</summary>
    public void TurnDownFor(EntityComponent nextPlayer)
    {
        if (IsDeviceShared && nextPlayer != TricksEntities.Find().GetLocalPlayer())
            NearHand.ShowsFaces = false;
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
