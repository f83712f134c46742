using tricks.vesk.enums;
using Vesk.actions;
using Vesk.attributes;
using Vesk.utils.ids;

namespace tricks.vesk.actions;

/// <summary>
/// The round goes from one moment to the next, and control perhaps to another player. A saved game starts again from the
/// last moment that was saved here.
/// </summary>
/// <remarks>Nothing happens unless the playmat stands at the moment to go from. So a resumed game passes over what it has done.</remarks>
internal static class MomentTransitions
{
    /// <summary>Takes the round to its next step. Control that passes on is saved.</summary>
    public static void Advance(this TricksMatch match, TricksTurnMoments from, TricksTurnMoments to, TricksPlayer? passTo = null)
    {
        var table = match.TricksPlaymat;
        if (table.TurnMoment() != from)
            return;

        table.SetWithNews(TricksAttributes.TurnMoment, to);
        var lastPlayer = match.ActiveAccountID;
        if (PassControl(match, passTo))
            SaveTurn(match, lastPlayer, passed: true);
    }

    /// <summary>
    /// Takes the playing of a card to its next step. Control that passes on begins a new turn; the game is saved then, and
    /// wherever a player is about to choose.
    /// </summary>
    public static void Advance(this TricksMatch match, TricksPlayCardMoments from, TricksPlayCardMoments to, TricksPlayer? passTo = null)
    {
        var table = match.TricksPlaymat;
        if (table.PlayCardMoment() != from)
            return;

        table.SetWithNews(TricksAttributes.PlayCardMoment, to);
        var lastPlayer = match.CurrentPlayer() as TricksPlayer;
        var passed = PassControl(match, passTo);
        if (passed)
            table.SetWithNews(JYAttributes.OnTurn, table.RawTurnNumber() + 1);

        if (passed || ((passTo ?? lastPlayer) is { } choosing && match.ShouldSaveAtMoment(to, choosing)))
            SaveTurn(match, lastPlayer?.AccountID, passed);
    }

    /// <summary>False when the player has control already, or nobody is to get it.</summary>
    private static bool PassControl(TricksMatch match, TricksPlayer? player)
    {
        if (player is null)
            return false;

        var passes = player.AccountID != match.ActiveAccountID;
        var holder = match.Playmat.GetAttributeValue(JYAttributes.PassedToPlayerID, null);
        // After a Gift the device is with whoever chose last, though control never left the player of the card.
        if (passes || (holder is not null && holder != player.AccountID))
            match.passToPlayerAction(player).RunInOneGo();
        // The first leader has control from the start. Clients tell whose turn it is by this alone.
        else if (holder is null)
            match.Playmat.SetWithNews(JYAttributes.PassedToPlayerID, player.AccountID);
        match.ActiveAccountID = player.AccountID;
        return passes;
    }

    /// <param name="passed">Whether the last player's turn is over, so that the player has seen all of it.</param>
    private static void SaveTurn(TricksMatch match, AccountID? lastPlayer, bool passed)
    {
        if (match.SaveData is null)
            return;

        var state = new SerializeGameState(match.Playmat, match.Accounts, match).GetState();
        match.SavePlayerTurn(
            lastPlayer, match.CurrentPlayer()?.AccountID, state, match.RawTurnNumber(),
            startOfTurn: passed, clearDisplayActions: passed, clearAllPlayersDisplayActionsOnReset: false);
    }
}
