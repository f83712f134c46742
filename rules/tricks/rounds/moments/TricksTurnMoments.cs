namespace tricks.vesk.enums;

/// <summary>Where a round stands. A saved game goes on from here.</summary>
public enum TricksTurnMoments
{
    Setup = 0,
    StartRound = 100,
    PickingLeadCard = 200,
    PickingFollowCard = 210,
    AssigningTrickWinner = 220,
    EndRound = 300,
}

public static class TricksTurnMomentsUtils
{
    public static IReadOnlyList<TricksTurnMoments> DuringTurnMoments { get; } =
        [TricksTurnMoments.PickingLeadCard, TricksTurnMoments.PickingFollowCard, TricksTurnMoments.AssigningTrickWinner];

    /// <summary>Whether a trick is being played.</summary>
    public static bool IsDuringTurn(this TricksTurnMoments self) =>
        self is TricksTurnMoments.PickingLeadCard or TricksTurnMoments.PickingFollowCard or TricksTurnMoments.AssigningTrickWinner;
}
