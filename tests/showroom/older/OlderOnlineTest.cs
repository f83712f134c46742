using ravirorade.menus;
using Services;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.session;

namespace Tests;

/// <summary>Mira is logged in and looks at the older screens. Bobby is another player, whom the test leads by the hand.</summary>
public abstract class OlderOnlineTest : OlderGameTest
{
    private readonly List<IDisposable> seats = [];

    protected static bool IsInLobby => Finder.FindOrThrow<SessionProvider>().Initialized;

    [TearDown]
    public void LeaveTables()
    {
        seats.ForEach(static seat => seat.Dispose());
        seats.Clear();
    }

    /// <summary>To the home screen, and into the lobby.</summary>
    /// <param name="beforeLogin">What the two were to each other before.</param>
    protected void LogIn(Action? beforeLogin = null)
    {
        Open();
        BringBoth(beforeLogin);
        Mira.Service.Connect(Prefs.SocialService + "Tricks", "tricks");
        Game.RunUntil(() => Mira.Service.MaxRosterLimit > 0 && IsInLobby && Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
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
    protected void Read<T>(string words) where T : ConfirmDialog
    {
        AwaitScreen<T>();
        Assert.That(Words, Has.Some.Contains(words));
        Assert.That(Proofreader.Faults(), Is.Empty);
        Press("OK");
        Game.RunUntil(() => !Showing.Exists(static dialog => dialog is T));
    }

    protected override void Read(string words) => Read<ErrorDialog>(words);

    private T Keep<T>(T seat) where T : IDisposable
    {
        seats.Add(seat);
        return seat;
    }
}
