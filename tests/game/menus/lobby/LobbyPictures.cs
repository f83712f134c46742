using ravirorade.menus.prompts;
using Stage.Drawing;

namespace Tests;

/// <summary>The online screen and the waiting room with nobody, few and many people, some with very long names.</summary>
[Explicit("Leaves artifacts/pictures/online-*.png and waiting-*.png, to be looked at.")]
public sealed class LobbyPictures : LobbyFlowTest
{
    private static readonly string[] Names =
        "Me Corvin Ottilie# Leontine Bastian# WilhelminaAmaliaMathilde# Hieronymus Kunibert Friederike Anselm Theodora Emil".Split(' ');

    [Test]
    public void Online([Values(0, 5, 50)] int games, [Values("1024x640", "1280x800")] string window)
    {
        Open(window);
        QuietLobby.Enter([.. Enumerable.Range(0, games).Select(number => QuietLobby.GameOf(number < Names.Length ? Names[number] : $"{Names[number % Names.Length]}{number}", number))]);
        Host.RunSeconds(2);
        SavePicture($"online-{games}");
    }

    [Test]
    public void Waiting([Values("Me#", "Corvin#", "WilhelminaAmaliaMathilde")] string host, [Values("1024x640", "1280x800")] string window)
    {
        Open(window);
        QuietLobby.Show(new WaitingForPlayersPrompt(QuietLobby.Describe(QuietLobby.GameOf(host))));
        Await<WaitingForPlayersPrompt>();
        Opposite.Chat("Good evening! Another game?");
        Host.Click(Control("Field").gameObject);
        Host.Type("With pleasure, I have just wound the clock for it.\n");
        Opposite.Chat("Then you lead.");
        Host.RunSeconds(2);
        SavePicture($"waiting-{host.TrimEnd('#')}");
        if (!host.EndsWith('#') || host.StartsWith("Me"))
            return;

        Press("Join the game");
        Host.RunSeconds(1);
        SavePicture("game-password");
    }

    private void Open(string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        EnterLobby();
    }
}
