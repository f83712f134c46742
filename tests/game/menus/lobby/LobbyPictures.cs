/*
 * Pictures of the online screen, the waiting room and the password prompt are taken here at
 * several window sizes, for somebody to look at. Open sets the size and enters the lobby;
 * QuietLobby then supplies made-up games or shows a prompt directly, so that rare states need no
 * real players. The tests assert next to nothing themselves and mostly wait a few seconds before
 * each picture, to let the screen settle.
 */
using ravirorade.menus.prompts;
using Stage.Drawing;

namespace Tests;

/// <summary>The online screen and the waiting room with nobody, few and many people, some with very long names.</summary>
[Explicit("Leaves artifacts/pictures/online-*.png and waiting-*.png, to be looked at.")]
public sealed class LobbyPictures : LobbyFlowTest
{
    /// <summary>
    /// A "#" at the end marks a locked game, and "Me" stands for the player's own.
    /// </summary>
    private static readonly string[] Names =
        "Me Corvin Ottilie# Leontine Bastian# WilhelminaAmaliaMathilde# Hieronymus Kunibert Friederike Anselm Theodora Emil".Split(' ');

    [Test]
    public void Online([Values(0, 5, 50)] int games, [Values("960x600", "1280x800")] string window)
    {
        Open(window);
        // The twelve names are used once as they are. After that they repeat with the number
        // added, so that game 13 belongs to "Corvin13" and hosts stay distinct.
        QuietLobby.Enter([.. Enumerable.Range(0, games).Select(number => QuietLobby.GameOf(number < Names.Length ? Names[number] : $"{Names[number % Names.Length]}{number}", number))]);
        Host.RunSeconds(2);
        SavePicture($"online-{games}");
    }

    [Test]
    public void Waiting([Values("Me#", "Corvin#", "WilhelminaAmaliaMathilde")] string host, [Values("960x600", "1280x800")] string window)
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
        // Only "Corvin#" goes on from here: "Me#" is the player's own game, and the long name has
        // no lock, so neither would ask for a password.
        if (!host.EndsWith('#') || host.StartsWith("Me"))
            return;

        Press("Join the game");
        Host.RunSeconds(1);
        SavePicture("game-password");
    }

    [Test]
    public void Waiting_while_somebody_else_waits_too([Values("Ida", "WilhelminaAmaliaMathilde")] string other, [Values("960x600", "1280x800")] string window)
    {
        Open(window);
        var game = QuietLobby.GameOf("Me", 1);
        QuietLobby.Show(new WaitingForPlayersPrompt(QuietLobby.Describe(game)));
        Await<WaitingForPlayersPrompt>();
        QuietLobby.Enter(game, QuietLobby.GameOf(other, 2));
        Host.RunSeconds(2);
        SavePicture($"waiting-with-{other}");

        Press("Other game");
        Host.RunSeconds(2);
        Press("Join the game");
        Host.RunSeconds(2);
        SavePicture("waiting-leave-for-another");
    }

    [Test]
    public void A_full_game_that_does_not_begin([Values("1024x640", "1280x800")] string window)
    {
        Open(window);
        var game = QuietLobby.GameOf("Me");
        // Both the list of players and the count are changed by hand, so that the room shows two
        // people and the game is full, though nothing will begin it.
        game.PlayersInGame!.Add(new() { accountID = new(), username = "Corvin" });
        game.CurrentPlayerSessionCount = 2;
        QuietLobby.Show(new WaitingForPlayersPrompt(QuietLobby.Describe(game)));
        Host.RunSeconds(3);
        SavePicture("waiting-full");
        // The same room after half a minute more, when the beginning is overdue.
        Host.RunSeconds(30);
        SavePicture("waiting-overdue");
        QuietLobby.Show(new OnlineMatchesPrompt());
        Await<OnlineMatchesPrompt>();
        QuietLobby.Enter(game, QuietLobby.GameOf("Ida", 1));
        Host.RunSeconds(2);
        SavePicture("online-overdue");
    }

    [Test]
    public void A_refused_password()
    {
        // Here Bobby's real game is needed, because the refusal has to come from a lobby that
        // checks the password.
        EnterLobby(() => Opposite.Create(password: "moon"));
        Press("View");
        Press("Join the game");
        Await<GamePasswordPrompt>();
        Host.Type("sun\n");
        Host.RunSeconds(3);
        SavePicture("game-password-refused");
    }

    private void Open(string window)
    {
        var size = window.Split('x').Select(int.Parse).ToArray();
        // Has to be added before EnterLobby, which starts the game. "960x600" becomes a width of
        // 960 and a height of 600.
        BeforeEachStart += host => (host.Screen.Width, host.Screen.Height) = (size[0], size[1]);
        EnterLobby();
    }
}
