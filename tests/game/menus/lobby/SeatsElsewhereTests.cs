/*
 * Plays the lobby in the game while a second client of the same account joins, creates or leaves
 * games, and checks which of the two devices is led to the table. A test enters the lobby first
 * and then calls TakePhone, which fills the field that Do and the test bodies use; the teardown
 * disposes of it. Bobby, the opposite player, hosts a game or joins one. If this device is meant
 * to go, the game ends up at the table, otherwise a ConfirmOrDenyPrompt asks first.
 */
using ravirorade.menus.prompts;
using Services;
using Stage.Drawing;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira is in the lobby on two devices. One is the game, and the other has no more than its place there.</summary>
public sealed class SeatsElsewhereTests : LobbyFlowTest
{
    /// <summary>
    /// Null until TakePhone has run, whatever its type says.
    /// </summary>
    private PeerLobby phone = null!;

    /// <summary>
    /// Runs after a test that failed before TakePhone too, hence the null check. Clearing the field
    /// keeps a later test on the same instance from disposing of the peer twice.
    /// </summary>
    [TearDown]
    public void SwitchOffPhone()
    {
        phone?.Dispose();
        phone = null!;
    }

    [Test]
    public void A_seat_that_the_player_takes_on_one_device_is_left_alone_by_the_other(
        [Values("in the list", "at the rankings", "in the same room")] string place, [Values] bool comesOver)
    {
        EnterLobby(() => Opposite.Create());
        TakePhone();
        if (place == "at the rankings")
            Press("Rankings");
        else if (place == "in the same room")
            Press("View");
        // Lets the chosen menu settle, so that the phone's seat is news to a screen that is
        // already open.
        Host.RunSeconds(1);
        var game = Opposite.Games[0].GameID!;
        phone.Join(game);

        Await<ConfirmOrDenyPrompt>();
        Host.RunSeconds(2);
        Assert.That(Words, Has.Some.Contains("on another device"));
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture("online-seat-elsewhere");
        Press(comesOver ? "Play now" : "Not now");
        if (comesOver)
        {
            Game.RunUntil(() => GameAtTable == game);
            return;
        }
        // Long enough for a repeated question or a late move to the table to show. From the room,
        // too, the player ends at the list alone, as the expected menus name no
        // WaitingForPlayersPrompt.
        Host.RunSeconds(40);
        Type[] before = place == "at the rankings" ? [typeof(OnlineMatchesPrompt), typeof(LeaderboardPrompt)] : [typeof(OnlineMatchesPrompt)];
        Assert.That(Prompts.Select(static prompt => prompt.GetType()), Is.EqualTo(before));
    }

    /// <summary>The last word counts, and a game that was opened while this device wasn't there may be its own.</summary>
    [TestCase(true, "here")]
    [TestCase(false, "there")]
    [TestCase(true, "there", "cancel", "here")]
    [TestCase(false, "here", "cancel", "there")]
    [TestCase(true, "there", "restart")]
    public void The_device_on_which_the_player_has_opened_a_game_goes_to_its_table(bool goes, params string[] story)
    {
        EnterLobby();
        TakePhone();
        // For "there", "cancel", "here" the phone's game is gone before this device opens its own,
        // so index 0 below is the game from here, and the player goes to its table unasked.
        foreach (var step in story)
            Do(step);
        Opposite.Join(Opposite.Games[0].GameID!);
        if (goes)
            Game.RunUntil(() => Game.IsAtTable);
        else
            Await<ConfirmOrDenyPrompt>();
    }

    [Test]
    public void A_seat_that_was_refused_here_may_be_taken_there()
    {
        EnterLobby(() => Opposite.Create(password: "moon"));
        TakePhone();
        Press("View");
        Press("Join the game");
        Await<GamePasswordPrompt>();
        Host.Type("sun\n");
        // The refusal has to be in before the phone joins. Otherwise the seat could still pass for
        // the one that was asked for here.
        Game.RunUntil(() => Words.Any(static words => words.Contains("isn't this game's password")));
        phone.Join(Opposite.Games[0].GameID!, "moon");
        Await<ConfirmOrDenyPrompt>();
    }

    [Test]
    public void A_game_begins_at_once_though_the_player_sits_at_another_table_on_the_phone([Values] bool isOwn)
    {
        EnterLobby(() => Opposite.Create());
        TakePhone();
        var cydney = Services.AddAccount("cydney@example.org", Password, "Cydney");
        // The phone's table belongs to another game, against Cydney, and stays occupied until the
        // test ends. It must not hold back the game that begins here.
        using var tableOnPhone = Services.AddPeer(Mirabelle).Play(Services.BeginGame(Mirabelle, cydney).GameID);
        if (isOwn)
        {
            Press("Create a game");
            Press("Create the game");
            Await<WaitingForPlayersPrompt>();
            Opposite.Chat("Who is here?");
            // Bobby's own game came first, so the last in the list is the one just created here.
            Opposite.Join(Opposite.Games[^1].GameID!);
        }
        else
        {
            Press("View");
            Press("Join the game");
        }

        // A fixed time instead of a wait for the table: a start later than five seconds fails.
        Host.RunSeconds(5);
        Assert.That(Game.IsAtTable);
        using var opposite = Bobby.Play(GameAtTable);
        Assert.That(Game.RunToChoice());
    }

    private void TakePhone() => phone = Services.AddPeer(Mirabelle).EnterLobby();

    private void Do(string step)
    {
        switch (step)
        {
            case "here":
                Press("Create a game");
                Press("Create the game");
                Await<WaitingForPlayersPrompt>();
                // Going back leaves the room but keeps the game open, so Bobby can still join it
                // later.
                Press("back");
                Await<OnlineMatchesPrompt>();
                break;
            case "there":
                phone.Create();
                break;
            case "cancel":
                phone.Leave(Opposite.Games[0].GameID!);
                break;
            case "restart":
                Restart();
                Press("Play online");
                Await<OnlineMatchesPrompt>();
                break;
        }
        Host.RunSeconds(1);
        // Has Bobby talk to the lobby after the step, before the test reads his list of games. A
        // step with an unknown name would do no more than this.
        Opposite.Chat("Who is here?");
    }
}
