/*
 * Takes pictures of the older online screens at two window sizes, for a person to look at. Mira
 * logs in, Bobby gets a running game and a waiting one with a password, and Picture then shows
 * each dialog and saves it.
 */
using ravirorade.menus;
using tricks.menus;

namespace Tests;

[Explicit("Leaves artifacts/pictures/older-*.png, to be looked at.")]
public sealed class OlderOnlinePictures : OlderOnlineTest
{
    [Test]
    public void All([Values("1024x640", "1280x800")] string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        LogIn();
        // Gives the list of running games, pictured last, something to show.
        BeginGame();
        var bobby = BobbyInLobby();
        // The password makes "Join" lead to the password prompt, which is pictured next.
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
        Picture<CasualGameSelect>("queue");
        Picture<ContinueGameMenu>("running-games");
    }

    private void Picture<T>(string name) where T : vorn.src.menus.DialogRenderer
    {
        Show<T>();
        Save(name);
    }

    private void Save(string name)
    {
        // Two seconds for movements to end and lists to fill.
        Host.RunSeconds(2);
        SavePicture($"older-{name}");
    }
}
