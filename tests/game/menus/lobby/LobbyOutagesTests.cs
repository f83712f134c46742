/*
 * The tests disturb the lobby while the player enters it or creates, joins or leaves a game, and
 * check that she reads one fitting message and is left with a menu that works. GoTo brings her to
 * the screen from which a request can be made, and Requests holds the press that makes it. Between
 * the two a test calls Services.Break, or closes a direction of a BrokenRoad, and Services.Mend
 * ends the faults. Answer deals with messages that offer a choice, Read with those that are only
 * acknowledged. Later tests cover breaks during forms, chat and calls to other services, and count
 * games through a second peer to find requests that were lost or sent twice.
 */
using marro;
using ravirorade.data;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using tricks.match.prompts.behaviours;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.commands;
using zyv.core.ui.match.prompt.prompts;
using zyv.core.ui.prompt.prompts;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>All that is asked of the lobby, while it is slow, refuses, breaks off or answers with somebody's web page.</summary>
public sealed class LobbyOutagesTests : LobbyFlowTest
{
    /// <summary>
    /// Fragments of what the player reads, each for another state of knowledge: the connection is
    /// gone, leaving took too long, a request may have been carried out without an answer, or it
    /// was turned away and surely wasn't.
    /// </summary>
    private const string Lost = "other players are out of reach";
    private const string Late = "took too long";
    private const string Unsure = "may have worked";
    private const string Closed = "takes no requests";

    private static TextField Field => Scenes.Find<ChatView>()!.messageInput;

    /// <summary>
    /// Each entry is the single press that sends the request. It works only after GoTo with the
    /// same key, which opens the screen that has the button.
    /// </summary>
    private static readonly Dictionary<string, Action<LobbyOutagesTests>> Requests = new()
    {
        ["enter"] = test => test.Press("Play online"),
        ["create"] = test => test.Press("Create the game"),
        ["join"] = test => test.Press("Join the game"),
        ["leave"] = test => test.Press("Cancel the game"),
    };

    [Test]
    public void That_it_is_lost_is_told_soon_though_nobody_says_whether_the_login_still_holds()
    {
        GoTo("enter");
        Services.Break(Fault.Cut, "lobby");
        // The lobby is cut and "getgames" gives no timely answer either, so the message about the
        // loss must not depend on that answer.
        Services.Break(Fault.Slow, "getgames");
        Press("Play online");
        Host.RunSeconds(8);
        Answer(Lost, "Not now");
        Await<LandingPrompt>();
        Game.TakeErrors();
    }

