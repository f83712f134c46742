/*
 * Keeps the seats of the room in line with what the lobby reports. A player's index in Players is
 * also the index of the slot that shows them, so joins append and departures move the rest up.
 * Messages that arrive before the room is shown wait in a queue, which show() empties in order
 * after seating the players already known.
 */
using Networking.lobby;
using Networking.lobby.responses;
using Vesk.messages;
using Vesk.utils.ids;
using Vesk.utils.localization;

namespace ravirorade.menus;

// Who comes and who goes.
public partial class WaitingForPlayersDialog
{
    /// <summary>
    /// With four seats and two players these are slots 2 and 3.
    /// </summary>
    private IEnumerable<LobbySeatElement> OpenSeats => uiSlots.Take(Game.MaximumPlayerSessionCount).Skip(Players.Count);

    public override void HandleLobbyJoined(LobbyJoined joined) => WhenShown(() =>
    {
        if (joined.GameSession?.GameID == Game.GameID)
            Seat(joined.Account!);
    });

    public override void HandleLobbyLeft(LobbyLeft left) => WhenShown(() =>
    {
        if (left.GameID == Game.GameID)
            Unseat(left.Account?.accountID);
    });

    public override void HandleLobbyJoinFailed(LobbyJoinFailed refusal) => WhenShown(() => base.HandleLobbyJoinFailed(refusal));

    /// <summary>A game that begins is removed as well, but its players stay.</summary>
    public override void HandleLobbyGameRemoved(LobbyGameRemoved removed) => WhenShown(() =>
    {
        if (!isStarting)
            base.HandleLobbyGameRemoved(removed);
    });

    public override bool HandleLobbyGameStarted(LobbyGameStarted started)
    {
        if (started.GameSession?.GameID is not { } gameID || gameID != Game.GameID)
            return false;
        // Set at once, not in the queue, so that a removal still waiting there is ignored as well.
        isStarting = true;
        WhenShown(() =>
        {
            limitLobbyChanges(true);
            Description.Text = L.LT("playonline.gameStarting");
        });
        return true;
    }

    private void WhenShown(Action message)
    {
        if (shown)
            message();
        else
            pendingMessages.Enqueue(message);
    }

    private void Seat(AccountIDUsernameMetadata player)
    {
        // A queued join may name somebody whom show() has already seated from the game's own data.
        if (!Players.Exists(known => known.accountID == player.accountID))
        {
            Players.Add(player);
            uiSlots.ElementAtOrDefault(Players.Count - 1)?.ShowPlayer(player);
            // The symbol is the seat's index from zero, so the third player sends 2.
            if (IsLocal(player) && IsConnected)
                socket!.Write(new UpdateLobbyGamePlayerMetadata { GameID = Game.GameID, Metadata = new() { ["playerSymbol"] = $"{Players.Count - 1}" } });
        }

        // The player's own seat counts although the lobby hasn't confirmed it yet.
        var taken = Players.Count + (IsSeated ? 0 : 1);
        if (IsCasual)
            Back.Interactable = taken < Game.MaximumPlayerSessionCount;
        // In a game for two with one player listed, an unconfirmed local player makes it 1 + 1 =
        // 2, and the room locks.
        if (taken >= Game.MaximumPlayerSessionCount)
            limitLobbyChanges(true);
        else
            StartGameEarly.gameObject.IsActive = CanStart;
    }

    private void Unseat(AccountID? account)
    {
        if (Players.RemoveAll(player => player.accountID == account) > 0)
        {
            // If the first of three leaves, the others move to slots 0 and 1, and slot 2 is shown
            // as open.
            foreach (var (seat, player) in uiSlots.Zip(Players))
                seat.ShowPlayer(player);
            OpenSeats.FirstOrDefault()?.ShowOpen();
        }
        Back.Interactable = true;
        limitLobbyChanges(false);
        // Whoever left by a button is already on the way back and must not be sent twice.
        if (!goingBack && IsLocal(account))
            GoBackToMenus();
    }

    private void ShowFreeSeats()
    {
        foreach (var seat in OpenSeats)
            seat.ShowOpen();
        // Computer players follow the seats for people: with two of each they take slots 2 and 3.
        foreach (var seat in uiSlots.Skip(Game.MaximumPlayerSessionCount).Take(Game.AIPlayerCount))
            seat.ShowComputer(AIPlayerKey);
    }
}
