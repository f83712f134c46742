using ravirorade.menus;
using ravirorade.menus.prompts;
using zyv.core;

namespace Tests;

/// <summary>The online screen and the waiting room with nobody, few and many people, some with very long names.</summary>
[Explicit("Leaves artifacts/pictures/online-*.png and waiting-*.png, to be looked at.")]
public sealed class LobbyPictures : WholeGameTest
{
    private static readonly string[] Names =
        "Me Corvin Ottilie# Leontine Bastian# WilhelminaAmaliaMathilde# Hieronymus Kunibert Friederike Anselm Theodora Emil".Split(' ');

    [Test]
    public void Online([Values(0, 5, 50)] int games, [Values("1024x640", "1280x800")] string window)
    {
        Open(window);
        QuietLobby.Enter([.. Enumerable.Range(0, games).Select(number => QuietLobby.GameOf(number < Names.Length ? Names[number] : $"{Names[number % Names.Length]}{number}", number))]);
        QuietLobby.Show(new OnlineMatchesPrompt());
        Host.RunSeconds(2);
        SavePicture($"online-{games}");
    }

    [Test]
    public void Waiting([Values("Me#", "Corvin#", "WilhelminaAmaliaMathilde")] string host, [Values("1024x640", "1280x800")] string window)
    {
        Open(window);
        var game = QuietLobby.GameOf(host);
        QuietLobby.Enter(game);
        QuietLobby.Show(new WaitingForPlayersPrompt(Finder.FindOrThrow<ZOVLobbyGameProvider>().All[game.GameID!]));
        Host.RunSeconds(2);
        SavePicture($"waiting-{host.TrimEnd('#')}");
        QuietLobby.Show(new GamePasswordPrompt());
    }

    private void Open(string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        Start();
        Mira.LogIn();
    }
}
