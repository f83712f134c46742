using marro.src.account;
using Networking.lobby;
using Vesk.utils.ids;

namespace ravirorade.menus;

/// <summary>
/// Knows which of the player's seats in the lobby were taken on another device. When such a game begins, this device doesn't go to the
/// table by itself, or each would take the seat from the other.
/// </summary>
/// <remarks>
/// A seat that was taken while nobody listened here counts as this device's own: it may be from before a restart or a break.
/// </remarks>
internal sealed class SeatsElsewhere
{
    /// <summary>By player, since others may sign in on this device.</summary>
    private readonly HashSet<(AccountID Player, GameID Game)> seats = [];

    private readonly HashSet<GameID> askedFor = [];
    private bool hasAskedForNewGame;

    public bool Contains(GameID game) => seats.Contains(Seat(game));

    /// <summary>This device wants a seat, if that is what it asks.</summary>
    public void NoteRequest(object request)
    {
        hasAskedForNewGame |= request is CreateLobbyGame;
        if (request is JoinLobbyGame { GameID: { } game })
            askedFor.Add(game);
    }

    /// <summary>They were refused, or their session has ended.</summary>
    public void ForgetRequests()
    {
        askedFor.Clear();
        hasAskedForNewGame = false;
    }

    /// <summary>The player has got a seat.</summary>
    public void Take(GameID game)
    {
        if (askedFor.Remove(game))
            GiveUp(game);
        else if (hasAskedForNewGame)
            hasAskedForNewGame = false;
        else
            seats.Add(Seat(game));
    }

    public void GiveUp(GameID game) => seats.Remove(Seat(game));

    private static (AccountID Player, GameID Game) Seat(GameID game) => (AccountUtils.GetLocalAccountID(), game);
}
