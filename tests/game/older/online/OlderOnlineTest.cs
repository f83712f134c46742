using ravirorade.menus;
using Services;
using tricks.menus;
using vorn.src.menus;
using zyv.core;
using zyv.core.session;

namespace Tests;

/// <summary>Mira is logged in and looks at the older screens. Bobby is another player, whom the test leads by the hand.</summary>
public abstract class OlderOnlineTest : OlderGameTest
{
    private readonly List<IDisposable> seats = [];

    protected Account Mirabelle { get; private set; } = null!;

    protected Peer Bobby { get; private set; } = null!;

    protected static bool IsInLobby => Finder.FindOrThrow<SessionProvider>().Initialized;

    [TearDown]
    public void LeaveTables()
    {
        seats.ForEach(static seat => seat.Dispose());
        seats.Clear();
    }

    /// <summary>To the home screen, and into the lobby.</summary>
    protected void LogIn()
    {
        Open();
        Mirabelle = Services.AddAccount("mira@example.org", "clockwork1", "Mirabelle");
        Bobby = Services.AddPeer("Bobby");
        Mira.LogIn(Services.TokenOf(Mirabelle));
        Game.RunUntil(() => IsInLobby && Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
    }

    protected T Show<T>() where T : DialogRenderer
    {
        (DialogRenderer.Top ?? Finder.FindOrThrow<DefaultDialogRenderer>()).Goto<T>();
        return AwaitScreen<T>();
    }

    protected PeerLobby BobbyInLobby() => Keep(Bobby.EnterLobby());

    /// <summary>A game that Bobby has begun, in which he plays as long as he needn't wait for Mira.</summary>
    protected void BeginGame() => Keep(Bobby.Play(Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID));

    /// <summary>Awaits a message with those words in it, and takes note of it.</summary>
    protected void Read(string words)
    {
        AwaitScreen<ErrorDialog>();
        Assert.That(Words, Has.Some.Contains(words));
        Press("OK");
        Game.RunUntil(() => !Showing.Exists(static dialog => dialog is ErrorDialog));
    }

    private T Keep<T>(T seat) where T : IDisposable
    {
        seats.Add(seat);
        return seat;
    }
}
