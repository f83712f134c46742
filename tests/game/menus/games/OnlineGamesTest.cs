using Networking.game;
using Services;
using tricks.vesk.networking;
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

    /// <summary>Bobby and the player end a game of one point. The player's part is played elsewhere, by the account that is logged in here from then on.</summary>
    protected (Account Player, TricksGameResults Results) FinishGameElsewhere()
    {
        var herself = Services.AddPeer("Mirabella");
        Mira.LogIn(Services.TokenOf(herself.Account));
        var game = Services.BeginGame(Bobby.Account, herself.Account, new() { ["victoryScore"] = "1" }).GameID!;
        using var seat = herself.Play(game);
        SeatBobby(game);
        Game.RunUntil(() => seat.Results is not null);
        return (herself.Account, seat.Results!);
    }

    protected PeerMatch SeatBobby(GameID? game = null)
    {
        var table = Bobby.Play(game);
        tables.Add(table);
        return table;
    }
}
