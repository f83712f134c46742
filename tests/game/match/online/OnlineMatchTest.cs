using System.Text;
using Networking.game;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Services;
using Vesk.json;
using zyv.core.match;

namespace Tests;

/// <summary>Mira sits at the real table of a match on the stand-in's host. Bobby, whom the test leads by the hand, is her opponent.</summary>
public abstract class OnlineMatchTest : OnlineGameTest
{
    /// <summary>The match as the service names it.</summary>
    protected ZYVGameSession Session { get; private set; } = null!;

    /// <summary>Bobby's end of the table.</summary>
    protected PeerMatch Opposite { get; private set; } = null!;

    /// <summary>To that match, with Mira's login.</summary>
    protected string Link => "tricks://play?data=" + Convert.ToBase64String(Encoding.UTF8.GetBytes(
        JSON.ToJSON(new URLPayload { GameSession = Session, PlatformToken = Services.TokenOf(Mirabelle), Rejoin = true })));

    protected static VeskOnlineMatch Table => Stage.Scenes.Find<VeskOnlineMatch>()!;

    [TearDown]
    public void LeaveTable() => Opposite?.Dispose();

    /// <summary>Logs Mira in, and has the service begin a match of the two.</summary>
    protected void BeginMatch(Dictionary<string, string>? options = null, int seed = 7)
    {
        Start();
        BringBoth();
        Session = Services.BeginGame(Mirabelle, Bobby.Account, options, seed);
        Opposite = Bobby.Play(Session.GameID);
    }

    /// <summary>And goes to the table, up to the first choice.</summary>
    protected void SitDown(Dictionary<string, string>? options = null, int seed = 7)
    {
        BeginMatch(options, seed);
        var start = new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0);
        Game.Run(start);
        Assert.That(start.Status().Succeeded, $"{start.Status()}");
        Assert.That(Game.RunToChoice());
    }
}
