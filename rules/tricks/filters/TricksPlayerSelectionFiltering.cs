using skarn.vesk.selectionfilters;
using tricks.vesk.enums;
using Vesk.entities;
using Vesk.selectionfilters;

namespace tricks.vesk.selectionfilters;

/// <summary>
/// Holds a player to certain cards. By itself it leaves every choice free; scripted games derive their own and fill the
/// lists of filters.
/// </summary>
public class TricksPlayerSelectionFiltering(TricksMatch match) : PlayerSelectionFiltering(match)
{
    protected readonly TricksMatch tm = match;

    /// <summary>Leaves only this card to choose. Where it isn't offered, the choice stays free.</summary>
    public SimpleSelectionFilter SelectCard(int rank, TricksSuits suit) =>
        new(tm, request => FilterSelectionStepTwo(request, TrueSelection(), IsCard(rank, suit)));

    public static Func<Entity, bool> IsCard(int rank, TricksSuits suit) => entity => entity.Rank() == rank && entity.Suit() == suit;

    /// <summary>A condition for <see cref="SimpleSelectionFilter.With(Func{bool})"/>. None means any turn, or any round.</summary>
    public Func<bool> During(int? turn = null, int? round = null) =>
        () => (turn is not { } wantedTurn || OnTurn(wantedTurn)()) && (round is not { } wantedRound || OnRound(wantedRound)());

    /// <summary>Turns count within the round.</summary>
    public Func<bool> OnTurn(int turn) => () => tm.TurnNumber() == turn;
    public Func<bool> OnRound(int round) => () => tm.RoundNumber() == round;
}
