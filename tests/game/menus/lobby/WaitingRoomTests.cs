/*
 * Follows a game's waiting room to its ends: the game starts, is cancelled, fills up with others,
 * is swapped for another one or is covered by another menu. Most tests open a room through
 * OpenOwnRoom and then let Bobby act, or put words into the lobby's mouth with DescribeGame.
 * RoadWithoutStart drops the messages that would tell of a start, so that the game has to find its
 * table in another way. WaysOut tells which exits the room offers, and many waits lie just before
 * or after the thirty seconds for which a full game keeps them hidden.
 */
using Networking.game.messages.pbm;
using Networking.lobby.responses;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.menus.prompts.behaviours;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.session;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>What ends a game's room, and where the player is then.</summary>
public sealed class WaitingRoomTests : LobbyFlowTest
{
    [Test]
    public void A_game_that_is_given_up_or_full_closes_its_room_and_the_question_for_its_password([Values] bool isFull)
    {
        EnterLobby(() => Opposite.Create(password: "moon"));
        Press("View");
        Press("Join the game");
        Await<GamePasswordPrompt>();

        var game = Opposite.Games[0].GameID!;
        // The games seat two, so Corvin takes the last place. Whether the game is full or gone,
        // the player gets the same message.
        if (isFull)
            Services.AddPeer("Corvin").EnterLobby().Join(game, "moon");
        else
            Opposite.Leave(game);
        Read("isn't open any more");
        Await<OnlineMatchesPrompt>();
        // The extra second would show a room or password question that came back over the list.
        Host.RunSeconds(1);
        Assert.That(Prompts, Has.Count.EqualTo(1));
    }

    /// <summary>The lobby's word that it begins gets lost, but the table is there.</summary>
    [Test]
    public void A_full_game_that_has_begun_unheard_is_found_after_half_a_minute()
    {
        // The road has to be in place before the lobby is entered through OpenOwnRoom.
        Services.Reroute("lobby", new RoadWithoutStart());
        OpenOwnRoom();
        Opposite.Join(OnlyGame);
        // One second short of the half minute: the room still waits and offers no exit, as both
        // players are there.
        Host.RunSeconds(29);
        Assert.That((Game.IsInMenus, WaysOut), Is.EqualTo((true, "")));
        Game.RunUntil(() => Game.IsAtTable);
    }

    [Test]
    public void A_full_game_that_does_not_begin_can_be_left_for_good_or_for_a_look_around([Values] bool isForGood)
    {
        OpenOwnRoom();
        DescribeGame(isFull: true);
        Host.RunSeconds(20);
        // The second player leaves after 20 seconds, which must set the half minute back to its
        // start. With the 29 seconds below, 49 full seconds have passed in total, yet the exits
        // are still hidden; two more make 31 in a row and bring them back.
        DescribeGame(isFull: false);
        Host.RunSeconds(5);
        Assert.That(WaysOut, Is.EqualTo("back Cancel the game"));
        DescribeGame(isFull: true);
        Host.RunSeconds(29);
        Assert.That(WaysOut, Is.Empty);
        Host.RunSeconds(2);
        Assert.That(WaysOut, Is.EqualTo("back Cancel the game"));
        Assert.That(Words, Does.Contain("The game hasn't begun yet.\nYou can wait on, or cancel it."));
        Assert.That(Proofreader.Faults(), Is.Empty);

        if (isForGood)
        {
            Press("Cancel the game");
            Await<OnlineMatchesPrompt>();
            Opposite.Chat("Who is left?");
            Assert.That(Opposite.Games, Is.Empty);
            return;
        }
        // Unlike the cancel button, Escape keeps the game open, so the list can still announce it
        // and lead back to its room.
        Host.Press(Key.Escape);
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(1);
        DescribeGame(isFull: true);
        Host.RunSeconds(31);
        Assert.That(Words, Does.Contain("Both players are here"));
        Press("Open");
        Await<WaitingForPlayersPrompt>();
        Control("Cancel the game");

        // The second player comes after all.
        Opposite.Join(OnlyGame);
        Game.RunUntil(() => Game.IsAtTable);
    }

