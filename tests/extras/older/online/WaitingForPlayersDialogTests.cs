/*
 * Plays through the waiting room of an online game as one logged-in player, with lobby messages
 * handed directly to the dialog's handlers. Make builds a fresh room and its game, Enter also
 * opens it and waits until it is showing, and Join reports another player for the current game.
 * Results are compared as short texts made from the visible seats and the usable buttons. One test
 * uses a real socket to a local server, to see what the room sends.
 */
using marro.src.account;
using Networking.game;
using Networking.lobby;
using Networking.lobby.responses;
using platform.websocket;
using ravirorade.menus;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.UI;
using Tests.ui.dialogs;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core.account;

namespace Tests.older;

/// <summary>Ada looks at the room of a game for two people and one computer, in a scene with five seats.</summary>
public sealed class WaitingForPlayersDialogTests : DialogTest
{
    private static readonly AccountIDUsernameMetadata Ada = new() { accountID = new AccountID(), username = "Ada" };
    /// <summary>
    /// The markup in the name is there to show that names are displayed as typed and not
    /// interpreted.
    /// </summary>
    private static readonly AccountIDUsernameMetadata Bo = new() { accountID = new AccountID(), username = "<b>Bo" };
    private static readonly AccountIDUsernameMetadata Cleo = new() { accountID = new AccountID(), username = "Cleo" };

    private WaitingForPlayersDialog room = null!;
    private ZYVPendingGameMetadata game = null!;

    /// <summary>
    /// Hidden seats are left out, so the text also tells how many seats the game has out of the
    /// five in the scene.
    /// </summary>
    private string Seats => string.Join(", ", room.uiSlots.Where(static seat => seat.nameText.gameObject.IsActive).Select(static seat => seat.nameText.Text));

    /// <summary>
    /// A button counts if it is both active and interactable; the order of the names is fixed by
    /// the array.
    /// </summary>
    private string Buttons => string.Join(' ', new[] { room.Back, room.Leave, room.StartGameEarly }
        .Where(static button => button.gameObject.IsActive && button.Interactable).Select(static button => button.Name));

    [SetUp]
    public void LogIn()
    {
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        // The account must be Ada's, since the room decides by it which player is looking.
        accounts.Initialize(new SerializableAccount { AccountID = Ada.accountID });
        Shown(Add("Home", new DefaultDialogRenderer()));
        Add("List", new RankedGameSelect());
        Add("Error", new ErrorDialog { message = Text("Message") });
    }

    [Test]
    public void It_shows_who_has_a_seat_and_which_are_free()
    {
        Enter(people: 2, computers: 1, Ada);
        // Two people and one computer make three seats: the taken one, the free one, then the
        // computer's.
        Assert.That(Seats, Is.EqualTo("Ada, playonline.waitingForPlayers, lobby.aiplayer"));

        Enter(people: 4, computers: 0, Ada, Bo, Cleo);
        room.HandleLobbyLeft(new LobbyLeft { GameID = game.GameID, Account = new AccountIDUsername { accountID = Bo.accountID } });
        Assert.That(Seats, Is.EqualTo("Ada, Cleo, playonline.waitingForPlayers, playonline.waitingForPlayers"));
        Assert.That(room.uiSlots.Take(4).All(static seat => seat.nameText.IsRaw) && room.GameTitle.IsRaw);
    }

    [Test]
    public void Only_who_came_first_can_begin_and_nobody_can_leave_a_full_game()
    {
        Enter(people: 3, computers: 0, Ada);
        Assert.That(Buttons, Is.EqualTo("Back Leave"));
        Join(Bo);
        // The same player is reported twice on purpose and must take one seat, not two.
        Join(Bo);
        Assert.That((Buttons, Seats), Is.EqualTo(("Back Leave Start", "Ada, <b>Bo, playonline.waitingForPlayers")));
        Join(Cleo);
        // The third player fills the game: no button is usable, and going back leaves the room
        // showing.
        Assert.That(Buttons, Is.Empty);
        Assert.That(After(room.GoBack), Is.EqualTo("Room"));

        // Bo stands first in the list now, so Ada gets no Start although two players are there.
        Enter(people: 4, computers: 0, Bo, Ada);
        Assert.That(Buttons, Is.EqualTo("Back Leave"));
    }

    [Test]
    public void What_the_lobby_says_on_the_way_there_counts_in_its_order()
    {
        Make(people: 3, computers: 0, Ada);
        room.TryGoto(skipOnReturn: false);
        // No time has passed since TryGoto, so these messages meet a room that is not yet open. Bo
        // comes and goes before Cleo, and must not be left in a seat.
        Join(Bo);
        room.HandleLobbyLeft(new LobbyLeft { GameID = game.GameID, Account = new AccountIDUsername { accountID = Bo.accountID } });
        Join(Cleo);
        Host.RunSeconds(1);
        Assert.That(Seats, Is.EqualTo("Ada, Cleo, playonline.waitingForPlayers"));
    }

    [Test]
    public void A_refusal_that_comes_before_the_room_leads_back_to_the_list()
    {
        Make(people: 2, computers: 0, Bo);
        room.TryGoto(skipOnReturn: false);
        // The refusal arrives before the room has opened; the error must show instead of the room,
        // and its Ok leads to the list.
        Assert.That(After(() => room.HandleLobbyJoinFailed(new LobbyJoinFailed())), Is.EqualTo("Error"));
        Assert.That(After(Scenes.Find<ErrorDialog>()!.Ok), Is.EqualTo("List"));
    }

