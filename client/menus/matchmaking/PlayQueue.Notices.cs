using Vesk.messages;
using Vesk.utils.ids;

namespace marro.matchMaking;

// A notice may come twice, or by two roads. Whoever shows notices asks here first.
public sealed partial class PlayQueue
{
    /// <summary>Stands for the notice that the game was made. It covers the first turn too.</summary>
    private const int MatchFound = 0;

    private readonly HashSet<(GameID? Game, int Turn)> turnPlayed = [];

    /// <returns>Whether the notice is new.</returns>
    public bool ReceivedPBMMatchFound(PBMMatchFound notice) => !turnPlayed.Contains((notice.GameID, 1)) && turnPlayed.Add((notice.GameID, MatchFound));

    /// <inheritdoc cref="ReceivedPBMMatchFound"/>
    public bool ReceivedPBMTurnReady(PBMTurnReady notice) =>
        !(notice.TurnNumber == 1 && turnPlayed.Contains((notice.GameID, MatchFound))) && turnPlayed.Add((notice.GameID, notice.TurnNumber));

    /// <summary>The player knows of the game.</summary>
    public void SetTurnPlayed(GameID gameID) => turnPlayed.Add((gameID, MatchFound));

    /// <summary>The player is in the game, so a later notice of it is news again.</summary>
    public void ResetTurnPlayed(GameID gameID) => turnPlayed.Remove((gameID, MatchFound));
}
