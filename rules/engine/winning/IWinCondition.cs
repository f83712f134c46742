using Vesk.entities;

namespace Vesk.winConditions;

/// <summary>Decides for one player at a time whether the game is won.</summary>
public abstract class IWinCondition
{
    public abstract bool DidWin(PlayerEntity player);

    /// <summary>What to run for a player who won by this.</summary>
    public virtual IEnumerable<Action> ExtraActions(PlayerEntity player) => [];
}
