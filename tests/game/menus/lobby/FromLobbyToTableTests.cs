/*
 * Each test walks Mirabelle from the lobby to a match, or to the message that replaces one,
 * without going through the online screen. EnterLobby starts the game, puts Bobby's peer into the
 * lobby, opens the player's own session there and waits for the first list of games.
 * JoinGameOfBobby then has the peer create a game and the player ask to join it, which fills it
 * and sets off its beginning. The tests break or slow services by name around these steps and look
 * at which table or prompt is left. EnterLobby has to come first, because the other helpers rely
 * on the peer and the session it sets up.
 */
using marro;
using Networking.lobby;
using Networking.lobby.chat.responses;
using Networking.lobby.responses;
using ravirorade.match.behaviours;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.utils;
using ravirorade.vesk.data;
using Services;
using Stage;
using tricks.menus.commands;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>The lobby behind the menus: it leads to the table when a game begins, and must not disturb what goes on there.</summary>
public sealed class FromLobbyToTableTests : OnlineGameTest
{
    /// <summary>
    /// Set by EnterLobby. LeaveLobby still checks it for null, since a test can fail before it gets
    /// that far.
    /// </summary>
    private PeerLobby bobbysLobby = null!;

    private static LobbySessionProvider Lobby => Finder.FindOrThrow<LobbySessionProvider>();

    [Test]
    public void A_game_begins_when_it_is_full_and_outlives_the_lobby()
    {
        EnterLobby();
        var game = JoinGameOfBobby();
        // Bobby may only sit down once his peer has heard that the game started; until then there
        // is no match for him to play.
        Game.RunUntil(() => bobbysLobby.Heard.OfType<LobbyGameStarted>().Any());
        using var opposite = Bobby.Play(game);
        Game.RunUntil(() => Scenes.ActiveName == SceneNames.Playmat);
        Assert.That(Game.RunToChoice());
        Assert.That(Lobby.Initialized);

        // The lobby is cut only after the match has offered a choice, and mended only after the
        // session has noticed the loss. Without that wait the cut could pass unseen and the three
        // plays would prove nothing.
        Services.Break(Fault.Cut, "lobby");
        Game.RunUntil(() => !Lobby.Initialized);
        Services.Mend();
        Game.Play(3);
        Assert.That(AccountProvider.Find().Initialized);
        Assert.That(Prompts.OfType<FlavoredDismissablePrompt>(), Is.Empty);
    }

    [Test]
    public void A_game_that_gives_no_seat_ends_in_one_message_over_the_landing_menu([Values] Fault fault)
    {
        EnterLobby();
        // The break has to come before the join, because joining is what makes the game begin and
        // the player ask for her seat.
        Services.Break(fault, "createplayersession");
        JoinGameOfBobby();

        ReadOneMessage("can't be opened");
    }

    [Test]
    public void Players_talk_in_the_lobby_and_hear_what_was_said_before()
    {
        EnterLobby();
        var chat = Finder.FindOrThrow<LobbyChatProvider>();
        chat.AddChatMessage("Anybody here?");
        Game.RunUntil(() => chat.Messages.Count == 1);
        bobbysLobby.Chat("I am.");
        Game.RunUntil(() => chat.Messages.Count == 2);
        Assert.That(bobbysLobby.Heard.OfType<LobbyChatMessageAdded>().First().Message!.ScreenName, Is.EqualTo("Mirabelle+1001"));

        // The session ends and is opened again, so that the two earlier lines have to come from
        // the lobby's memory. The last wait is for more than two lines, not for exactly three: if
        // the history were added twice, the wait would still end and the comparison would show the
        // surplus.
        Lobby.Terminate(DisconnectReasons.Logout);
        OpenLobby();
        Game.RunUntil(() => chat.Messages.Count == 2);
        bobbysLobby.Chat("Good evening!");
        Game.RunUntil(() => chat.Messages.Count > 2);
        Assert.That(chat.Messages.Select(line => line.Message), Is.EqualTo(["Anybody here?", "I am.", "Good evening!"]));
    }

    [Test]
    public void A_lost_lobby_says_so_once_and_leads_to_the_landing_menu()
    {
        EnterLobby();
        Services.Break(Fault.Cut, "lobby");

        ReadOneMessage<ConfirmOrDenyPrompt>("other players are out of reach", "Not now");
        Assert.That(Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized, Is.False);
    }

