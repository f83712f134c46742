/*
 * Walks through the older online screens in one long run and keeps a picture of each stop. Picture
 * shows a screen and passes on to Save, which lets it settle, has the Proofreader look for faults
 * and then stores it. Screens that need a foregoing step, such as a password prompt or a waiting
 * room, are reached by pressing and saved directly. The order matters: the session is terminated
 * last, as the stops before it use it.
 */
using ravirorade.menus;
using tricks.menus;
using Tricks.Older;
using vorn.src.menus;
using zyv.core;
using zyv.core.notifications;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>
/// Explicit keeps this out of ordinary runs; it has to be selected.
/// </summary>
[Explicit("Leaves artifacts/pictures/older-*.png, to be looked at.")]
public sealed class OlderOnlinePictures : OlderOnlineTest
{
    [Test]
    public void All([Values("960x600", "1280x800")] string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // "960x600" becomes 960 wide and 600 high. The handler is added before LogIn so that it is
        // there when the game starts.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        LogIn();
        BeginGame();
        var bobby = BobbyInLobby();
        // The game is locked so that "Join" leads to the password prompt.
        bobby.Create(password: "moon");
        Picture<TricksRankedGameSelect>("lobby");
        Press("Join");
        AwaitScreen<GamePasswordPromptDialog>();
        Save("game-password");
        Picture<ConfigureGameDialog>("configure");
        Picture<OnlineMatchSetupDialog>("online-setup");
        Press("Create the game");
        AwaitScreen<WaitingForPlayersDialog>();
        Save("waiting");
        Picture<PassAndPlaySetupDialog>("pass-and-play");
        Show<MoreScreens>();
        Press("Too many games");
        AwaitScreen<GamesListErrorDialog>();
        Save("games-list");
        Picture<CasualGameSelect>("queue");
        Picture<ContinueGameMenu>("running-games");
        Finder.FindOrThrow<Notifications>().Request();
        AwaitScreen<NotificationPopupDialog>();
        Save("notice");
        Press("Not now");
        Finder.FindOrThrow<SessionProvider>().Terminate(DisconnectReasons.Error);
        AwaitScreen<DisconnectedMenuAlert>();
        Save("disconnected");
    }

    private void Picture<T>(string name) where T : DialogRenderer
    {
        Show<T>();
        Save(name);
    }

    private void Save(string name)
    {
        Host.RunSeconds(2);
        // The picture's name is the message of the assertion, which tells at which stop the run
        // broke off.
        Assert.That(Proofreader.Faults(), Is.Empty, name);
        SavePicture($"older-{name}");
    }
}