    [Test]
    public void A_full_game_that_never_begins_lets_its_players_out()
    {
        Enter(people: 2, computers: 0, Ada, Bo);
        Assert.That(Buttons, Is.Empty);
        // The buttons are still locked on entering a full game and come back within 31 seconds if
        // it does not begin.
        Host.RunSeconds(31);
        Assert.That(Buttons, Does.Contain("Leave"));

        // A seat that the lobby has never confirmed is none.
        Enter(people: 2, computers: 0, Bo);
        // Ada is not among the players here, so the same wait ends in an error and not in a usable
        // Leave.
        Host.RunSeconds(31);
        Assert.That(Showing, Is.EqualTo("Error"));
        Assert.That(After(Scenes.Find<ErrorDialog>()!.Ok), Is.EqualTo("List"));
        // A refusal arriving this late finds her back at the list and must not raise a second
        // error.
        Assert.That(After(() => Scenes.Find<RankedGameSelect>()!.HandleLobbyJoinFailed(new LobbyJoinFailed())), Is.EqualTo("List"));
    }

    [Test]
    public void Whoever_has_asked_in_vain_to_begin_can_still_give_up_the_seat()
    {
        Host.Network.Pretended = Reachability.LocalNetwork;
        Host.WatchNetwork();
        using var lobby = new LocalServer(static async visit => await visit.Listen(await visit.Upgrade()));
        using var socket = new ZYVWebSocket(lobby.SocketUrl);
        socket.Connect();
        // The room sends through this socket, so the connection has to stand before the room gets
        // it.
        Host.RunUntil(() => socket.IsConnected);
        Make(people: 3, computers: 0, Ada, Bo);
        room.Init(game, socket);
        room.TryGoto(skipOnReturn: false);
        Host.RunSeconds(1);

        room.StartGame();
        // This press follows the request to start at once and is not expected to send anything;
        // the one after 31 seconds is.
        room.LeaveButton();
        Host.RunSeconds(31);
        room.LeaveButton();
        // Three messages are awaited, the request to start being the second and the leaving the
        // third. The server hears them on its own time, hence the wait.
        Arrivals.WaitUntil(() => lobby.Visits[0].Heard.Count == 3);
        Assert.That(lobby.Visits[0].Heard[1], Does.Contain(nameof(StartLobbyGameEarly)));
        Assert.That(lobby.Visits[0].Heard[2], Does.Contain(nameof(LeaveLobbyGame)));
    }

    [Test]
    public void A_game_that_begins_is_no_longer_listed_but_its_players_stay()
    {
        Enter(people: 2, computers: 0, Ada, Bo);
        // The session's ID contains the ID of this game, and the handler must answer true. After
        // that, the game's removal from the lobby no longer closes the room.
        Assert.That(room.HandleLobbyGameStarted(new LobbyGameStarted { GameSession = new ZYVGameSession { GameSessionID = $"match-{game.GameID}" } }));
        Assert.That(After(() => room.HandleLobbyGameRemoved(new LobbyGameRemoved { GameID = game.GameID })), Is.EqualTo("Room"));
    }

    private void Enter(int people, int computers, params AccountIDUsernameMetadata[] players)
    {
        Make(people, computers, players);
        // The list is given the room before it opens, as later steps go back to that list.
        Scenes.Find<RankedGameSelect>()!.SetLobbyView(room);
        room.TryGoto(skipOnReturn: false);
        Host.RunSeconds(1);
        Assert.That(Showing, Is.EqualTo("Room"));
    }

    private void Make(int people, int computers, params AccountIDUsernameMetadata[] players)
    {
        // A test may make several rooms; the old one is destroyed and given a frame to go, so that
        // two are never in the scene under one name.
        if (room.IsLive())
        {
            room.gameObject.Destroy();
            Host.RunFrames(1);
        }
        room = Add("Room", new WaitingForPlayersDialog
        {
            GameTitle = Text("Title"), Description = Text("Description"), Back = Button("Back"), Leave = Button("Leave"), StartGameEarly = Button("Start"),
            uiSlots = [.. Enumerable.Range(1, 5).Select(number => new LobbySeatElement(Screen, Text($"Seat {number}")))],
        });
        game = new ZYVPendingGameMetadata
        {
            GameID = new GameID(), MaximumPlayerSessionCount = people, AIPlayerCount = computers, MatchType = ZOVMatchTypes.CasualType, PlayersInGame = [.. players],
        };
        // Names ending in .invalid are reserved and never resolve, so this socket reaches nobody;
        // a test that needs an answer calls Init again with its own.
        room.Init(game, new ZYVWebSocket("ws://lobby.invalid"));
    }

    private void Join(AccountIDUsernameMetadata player) => room.HandleLobbyJoined(new LobbyJoined { GameSession = game, Account = player });

    private Label Text(string name) => Screen.Add(new SceneObject(name)).Add(new Label());

    private Button Button(string name) => Screen.Add(new SceneObject(name)).Add(new Button());
}
