/*
 * The rows of the online screen are checked here: which games appear, in what order, what is said
 * when none do, and when opening or creating one is refused. Hosts reads the visible rows from top
 * to bottom as one string, which the tests compare after each change. QuietLobby and
 * DispatchOfflineMessage feed made-up games straight to the player's side, so a few frames are
 * enough before looking.
 */
using Networking.lobby.responses;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Tricks.Menus;
using zyv.core.session;

namespace Tests;

/// <summary>The list of games that wait for players, and what it refuses.</summary>
public sealed class OpenGamesTests : LobbyFlowTest
{
    /// <summary>Who has opened the listed games, from the top.</summary>
    private static string Hosts => string.Join(' ', Scenes.FindAll<OpenGameRow>()
        .OrderBy(row => row.transform.Index).Select(row => row.GetBelow<Label>()!.Text.Replace(' ', '-')));

    [Test]
    public void It_shows_games_with_a_free_seat_the_players_own_first_and_locked_ones_if_wanted()
    {
        var full = QuietLobby.GameOf("Emil", number: 3);
        full.CurrentPlayerSessionCount = 2;
        EnterLobby();
        // The player's own game is entered last and must still come first, the full one must be
        // missing, and "<b>" must appear as plain text. Hosts turns spaces within a name into
        // dashes, hence "Your-game".
        QuietLobby.Enter(QuietLobby.GameOf("<b>Ida", 1), QuietLobby.GameOf("Ottilie#", 2), full, QuietLobby.GameOf("Me", 4));
        Host.RunFrames(3);
        Assert.That(Hosts, Is.EqualTo("Your-game <b>Ida Ottilie"));

        Press("Show locked games");
        Host.RunFrames(3);
        Assert.That(Hosts, Is.EqualTo("Your-game <b>Ida"));

        // One seat becomes free and the game is announced again. It has no lock, so it appears
        // although locked games are hidden.
        full.CurrentPlayerSessionCount = 1;
        SessionProvider.Find().DispatchOfflineMessage(new LobbyGameAdded { GameSession = full }, sanitize: false);
        Host.RunFrames(3);
        Assert.That(Hosts, Is.EqualTo("Your-game <b>Ida Emil"));

        // The choice to hide locked games must survive leaving the screen.
        Press("back");
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        Assert.That(((Toggle)Control("Show locked games")).IsOn, Is.False);
    }

    [Test]
    public void Who_hides_the_only_game_reads_that_it_is_there()
    {
        EnterLobby(() => Opposite.Create(password: "moon"));
        Press("Show locked games");
        Game.RunUntil(() => Words.Contains("Only locked games are waiting"));
        // The second press shows the game again, and the hint has to go with it.
        Press("Show locked games");
        Game.RunUntil(() => Hosts == "Bobby");
        Assert.That(Words, Has.None.Contains("waiting"));
    }

    /// <summary>Its second player has just come, and its table isn't there yet.</summary>
    [Test]
    public void A_game_that_is_about_to_begin_is_not_called_a_locked_one()
    {
        var game = QuietLobby.GameOf("Emil", number: 1);
        EnterLobby();
        QuietLobby.Enter(game);
        Host.RunFrames(3);
        // The game fills after it was listed, so the list becomes empty for a reason that has
        // nothing to do with locks.
        game.CurrentPlayerSessionCount = 2;
        SessionProvider.Find().DispatchOfflineMessage(new LobbyJoined { GameSession = game }, sanitize: false);
        Host.RunFrames(3);
        Assert.That(Hosts, Is.Empty);
        Assert.That(Words, Has.None.Contains("Only locked games"));
    }

    [Test]
    public void A_sixth_game_is_refused([Values("View", "Create a game")] string way)
    {
        // Five games are already running for Mirabelle when she arrives. Corvin's open game
        // provides the row that "View" needs, so the sixth can be refused both ways.
        EnterLobby(() =>
        {
            for (var games = 0; games < 5; games++)
                Services.BeginGame(Mirabelle, Bobby.Account);
            Services.AddPeer("Corvin").EnterLobby().Create();
        });
        Press(way);
        Read("as many online games");
        Await<OnlineMatchesPrompt>();
        Assert.That(Control("Create a game").Interactable);
    }

    [Test]
    public void Nobody_creates_two_games()
    {
        EnterLobby();
        QuietLobby.Enter(QuietLobby.GameOf("Me", 1));
        Press("Create a game");
        Read("Cancel that one before you create");
        // The refusal leaves her own game within reach, and its row leads to its room.
        Press("Your game");
        Await<WaitingForPlayersPrompt>();
    }
}