    /// <summary>The player reads of the game first, which was the last thing to be asked for.</summary>
    [Test]
    public void A_lobby_that_is_lost_while_a_match_starts_is_missed_only_if_that_fails()
    {
        EnterLobby();
        Services.Break(Fault.Slow, "playturn");
        var start = new ZOVPlayTurnCommand(new GameID(), retry: 0, ZOVMatchTypes.CasualType);
        CommandUtil.Execute(start);
        Services.Break(Fault.Cut, "lobby");
        // The start of the match is still held up by the slow service when the lobby goes. Five
        // seconds later there must be one prompt only, and the message about the lobby follows
        // once the command has completed.
        Game.RunUntil(() => !Lobby.Initialized);
        Host.RunSeconds(5);
        Assert.That((AccountProvider.Find().Initialized, Prompts.Count), Is.EqualTo((true, 1)));

        Game.RunUntil(() => start.Completed);
        ReadOneMessage<ConfirmOrDenyPrompt>("other players are out of reach", "Not now");
    }

    [Test]
    public void A_game_that_begins_while_the_player_goes_to_another_table_waits()
    {
        EnterLobby();
        var chosen = Services.BeginGame(Mirabelle, Bobby.Account).GameID!;
        using var opposite = Bobby.Play(chosen);
        // Four seconds of delay leave room for Bobby's game to fill and begin while the chosen one
        // is still being entered. The hub must then hold the chosen game.
        Services.Slowness = TimeSpan.FromSeconds(4);
        Services.Break(Fault.Slow, "playturn");
        CommandUtil.Execute(new EnterOnlineGame(new ZOVPlayTurnCommand(chosen, retry: 0, ZOVMatchTypes.CasualType)));
        JoinGameOfBobby();

        Game.RunUntil(() => Finder.TryFind<ZOVMatchHub>() is { Initialized: true });
        Assert.That(Finder.FindOrThrow<ZOVMatchHub>().MatchData!.GetOne<IDComponent<GameID>>().ID, Is.EqualTo(chosen));
        Assert.That(Game.RunToChoice());
    }

    /// <summary>Whoever has joined would sit there alone.</summary>
    [Test]
    public void The_table_of_a_game_that_begins_is_not_left_for_a_challenge_that_was_on_its_way()
    {
        EnterLobby();
        Services.Befriend(Mirabelle, Bobby.Account);
        Services.Slowness = TimeSpan.FromSeconds(4);
        Services.Break(Fault.Slow, "getgames");
        CommandUtil.Execute(new TricksRunInviteFriendFlow(new AccountID(Bobby.Account.ID)));
        Press("Ask for a game");
        var begun = JoinGameOfBobby();
        Game.RunUntil(() => GameAtTable is not null);
        using var opposite = Bobby.Play(begun);
        // Ten seconds outlast the delay of four, so the late challenge has had its chance to
        // replace the table.
        Host.RunSeconds(10);
        Assert.That(GameAtTable, Is.EqualTo(begun));
        Assert.That(Game.RunToChoice());
    }

    [TearDown]
    public void LeaveLobby() => bobbysLobby?.Dispose();

    /// <summary>As the online screen does.</summary>
    private void EnterLobby()
    {
        Start();
        BringBoth(() => bobbysLobby = Bobby.EnterLobby());
        OpenLobby();
        Lobby.Write(new GetLobbyGames());
        Game.RunUntil(() => Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
    }

    private void OpenLobby()
    {
        Lobby.Initialize(Prefs.LobbyURL + ZOVConstants.PlatformClientFirstUpper);
        Game.RunUntil(() => Lobby.Initialized);
    }

    /// <summary>
    /// Waits until the player's own list holds exactly one game, so no other may be open when this
    /// is called. It returns as soon as the request to join is written, without waiting for the
    /// answer or the match.
    /// </summary>
    private GameID JoinGameOfBobby()
    {
        var game = bobbysLobby.Create();
        Game.RunUntil(() => Finder.FindOrThrow<ZOVLobbyGameProvider>().All.Count == 1);
        Lobby.Write(new JoinLobbyGame { GameID = game });
        return game;
    }

    private void ReadOneMessage(string words) => ReadOneMessage<FlavoredDismissablePrompt>(words, "OK");

    private void ReadOneMessage<T>(string words, string answer) where T : class, IPrompt
    {
        Await<T>();
        Assert.That(Words, Has.Some.Contains(words));
        Press(answer);
        Await<LandingPrompt>();
        // A minute goes by to let a second message turn up. The one prompt that may remain is the
        // landing menu.
        Host.RunSeconds(60);
        Assert.That(Prompts, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }
}
