using Vesk.actions;
using Vesk.attributes;
using Vesk.utils.ids;

namespace tricks.vesk.actions;

/// <summary>
/// The round goes from one moment to the next, and control perhaps to another player. A saved game starts again from the
/// last moment that was saved here.
/// </summary>
public abstract class MomentTransition(TricksMatch match, TricksPlayer? playerToPassTo) : InstantTricksAction(match)
{
    /// <summary>False when the player has control already, or nobody is to get it.</summary>
    protected bool PassControl()
    {
        if (playerToPassTo is null)
            return false;

        var passes = playerToPassTo.AccountID != TricksMatch.ActiveAccountID;
        // After a Gift the device is with whoever chose last, though control never left the player of the card.
        if (passes || DeviceIsWithAnother(playerToPassTo))
            RunNow(TricksMatch.passToPlayerAction(playerToPassTo));
        TricksMatch.ActiveAccountID = playerToPassTo.AccountID;
        return passes;
    }

    private bool DeviceIsWithAnother(TricksPlayer player) =>
        TricksPlaymat.GetAttributeValue(JYAttributes.PassedToPlayerID, null) is { } holder && holder != player.AccountID;

    /// <param name="passed">Whether the last player's turn is over, so that the player has seen all of it.</param>
    protected void SaveTurn(AccountID? lastPlayer, bool passed)
    {
        if (Match.SaveData is null)
            return;

        var state = new SerializeGameState(TricksPlaymat, TricksMatch.Accounts, Match).GetState();
        Match.SavePlayerTurn(
            lastPlayer, Match.CurrentPlayer()?.AccountID, state, TricksPlaymat.RawTurnNumber(),
            startOfTurn: passed, clearDisplayActions: passed, clearAllPlayersDisplayActionsOnReset: false);
    }
}