    [TestCase(false)]
    [TestCase(true)]
    public void A_start_that_comes_late_is_told_in_the_room_and_outside_it(bool hasLeft)
    {
        Services.Reroute("lobby", new RoadWithoutStart());
        // The question whether the player has a table fails as well, so after 31 seconds the room
        // can only offer its exits.
        Services.Refuse("isplayerstillactiveingame", 404);
        OpenOwnRoom();
        var game = OnlyGame;
        Opposite.Join(game);
        Host.RunSeconds(31);
        Assert.That(WaysOut, Is.EqualTo("back Cancel the game"));
        if (hasLeft)
        {
            // Once from the room to the list, and once more to the first menu.
            Press("back");
            Press("back");
            Game.RunUntil(() => Game.IsAtLandingMenu);
        }

        Services.Mend();
        // The notification brings the news that the road has swallowed. Request has the game look
        // for it now.
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMMatchFound { GameID = game, playerSlots = [], GameOptions = new() { ["matchType"] = ZOVMatchTypes.CasualType } }));
        Finder.FindOrThrow<Notifications>().Request();
        Press("Play now");
        Game.RunUntil(() => Game.IsAtTable);
    }

    [Test]
    public void A_start_that_comes_while_its_table_is_looked_for_leads_there_once()
    {
        OpenOwnRoom();
        DescribeGame(isFull: true);
        // The search begins after 30 seconds and takes five, so at 32 it is still under way when
        // Bobby's joining starts the game. Both the search and the start could then lead to the
        // table.
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "isplayerstillactiveingame");
        Host.RunSeconds(32);
        Opposite.Join(OnlyGame);
        Game.RunUntil(() => Game.IsAtTable);
        // Keeping hold of the match object shows whether the late answer loads the table a second
        // time, which would put another object in its place.
        var table = Scenes.Find<VeskMatch>();
        Host.RunSeconds(10);
        Assert.That((Scenes.Find<VeskMatch>(), Prompts.OfType<FlavoredDismissablePrompt>().Any()), Is.EqualTo((table, false)));
    }

    /// <summary>
    /// StartEarly leads to a waiting room again and keeps the game; the other two answers return to
    /// the list and give it up.
    /// </summary>
    [TestCase(WaitingForPlayersResult.Leave, null, typeof(OnlineMatchesPrompt), 0)]
    [TestCase(WaitingForPlayersResult.Invalid, "wrong with your seat", typeof(OnlineMatchesPrompt), 0)]
    [TestCase(WaitingForPlayersResult.StartEarly, null, typeof(WaitingForPlayersPrompt), 1)]
    public void Each_way_out_of_the_own_room_leads_on(WaitingForPlayersResult answer, string? message, Type next, int games)
    {
        // Answers the prompt directly, without a control on the screen.
        OpenOwnRoom().Resolve(answer);
        if (message is not null)
            Read(message);

        // The lobby doesn't start a game of two before it is full.
        Host.RunSeconds(32);
        Assert.That(Prompts.Select(prompt => prompt.GetType()), Is.EqualTo([next]));
        Opposite.Chat("Who is left?");
        Assert.That(Opposite.Games, Has.Count.EqualTo(games));
    }

    [Test]
    public void Who_waits_hears_of_others_who_do_and_gives_up_the_own_game_for_one_of_theirs([Values] bool isLocked)
    {
        OpenOwnRoom();
        Opposite.Create(password: isLocked ? "moon" : null);
        if (isLocked)
        {
            Press("back");
            Press("View");
            Press("Join the game");
        }
        else
        {
            Press("Play with Bobby");
        }
        Await<ConfirmOrDenyPrompt>();
        Press("Keep waiting");
        Host.RunSeconds(1);
        // After "Keep waiting" both games are still open: asking alone must not cost the player
        // the own one.
        Assert.That((Prompts.Count, Opposite.Games.Count), Is.EqualTo((1, 2)));

        // The first press brings the question up again, and the second agrees to it.
        Press("Join the game");
        Await<ConfirmOrDenyPrompt>();
        Press("Join the game");
        if (isLocked)
        {
            Await<GamePasswordPrompt>();
            Host.Type("sun\n");
            Game.RunUntil(() => Words.Any(static words => words.Contains("isn't this game's password")));
            Opposite.Chat("Who is here?");
            // A wrong password must leave the own game standing. It is given up only for a seat
            // that the player really gets.
            Assert.That(Opposite.Games, Has.Count.EqualTo(2));

            Await<GamePasswordPrompt>();
            Host.Type("moon\n");
        }
        Game.RunUntil(() => Game.IsAtTable);

        // What she has told the lobby may still be on its way, and Bobby asks on a line of his own.
        Host.RunFrames(1);
        Opposite.Chat("Who is left?");
        Assert.That(Opposite.Games, Is.Empty);
    }

    [Test]
    public void Two_who_change_over_to_each_other_at_once_meet_without_a_word()
    {
        OpenOwnRoom();
        var other = Opposite.Create();
        // Her game was opened before his and so comes first in the list.
        var own = Opposite.Games[0].GameID!;
        Press("Play with Bobby");
        Await<ConfirmOrDenyPrompt>();

        // Mira's wish comes too late.
        Services.Break(Fault.Slow, "lobby");
        Press("Join the game");
        Await<Spinner>();
        Opposite.Leave(other);
        Opposite.Join(own);
        // The refusal below has to arrive after the start is known. It then concerns a wish that
        // no longer matters, and must not be shown.
        Game.RunUntil(() => LobbySessionProvider.IsMatchStarting);
        SessionProvider.Find().DispatchOfflineMessage(new LobbyJoinFailed { Message = "playonline.error.gone" }, sanitize: false);
        Game.RunUntil(() => Game.IsAtTable);
        Host.RunSeconds(3);
        Assert.That(Prompts, Has.None.InstanceOf<FlavoredDismissablePrompt>());
    }

    [Test]
    public void A_menu_that_takes_the_place_of_a_room_or_a_set_up_stays([Values] bool isRoom)
    {
        if (isRoom)
        {
            OpenOwnRoom();
        }
        else
        {
            EnterLobby();
            Press("Create a game");
            Await<ConfigureGamePrompt>();
        }
        // Puts the first menu in place of what is open. Whatever waited for the room or the set-up
        // to close must not bring the list back over it.
        CommandUtil.Execute(new RunLandingFlow());
        Host.RunSeconds(5);
        Assert.That(Game.IsAtLandingMenu);
    }

    [TestCase(ZOVMatchTypes.CasualType, false)]
    [TestCase(ZOVMatchTypes.LiveType, true)]
    [TestCase(null, true)]
    public void Who_waits_in_a_game_can_create_no_other_of_its_kind(string? matchType, bool isAllowed)
    {
        EnterLobby();
        Press("Create a game");
        Await<ConfigureGamePrompt>();
        // GameOf makes a casual game with the logged-in account in it, which is why the casual
        // case alone is turned down.
        QuietLobby.Enter(QuietLobby.GameOf("Me"));
        Assert.That(Scenes.Find<ConfigureGamePromptBehaviour>()!.CheckCanCreateGame(matchType), Is.EqualTo(isAllowed));
        if (!isAllowed)
            Read("waiting in a game already");
    }

    /// <summary>From the top.</summary>
    private static string WaysOut => string.Join(' ', new[] { "back", "Cancel the game" }.Where(static way => OnScreen.Control(way) is not null));

    /// <summary>
    /// Throws unless the lobby holds exactly one game, so it is of no use once Bobby has opened
    /// another.
    /// </summary>
    private static GameID OnlyGame => Finder.FindOrThrow<ZOVLobbyGameProvider>().All.Keys.Single();


    /// <summary>As a lobby that doesn't begin a full game.</summary>
    private static void DescribeGame(bool isFull)
    {
        var lobby = Finder.FindOrThrow<ZOVLobbyGameProvider>();
        var game = lobby.RecordOf(OnlyGame)!;
        // Keeps the first player and rebuilds the rest, so that repeated calls don't pile up
        // players. The count below is taken from the list and has to agree with it.
        game.PlayersInGame = [game.PlayersInGame![0], .. isFull ? [new AccountIDUsernameMetadata { accountID = new AccountID(), username = "Corvin" }] : Array.Empty<AccountIDUsernameMetadata>()];
        game.CurrentPlayerSessionCount = game.PlayersInGame.Count;
        SessionProvider.Find().DispatchOfflineMessage(new LobbyGameAdded { GameSession = game }, sanitize: false);
    }

    /// <summary>
    /// Gives back the open prompt, so that a test can resolve it itself.
    /// </summary>
    private WaitingForPlayersPrompt OpenOwnRoom()
    {
        EnterLobby();
        Press("Create a game");
        Press("Create the game");
        return Await<WaitingForPlayersPrompt>();
    }

    private sealed class RoadWithoutStart : IRoad
    {
        /// <summary>
        /// Looks for the message names in the raw frame. The removal is dropped too, as it would
        /// tell the room that its game has left the list.
        /// </summary>
        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame) =>
            frame.Contains(nameof(LobbyGameStarted)) || frame.Contains(nameof(LobbyGameRemoved)) ? [] : [(frame, TimeSpan.Zero)];

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => [(frame, TimeSpan.Zero)];
    }
}
