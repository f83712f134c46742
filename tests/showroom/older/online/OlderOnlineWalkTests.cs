/*
 * Plays one whole story through the older screens: log in on the way to the open games, create a
 * locked game, have Bobby join it, leave the table, and resign from the list of running games. It
 * runs once by mouse and once by keys, with the device handed to the presses. Bobby is a peer who
 * acts directly on the services, without screens of his own.
 */
using ravirorade.menus;
using Stage.Drawing;
using tricks.menus;
using vorn.src.menus;

namespace Tests;

/// <summary>From the first login to the end of an online game, by nothing but the older screens.</summary>
public sealed class OlderOnlineWalkTests : OlderAccountTest
{
    [TestCase(With.Mouse)]
    [TestCase(With.Keys)]
    public void A_locked_game_that_somebody_joins_is_found_among_the_running_ones_and_given_up(With device)
    {
        var mira = AddMira();
        using var bobby = Services.AddPeer("Bobby").EnterLobby();
        Open();
        Press("Play online", device);
        AwaitScreen<MultiplayerGameSelect>();
        Press("Open games", device);
        AwaitScreen<LoginForm>();
        FillIn(Email, Password);
        AcceptTerms();

        AwaitScreen<TricksRankedGameSelect>();
        Press("Create a game", device);
        AwaitScreen<ConfigureGameDialog>();
        Press("A game over days", device);
        // With keys the field is reached but not pressed before typing; with the mouse it takes a
        // press.
        if (device == With.Keys)
            Reach(Control("Field"), device);
        else
            Press("Field", device);
        Host.Type("moon");
        Press("Create the game", device);
        AwaitScreen<WaitingForPlayersDialog>();

        bobby.Chat("A game? With pleasure.");
        // The wrong password must change nothing: two seconds later Mira is still waiting, and the
        // game is still listed for the second try.
        bobby.Join(bobby.Games.Single().GameID!, password: "sun");
        Host.RunSeconds(2);
        AwaitScreen<WaitingForPlayersDialog>();
        bobby.Join(bobby.Games.Single().GameID!, password: "moon");
        Game.RunUntil(() => Game.IsAtTable);
        Press("To the menus", device);
        AwaitScreen<GameSelectMenu>();
        // Leaving the table does not end the game, or there would be nothing to resign from below.
        Assert.That(Services.IsPlaying(mira));

        Press("Running games", device);
        AwaitScreen<ContinueGameMenu>();
        Press("Resign", device);
        AwaitScreen<ConfirmOrCancelDialog>();
        Press("Confirm", device);
        Game.RunUntil(() => Words.Contains("No games under way"));
        Assert.That(Services.IsPlaying(mira), Is.False);
    }
}
