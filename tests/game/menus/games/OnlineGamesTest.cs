using Networking.game;
using Services;
using Vesk.utils.ids;

namespace Tests;

/// <summary>Mira has online games with Bobby, and is in the menus.</summary>
public abstract class OnlineGamesTest : FriendshipTest
{
    private readonly List<PeerMatch> tables = [];

    [TearDown]
    public void LeaveTables()
    {
        tables.ForEach(table => table.Dispose());
        tables.Clear();
    }

    /// <summary>Begun by Bobby, who then plays as long as he needn't wait for Mira.</summary>
    protected ZYVGameSession BeginGame(Dictionary<string, string>? options = null, int seed = 7)
    {
        var session = Services.BeginGame(Bobby.Account, Mirabelle, options, seed);
        SeatBobby(session.GameID!);
        return session;
    }

    protected PeerMatch SeatBobby(GameID? game = null)
    {
        var table = Bobby.Play(game);
        tables.Add(table);
        return table;
    }
}
