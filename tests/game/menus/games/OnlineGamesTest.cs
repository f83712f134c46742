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

    /// <summary>For a player who uses another device, too.</summary>
    /// <param name="herself">With the account that is now logged in here.</param>
    /// <param name="isHers">She has opened the game, and not Bobby.</param>
    protected GameID BeginElsewhere(out Peer herself, Dictionary<string, string>? options = null, bool isHers = false)
    {
        herself = Services.AddPeer("Mirabella");
        Mira.LogIn(Services.TokenOf(herself.Account));
        var (opener, other) = isHers ? (herself, Bobby) : (Bobby, herself);
        return Services.BeginGame(opener.Account, other.Account, options).GameID!;
    }

    /// <summary>A game of one point, played to its end as by <see cref="BeginElsewhere"/>.</summary>
    protected (Account Player, TricksGameResults Results) FinishGameElsewhere(bool isHers = false)
    {
        var game = BeginElsewhere(out var herself, new() { ["victoryScore"] = "1" }, isHers);
        using var seat = herself.Play(game);
        SeatBobby(game);
        Game.RunUntil(() => seat.Results is not null);
        return (herself.Account, seat.Results!);
    }

    protected PeerMatch SeatBobby(GameID? game = null) => Seat(Bobby, game);

    /// <summary>Mira sits down with another device, and looks at her cards.</summary>
    protected PeerMatch SeatPhone(GameID? game) => Seat(Services.AddPeer(Mirabelle), game, answersAtOnce: false);

    /// <summary>A power may ask for a second answer in a trick. The last one has arrived when the next is asked for.</summary>
    protected void PlayPastFirstTrick(PeerMatch seat)
    {
        for (var answers = 0; answers < 4; answers++)
        {
            Game.RunUntil(() => seat.Request is not null);
            seat.Answer();
        }
        Game.RunUntil(() => seat.Request is not null);
    }

    private PeerMatch Seat(Peer player, GameID? game, bool answersAtOnce = true)
    {
        var table = player.Play(game, answersAtOnce);
        tables.Add(table);
        return table;
    }
}