    /// <summary>
    /// A cut ends at the landing menu, since the connection itself is gone. The other faults cost
    /// only the request and leave the player on the screen she asked from, or on the online screen
    /// after leaving a room. Entering is the exception: it has no connection to fall back on, so
    /// each fault ends at the landing menu.
    /// </summary>
    [TestCase("enter", Fault.Slow, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Refusing, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("enter", Fault.Garbled, Lost, typeof(LandingPrompt))]
    [TestCase("create", Fault.Slow, Unsure, typeof(OnlineMatchesPrompt))]
    [TestCase("create", Fault.Refusing, Closed, typeof(OnlineMatchesPrompt))]
    [TestCase("create", Fault.Cut, Unsure, typeof(LandingPrompt))]
    [TestCase("create", Fault.Garbled, Unsure, typeof(OnlineMatchesPrompt))]
    [TestCase("join", Fault.Slow, Unsure, typeof(WaitingForPlayersPrompt))]
    [TestCase("join", Fault.Refusing, Closed, typeof(WaitingForPlayersPrompt))]
    [TestCase("join", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("join", Fault.Garbled, Unsure, typeof(WaitingForPlayersPrompt))]
    [TestCase("leave", Fault.Slow, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("leave", Fault.Refusing, Late, typeof(OnlineMatchesPrompt))]
    [TestCase("leave", Fault.Cut, Lost, typeof(LandingPrompt))]
    [TestCase("leave", Fault.Garbled, Late, typeof(OnlineMatchesPrompt))]
    public void Each_ends_in_one_message_and_a_menu_that_works(string request, Fault fault, string message, Type menu)
    {
        GoTo(request);
        Services.Break(fault, "lobby");

        // An open connection is cut before anything can be asked, but a set-up stays open.
        if (fault != Fault.Cut || request is "enter" or "create")
            Requests[request](this);
        // The landing menu is reached through a prompt that offers to go online again, the other
        // menus through one with nothing to decide.
        if (menu == typeof(LandingPrompt))
            Answer(message, "Not now");
        else
            Read(message);
        Services.Mend();

        // After a minute the slow lobby would deal with the request all the same, and a game that is joined begins.
        Host.RunSeconds(20);
        Assert.That((Prompts.Count, Prompts[^1].GetType()), Is.EqualTo((1, menu)));
        // From each menu the way leads back to the online screen. The waiting room needs "back"
        // alone, the landing menu "Play online" alone, and the online screen both, as it is left
        // and entered anew.
        if (menu != typeof(LandingPrompt))
            Press("back");
        if (menu != typeof(WaitingForPlayersPrompt))
            Press("Play online");
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(1);
        Assert.That(Prompts, Has.Count.EqualTo(1));
        Game.TakeErrors();
    }

    [TestCase("enter", With.Mouse, typeof(LandingPrompt))]
    [TestCase("create", With.Keys, typeof(OnlineMatchesPrompt))]
    [TestCase("leave", With.Mouse, typeof(OnlineMatchesPrompt))]
    public void Nobody_has_to_wait_for_it(string request, With device, Type menu)
    {
        GoTo(request);
        Services.Break(Fault.Slow, "lobby");
        Requests[request](this);
        Press("Stop waiting", device);
        // Only a game that was being created may exist without the player knowing. Giving up on
        // entering or leaving is followed by no message.
        if (request == "create")
            Read(Unsure);
        Host.RunSeconds(3);
        Assert.That((Prompts.Count, Prompts[^1].GetType()), Is.EqualTo((1, menu)));
        Game.TakeErrors();
    }

    [Test]
    public void Who_signs_in_again_meanwhile_reads_of_that_alone()
    {
        EnterLobby();
        Services.Break(Fault.Slow, "getgames");
        // The lobby is lost first and the login a second later. One message about the login must
        // cover both, and after it the player is back on the online screen with nothing else open.
        Finder.FindOrThrow<LobbySessionProvider>().Terminate(DisconnectReasons.Error);
        Host.RunSeconds(1);
        CommandUtil.Execute(new SignInAgain("login.over"));
        Read("no longer signed in");
        Services.Mend();
        Await<OnlineMatchesPrompt>();
        Host.RunSeconds(5);
        Assert.That(Prompts, Has.Count.EqualTo(1));
    }

    [Test]
    public void Its_message_waits_until_a_request_to_another_service_no_longer_covers_it([Values] bool isFormOpen)
    {
        EnterLobby();
        Press("Friends");
        Services.Break(Fault.Slow, "social");
        Press("Add a friend");
        Await<AddFriendPrompt>();
        Host.Type("Bobby+1002");
        if (isFormOpen)
            LoseLobby();
        Host.Press(Key.Enter);
        Await<Spinner>();
        if (!isFormOpen)
            LoseLobby();
        // The condition is checked again and again while the request runs, so the assertion inside
        // it catches a message that shares the screen with the spinner even briefly. The wait ends
        // when the spinner has gone.
        Game.RunUntil(() =>
        {
            Assert.That(Prompts.OfType<Spinner>().Any() && Prompts.Any(static prompt => prompt is FlavoredDismissablePrompt or ConfirmOrDenyPrompt), Is.False);
            return !Prompts.OfType<Spinner>().Any();
        });
        Services.Mend();

        // The message about the invitation comes first, since that request was covering the
        // screen; the lost lobby is told of after it.
        Read("invitation may not have got through");
        Answer(Lost, "Not now");
        Host.RunSeconds(3);
        Assert.That(Prompts, Has.Count.EqualTo(1));
        Game.TakeErrors();

        // Ends the session directly, so that the social service is the only one with a fault. The
        // second that follows lets the loss take effect before the test goes on.
        void LoseLobby()
        {
            Finder.FindOrThrow<LobbySessionProvider>().Terminate(DisconnectReasons.Error);
            Host.RunSeconds(1);
        }
    }

    [Test]
    public void A_short_break_is_outlasted_and_what_is_asked_meanwhile_gets_there_once()
    {
        EnterLobby();
        Game.RunUntil(() => Words.Contains("Nobody is waiting"));
        Services.Break(Fault.Cut, "lobby");
        // The cut ends the open connection, and the refusal then turns away attempts to connect
        // again until Mend is called.
        Services.Break(Fault.Refusing, "lobby");
        Host.RunSeconds(4);
        Assert.That(Words, Does.Contain("Connecting…").And.Not.Contain("Nobody is waiting"));
        SavePicture("online-lobby-break");
        Press("Create a game");
        Press("Create the game");
        Host.RunSeconds(4);
        Services.Mend();

        Await<WaitingForPlayersPrompt>();
        Host.RunSeconds(2);
        Assert.That(Words, Does.Not.Contain("Connecting…"));
        // A newcomer gets the list from the lobby itself. One game there means that the request
        // made during the break arrived, and was not sent twice.
        using var witness = Services.AddPeer("Corvin").EnterLobby();
        Assert.That(witness.Games, Has.Count.EqualTo(1));
    }

    /// <summary>Nobody misses the lobby while filling in a form.</summary>
    [TestCase("join", 20, false, Fault.Refusing)]
    [TestCase("join", 20, true, Fault.Cut)]
    [TestCase("create", 300, false, Fault.Cut)]
    [TestCase("create", 300, true, Fault.Refusing)]
    public void What_was_being_typed_counts_after_a_long_break_too(string request, int seconds, bool isSentBeforeItsEnd, Fault fault)
    {
        // The password is typed in two halves, "mo" before the break and "on" after or during it.
        // Only if the form keeps the first half does the lobby receive "moon".
        EnterLobby(() => Opposite.Create(password: "moon"));
        Press(request == "join" ? "View" : "Create a game");
        if (request == "join")
        {
            Press("Join the game");
            Await<GamePasswordPrompt>();
        }
        else
        {
            Await<ConfigureGamePrompt>();
            Press(Scenes.Find<TricksConfigureGamePromptBehaviour>()!.passwordInputField);
        }
        Host.Type("mo");
        Services.Break(Fault.Cut, "lobby");
        Services.Break(fault, "lobby");
        Host.RunSeconds(seconds);
        // Either the lobby has been back for thirty seconds when the form is sent, or it is still
        // away and returns ten seconds after that. Both have to succeed.
        if (!isSentBeforeItsEnd)
        {
            Services.Mend();
            Host.RunSeconds(30);
        }
        Host.Type("on\n");
        // In this form the line break only finishes the field, while in the password prompt it
        // already sends the request.
        if (request == "create")
            Press("Create the game");
        Host.RunSeconds(10);
        Services.Mend();

        if (request == "join")
        {
            Game.RunUntil(() => Game.IsAtTable);
            return;
        }
        Await<WaitingForPlayersPrompt>();
        Assert.That(Words, Does.Contain("Locked with a password"));
    }

    [Test]
    public void A_letter_to_the_makers_is_not_interrupted_by_a_long_break()
    {
        EnterLobby();
        CommandUtil.Execute(new RunFeedbackFlow());
        Await<FeedbackPrompt>();
        Services.Break(Fault.Cut, "lobby");
        Services.Break(Fault.Refusing, "lobby");
        Host.RunSeconds(20);
        // The offer to go online again is a prompt of this type, so none may have opened over the
        // letter after twenty seconds.
        Assert.That(Prompts.OfType<ConfirmOrDenyPrompt>(), Is.Empty);
    }

    [Test]
    public void What_a_break_swallows_is_asked_again_unless_only_the_answer_was_lost([Values] bool hasArrived)
    {
        var road = new BrokenRoad();
        // The road is laid before the player connects, so that her connection runs over it.
        GoTo("create", beforehand: () => Services.Reroute("lobby", road));
        (road.IsWayHomeClosed, road.IsWayThereClosed) = (true, !hasArrived);
        // With the way home closed no answer comes back. If hasArrived is true the lobby still
        // gets the request and creates the game; if not, the request is dropped as well.
        Requests["create"](this);
        Host.RunSeconds(1);
        (road.IsWayHomeClosed, road.IsWayThereClosed) = (false, false);
        // The road is open again by now, so the new connection can find out what became of the
        // request.
        Services.Break(Fault.Cut, "lobby");
        Host.RunSeconds(2);
        Services.Mend();
        Host.RunSeconds(5);
        Assert.That((Prompts.Count, Prompts[^1].GetType()), Is.EqualTo((1, typeof(WaitingForPlayersPrompt))));
        using var witness = Services.AddPeer("Corvin").EnterLobby();
        // Bobby has a game of his own in the list, so only those created by Mirabelle count. There
        // must be one in both cases: asked again if the request was lost, not repeated if it had
        // arrived.
        Assert.That(witness.Games.Count(game => game.CreatorID == new AccountID(Mirabelle.ID)), Is.EqualTo(1));
    }

    /// <summary>Two players are enough, so the game has left the lobby by the end of the break.</summary>
    [Test]
    public void A_game_that_begins_during_a_break_is_found_by_whoever([Values("joins it", "has opened it")] string player)
    {
        var road = new BrokenRoad();
        GoTo(player == "joins it" ? "join" : "leave", beforehand: () => Services.Reroute("lobby", road));
        // Only the way home is closed: the lobby hears of the second player and begins the game,
        // but the player isn't told. She has to learn of it after connecting again.
        road.IsWayHomeClosed = true;
        if (player == "joins it")
            Press("Join the game");
        else
            Opposite.Join(Finder.FindOrThrow<ZOVLobbyGameProvider>().All.Single(static game => game.Value.GetOne<PendingGameData>().AlreadyInGame).Key);
        Host.RunSeconds(1);
        road.IsWayHomeClosed = false;
        Services.Break(Fault.Cut, "lobby");
        Host.RunSeconds(2);
        Services.Mend();

        Game.RunUntil(() => Scenes.ActiveName == SceneNames.Playmat);
    }

    [Test]
    public void After_a_long_break_one_press_enters_the_lobby_again()
    {
        GoTo("create");
        Services.Break(Fault.Garbled, "lobby");
        Requests["create"](this);
        Host.RunSeconds(1);
        // The cut comes while the first message is still open, so its "Play online" fails and
        // leads to a second message. Mending before that one is answered lets a single press
        // succeed.
        Services.Break(Fault.Cut, "lobby");
        Answer(Unsure, "Play online");
        Await<ConfirmOrDenyPrompt>();
        Services.Mend();
        Answer(Lost, "Play online");
        Await<OnlineMatchesPrompt>();
        Game.TakeErrors();
    }

    [Test]
    public void What_was_typed_into_the_chat_is_there_again_after_a_long_break()
    {
        GoTo("join");
        // The text is put into the field but not sent, so it can only come back if the draft
        // outlives both the lost lobby and the closed room.
        Field.Text = "Who is still up?";
        Services.Break(Fault.Cut, "lobby");
        Answer(Lost, "Not now");
        Services.Mend();
        Press("Play online");
        Press("View");
        Await<WaitingForPlayersPrompt>();
        Host.RunSeconds(1);
        Assert.That(Field.Text, Is.EqualTo("Who is still up?"));
    }

    /// <summary>
    /// Waits for a message with a choice, checks its text and spelling, keeps a picture and presses
    /// the given answer. Messages other than Lost are saved as "unsure", which is the only other
    /// kind passed in here.
    /// </summary>
    private void Answer(string message, string answer)
    {
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains(message));
        Assert.That(Proofreader.Faults(), Is.Empty);
        SavePicture($"online-lobby-{(message == Lost ? "lost" : "unsure")}");
        Press(answer);
    }

    /// <summary>
    /// Ends at the landing menu for "enter", in the form for "create", in the room of Bobby's game
    /// for "join" and in the player's own room for "leave". Bobby has a game open in the last
    /// three. The beforehand action runs after he has created it and before the player connects;
    /// for "enter" it isn't run.
    /// </summary>
    private void GoTo(string request, Action? beforehand = null)
    {
        if (request == "enter")
        {
            LogInForGood();
            return;
        }
        EnterLobby(() =>
        {
            Opposite.Create();
            beforehand?.Invoke();
        });
        Press(request == "join" ? "View" : "Create a game");
        if (request != "leave")
            return;
        Press("Create the game");
        Await<WaitingForPlayersPrompt>();
    }

    /// <summary>
    /// Carries frames between player and services. An empty sequence drops a frame, one entry
    /// without delay passes it on. The flags are read for each frame, so a change affects those
    /// that come later and brings back none that were dropped.
    /// </summary>
    private sealed class BrokenRoad : IRoad
    {
        public bool IsWayHomeClosed { get; set; }

        public bool IsWayThereClosed { get; set; }

        public IEnumerable<(string Frame, TimeSpan Delay)> ToPlayer(string frame) => IsWayHomeClosed ? [] : [(frame, TimeSpan.Zero)];

        public IEnumerable<(string Frame, TimeSpan Delay)> ToServices(string frame) => IsWayThereClosed ? [] : [(frame, TimeSpan.Zero)];
    }
}
