/*
 * Sends notices about online games to a player in the menus and checks what she reads, what her
 * answers do to the game at the service, and where she ends up. Most tests log in and ask for
 * notices with Listen, cause one by beginning a game or by handing the service a message, and wait
 * for its question with ReadQuestion. Then they press an answer or change the game from Bobby's
 * seat or her phone. Faults that concern the answer are set after the question has opened, since
 * opening it needs the service as well. Long waits at the end show that nothing more comes up.
 */
using marro.src.account;
using Networking.game.messages.pbm;
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using ravirorade.settings;
using ravirorade.utils;
using Services;
using Stage;
using Stage.UI;
using tricks.match;
using tricks.vesk.enums;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.messages;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.trellServer;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>What the player hears in the menus of online games.</summary>
public sealed class NoticesTests : OnlineGamesTest
{
    /// <summary>
    /// Shared by the tests, so it is copied wherever it is handed on or extended.
    /// </summary>
    private static readonly Dictionary<string, string> challenge = new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" };

    [TestCase(With.Keys)]
    [TestCase(With.Gamepad)]
    public void A_new_game_is_told_once_and_so_is_each_turn_from_where_the_player_can_go_to_the_table(With device)
    {
        Listen();
        var game = Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID;
        ReadQuestion("for Bobby and Mirabelle");
        Press("Not now", device);
        // Long enough for a notice that was wrongly kept to come up a second time.
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);

        // Bobby plays as soon as he sits down, and so it becomes her turn, which is the next
        // notice.
        SeatBobby(game);
        ReadQuestion("Bobby is waiting for your next card.");
        Press("Play now", device);
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(Game.RunToChoice());
    }

    /// <summary>
    /// The creator is Mirabelle in both cases and only FriendGame differs. With "False" two lines
    /// are read, with "True" the second alone, because a friend was invited and hasn't come by
    /// himself.
    /// </summary>
    [TestCase(false, "Bobby has joined your game.\nBobby is waiting for your next card.")]
    [TestCase(true, "Bobby is waiting for your next card.")]
    public void Who_has_opened_a_game_hears_who_has_joined_it_unless_a_friend_is_only_asked(bool isBetweenFriends, string words)
    {
        Listen();
        // The message is made up, but the game in it is real, so that the service confirms it as
        // still going on when it is asked.
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady
        {
            GameID = Services.BeginGame(Mirabelle, Bobby.Account).GameID, playerSlots = Players("Bobby"), TurnNumber = 1,
            GameOptions = new() { ["matchType"] = "Casual", ["CreatorID"] = Mirabelle.ID.ToString(), ["FriendGame"] = $"{isBetweenFriends}" },
        }));
        ReadQuestion(words);
        // ReadQuestion is content with a part of a text. This asks for the whole, so a line about
        // joining would fail the second case.
        Assert.That(Words, Has.Member(words), "and no more than that");
    }

    [TestCase("Decline", false)]
    [TestCase("Not now", true)]
    public void A_friends_challenge_says_who_and_how_long_and_can_be_declined_for_good(string answer, bool goesOn)
    {
        Listen();
        Services.BeginGame(
            Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True", ["victoryScore"] = "16" }, seed: 7);
        ReadQuestion("Bobby asks you to play.\nUp to 16 points. Usually about three rounds.");
        Press(answer);
        Host.RunSeconds(30);
        // Declining ends the game for both players, while "Not now" closes only the question and
        // leaves both in the game.
        Assert.That((Game.IsAtLandingMenu, Services.IsPlaying(Mirabelle), Services.IsPlaying(Bobby.Account)), Is.EqualTo((true, goesOn, goesOn)));
    }

    [TestCase(With.Mouse)]
    [TestCase(With.Touch)]
    public void A_press_that_was_meant_for_the_menu_doesnt_decline_a_challenge_that_has_just_opened_there(With device)
    {
        Listen();
        // The question needs its real opening here, as the protection against early presses is a
        // matter of time.
        Host.SkipsAnimations = false;
        Challenge();
        Game.RunUntil(() => Words.Contains("Decline"));
        Host.RunSeconds(0.2f);
        // A fifth of a second after the button can be read, a press must still go unheeded. A
        // second later the question is still there, and the same press then counts.
        Press(Scenes.FindAll<Selectable>().Called("Decline")!, device);
        Host.RunSeconds(1);
        Assert.That(Prompts.OfType<ChallengePrompt>(), Is.Not.Empty);

        Press("Decline", device);
        Game.RunUntil(() => !Services.IsPlaying(Mirabelle));
    }

    /// <summary>The second notice is one that the service holds though its game is well under way.</summary>
    [Test]
    public void Declining_never_ends_a_game_that_the_player_has_begun_on_another_device([Values] bool isNoticeForgotten)
    {
        // With a forgotten notice, the game is past its first trick before the question is read.
        // Otherwise her phone sits down while the question is open and hasn't played a card. In
        // both cases declining must be turned down and the game go on.
        Listen();
        var game = Challenge();
        if (isNoticeForgotten)
        {
            Services.Notify(Mirabelle, JSON.ToJSON(new PBMMatchFound { GameID = game, playerSlots = Players("Bobby"), GameOptions = new(challenge) { ["matchType"] = "Casual" } }));
            // Bobby has to be seated first, as her phone would otherwise wait in vain for the
            // trick to go on.
            SeatBobby(game);
            PlayPastFirstTrick(SeatPhone(game));
        }
        ReadQuestion("Bobby asks you to play.");
        if (!isNoticeForgotten)
            SeatPhone(game);
        Press("Decline");
        Read("You have answered on another device.");
        Host.RunSeconds(30);
        Assert.That((Game.IsAtLandingMenu, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, true)));
    }

    [TestCase("a challenge", "Play now")]
    [TestCase("a challenge", "Not now")]
    [TestCase("a challenge", "Decline")]
    [TestCase("a turn", "Play now")]
    [TestCase("a turn", "Not now")]
    [TestCase("a result", "Not now")]
    public void A_question_closes_without_a_word_once_it_is_answered_on_another_device(string about, string answer)
    {
        Listen();
        // A result has no game behind it here, hence the null. It is paired only with "Not now",
        // which doesn't use the game, so SeatPhone isn't reached with null.
        var game = about switch
        {
            "a challenge" => Challenge(),
            "a turn" => Services.BeginGame(Bobby.Account, Mirabelle, seed: 7).GameID,
            _ => null,
        };
        if (game is null)
            Services.Notify(Mirabelle, JSON.ToJSON(new TricksGameResults { results = [] }));
        Await<ConfirmOrDenyPrompt>();
        switch (answer)
        {
            // Each answer is given as another device would give it: by sitting down, by marking
            // the notices as seen, or by resigning. Nothing is pressed here.
            case "Play now":
                SeatPhone(game);
                break;
            case "Not now":
                Services.SeeNotices(Mirabelle);
                break;
            case "Decline":
                SeatPhone(game).Resign();
                break;
        }
        Host.RunSeconds(4);
        // She still plays if there was a game and it wasn't declined. A result gives false,
        // because no game was begun for it.
        Assert.That((Game.IsAtLandingMenu, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, game is not null && answer != "Decline")));
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
    }

    /// <summary>
    /// Before a game is ended, both endpoints have to tell how far it has come. If either gives no
    /// usable answer, the game must be kept, since ending it could cost her a game she has begun.
    /// </summary>
    [TestCase("get", Fault.Garbled)]
    [TestCase("getgames", Fault.Refusing)]
    [TestCase("getgames", Fault.Slow)]
    [TestCase("get", Fault.Slow)]
    public void A_game_isnt_declined_as_long_as_nobody_can_tell_whether_she_has_begun_it(string endpoint, Fault fault)
    {
        Listen();
        Challenge();
        ReadQuestion("Bobby asks you to play.");
        Services.Break(fault, endpoint);
        Press("Decline");
        // A slow service leaves her waiting until she stops it herself. The other faults come back
        // as failures without her doing.
        if (fault == Fault.Slow)
            Press("Stop waiting");
        Read("The game is still on your list.");
        Host.RunSeconds(2);
        Assert.That((Game.IsAtLandingMenu, Services.IsPlaying(Mirabelle)), Is.EqualTo((true, true)));
        Game.TakeErrors();
    }

    /// <summary>The services have ended the login while the question was open, and the menu is getting another.</summary>
    [TestCase("Play now")]
    [TestCase("Decline")]
    [TestCase("See the result")]
    public void An_answer_waits_for_a_login_that_is_on_its_way(string answer)
    {
        Listen();
        // Saved credentials and the accepted terms are what lets the menu log in again without
        // asking her.
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
        // Only the result needs a finished game. It is played to one point by her phone and Bobby,
        // both without help, and its results are then sent as the notice.
        var game = answer == "See the result" ? Services.BeginGame(Mirabelle, Bobby.Account, new() { ["victoryScore"] = "1" }).GameID! : Challenge();
        if (answer == "See the result")
        {
            using var phone = Services.AddPeer(Mirabelle).Play(game);
            SeatBobby(game);
            Game.RunUntil(() => phone.Results is not null);
            Services.Notify(Mirabelle, JSON.ToJSON(phone.Results!));
        }
        Await<ConfirmOrDenyPrompt>();
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, "userpassauth");
        // The login ends only when the question is open, and the next one is slowed by three
        // seconds beforehand, which leaves time to answer in between.
        Services.EndLogins();
        // Both must hold before the press: the old login is gone, and the silent one is already
        // running.
        Game.RunUntil(static () => !AccountUtils.IsLoggedIn() && LoginIfNeeded.FindSilent() is not null);

        Press(answer);
        Game.RunUntil(() => answer == "Decline" ? !Services.IsPlaying(Mirabelle) : !Game.IsInMenus);
        Game.RunUntil(AccountUtils.IsLoggedIn);
        var list = new GetReconnectableGames(ClientVersion.Client);
        Game.Run(list);
        // Asks the service itself and not the screen. The game remains only if she plays it; a
        // declined one and a result she has seen are gone from the list.
        Assert.That(list.Games.Count, Is.EqualTo(answer == "Play now" ? 1 : 0));
        Game.TakeErrors();
    }

    /// <summary>With the lobby goes the account, and the game would count for nobody.</summary>
    [Test]
    public void Whoever_goes_to_a_table_as_the_lobby_is_lost_is_signed_in_there()
    {
        // The login here hangs on the lobby session, so that one is opened first and then ended
        // with an error. The credentials are saved beforehand, as the table has to log her in
        // again without a prompt.
        Listen();
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
        var lobby = Finder.FindOrThrow<LobbySessionProvider>();
        lobby.Initialize(Prefs.LobbyURL + ZOVConstants.PlatformClientFirstUpper);
        Game.RunUntil(() => lobby.Initialized);
        Challenge();
        ReadQuestion("Bobby asks you to play.");
        lobby.Terminate(TrellSession.DisconnectReasons.Error);
        // Makes sure that the login is really lost, or the check at the table would prove nothing.
        Assert.That(AccountUtils.IsLoggedIn(), Is.False);

        Press("Play now");
        Game.RunUntil(() => Game.IsAtTable);
        Assert.That(AccountUtils.IsLoggedIn());
    }

    /// <summary>Between the answers of two services, of which the first still has the game, and the second no longer its notice.</summary>
    [Test]
    public void Who_declines_a_game_as_it_is_taken_back_doesnt_read_that_it_goes_on()
    {
        Listen();
        var opposite = SeatBobby(Challenge());
        ReadQuestion("Bobby asks you to play.");
        Services.Slowness = TimeSpan.FromSeconds(2);
        Services.Break(Fault.Slow, "get");
        Press("Decline");
        Host.RunSeconds(1);
        // Bobby resigns one second into the two by which the answer is delayed, so the game ends
        // while her refusal is still on its way.
        opposite.Resign();
        Host.RunSeconds(10);
        Assert.That(Game.IsAtLandingMenu);
    }

    /// <summary>The service may have heard it all the same, or not.</summary>
    [Test]
    public void Who_stops_waiting_for_a_game_to_be_declined_reads_nothing_of_what_became_of_it()
    {
        Listen();
        Challenge();
        ReadQuestion("Bobby asks you to play.");
        Services.Break(Fault.Slow, "resignfromgame");
        Press("Decline");
        Press("Stop waiting");
        Host.RunSeconds(2);
        // Being at the landing menu means that no message about the game has been left open.
        Assert.That(Game.IsAtLandingMenu);
    }

    [TestCase(429)]
    [TestCase(500)]
    public void A_question_stays_though_the_service_fails_to_say_whether_its_game_still_waits(int answer)
    {
        Listen();
        // Refused before the game begins, so that the very first question about it fails. A
        // failure isn't a no, and the challenge must be shown and stay.
        Services.Refuse("isplayerstillactiveingame", answer);
        Challenge();
        ReadQuestion("Bobby asks you to play.");
        Host.RunSeconds(10);
        Assert.That(Prompts, Has.Some.InstanceOf<ChallengePrompt>());
        Game.TakeErrors();
    }

    [TestCase("Friends")]
    [TestCase("Rankings")]
    public void A_friends_challenge_reaches_who_looks_at_a_panel_meanwhile(string panel)
    {
        Listen();
        Press(panel);
        Await<IPanelPrompt>();
        Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" }, seed: 7);
        Await<ChallengePrompt>();
    }

    [Test]
    public void A_letter_to_the_makers_can_be_finished_first()
    {
        Listen();
        CommandUtil.Execute(new RunFeedbackFlow());
        Await<FeedbackPrompt>();
        Challenge();
        // The notice has ample time to come, and still the letter must stay on top. It is shown
        // only once the letter is closed.
        Host.RunSeconds(10);
        Assert.That(Prompts[^1], Is.InstanceOf<FeedbackPrompt>());

        ((FeedbackPrompt)Prompts[^1]).Dismiss();
        ReadQuestion("Bobby asks you to play.");
    }

    [Test]
    public void So_can_one_that_is_begun_while_the_service_is_asked_about_the_game()
    {
        Listen();
        Services.Slowness = TimeSpan.FromSeconds(3);
        Services.Break(Fault.Slow, "isplayerstillactiveingame");
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMTurnReady
        {
            GameID = Services.BeginGame(Mirabelle, Bobby.Account).GameID, playerSlots = Players("Bobby"), TurnNumber = 2, GameOptions = new() { ["matchType"] = "Casual" },
        }));
        // The letter must be begun after the notice's flow has started and before the service has
        // answered, which the three seconds of delay make possible.
        Game.RunUntil(static () => CommandRegistry.IsRunning<RunTurnReadyNotificationFlow>());
        CommandUtil.Execute(new RunFeedbackFlow());
        Await<FeedbackPrompt>();
        // Longer than the delay, so the answer has arrived and the flow has had its chance to
        // cover the letter.
        Host.RunSeconds(5);
        Assert.That(Prompts[^1], Is.InstanceOf<FeedbackPrompt>());

        ((FeedbackPrompt)Prompts[^1]).Dismiss();
        ReadQuestion("Bobby is waiting for your next card.");
    }

    /// <summary>Two come one right after the other. Only the player closes the list for good.</summary>
    [Test]
    public void Whoever_looks_at_the_friends_is_back_among_them_after_all_notices()
    {
        Listen();
        Press("Friends");
        Await<FriendsListPrompt>();
        // Both games are begun at once, so that the second notice is waiting when the first is
        // closed. The friends must not be back before both are answered.
        Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" });
        Services.BeginGame(Bobby.Account, Mirabelle, seed: 7);
        Await<ChallengePrompt>();
        Press("Not now");
        ReadQuestion("for Bobby and Mirabelle");
        Press("Not now");
        Await<FriendsListPrompt>();

        Press("close");
        // The list that was reopened after the notices must not come back once she has closed it
        // herself.
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void A_challenge_that_is_taken_back_leaves_the_screen()
    {
        Listen();
        var game = Services.BeginGame(Bobby.Account, Mirabelle, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" }).GameID;
        ReadQuestion("Bobby asks you to play.");
        // Bobby resigns before a trick is played, which counts as calling it off, so nobody loses.
        SeatBobby(game).Resign();
        Read("Bobby has called it off.\nNobody has won or lost.");
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void The_first_menu_counts_the_games_that_wait()
    {
        LogIn();
        Host.RunSeconds(6);
        // The same badge is kept throughout: it is invisible without games and fades in fully when
        // there are some.
        var mark = Stage.Scenes.Find<ContinueGamesBadge>()!.Get<CanvasGroup>()!;
        Assert.That(mark.Alpha, Is.Zero);
        BeginGame();
        BeginGame();
        Game.RunUntil(() => mark.Alpha == 1);
        Assert.That(mark.gameObject.GetBelow<Label>()!.Text, Is.EqualTo("2"));
    }

    [Test]
    public void Who_has_challenged_a_friend_hears_that_the_friend_declines()
    {
        Listen();
        SeatBobby(Services.BeginGame(Mirabelle, Bobby.Account).GameID).Resign();
        Read("Bobby would rather not play now.\nNobody has won or lost.");
        Host.RunSeconds(30);
        Assert.That(Game.IsAtLandingMenu);
    }

    [Test]
    public void The_end_of_a_game_is_told_and_leads_to_its_summary()
    {
        // This logs in a new account, so the notice must go to the player that is returned and not
        // to Mirabelle. For the same reason notices are asked for only afterwards, and not through
        // Listen.
        LogIn();
        var (player, results) = FinishGameElsewhere();
        Services.Notify(player, JSON.ToJSON(results));
        Finder.FindOrThrow<Notifications>().Request();
        ReadQuestion("Your game with Bobby has come to its end");
        Press("See the result");
        Await<EndOfRoundPrompt>();
        // Closing the summary of the round is what leads on to that of the game.
        Game.DismissPrompts();
        Await<EndOfGamePrompt>();
    }

    [Test]
    public void Notices_come_one_by_one_and_an_unknown_one_holds_up_nobody()
    {
        Listen();
        // A name that the game doesn't know comes first, so it would block the two after it if it
        // weren't passed over.
        Services.Notify(Mirabelle, """{"name":"SomethingNewer","value":{}}""");
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameResigned { playerSlots = Players("<b>Corvin"), GameOptions = [] }));
        // The opponent has her own name here, so it can't tell the two apart, and the text falls
        // back on "Your opponent".
        Services.Notify(Mirabelle, JSON.ToJSON(new PBMGameResigned { playerSlots = Players("Mirabelle"), GameOptions = [] }));
        Read("<lt>b>Corvin has given up");
        Read("Your opponent has given up");
        Host.RunSeconds(30);
        // Two of the three were read and are gone, one remains in the list, and a single error was
        // logged. After thirty seconds it still hasn't been reported again.
        Assert.That((Game.IsAtLandingMenu, Finder.FindOrThrow<Notifications>().All.Count), Is.EqualTo((true, 1)));
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(1));
    }

    private GameID Challenge() => Services.BeginGame(Bobby.Account, Mirabelle, new(challenge), seed: 7).GameID!;

    /// <summary>
    /// Notices are asked for after the login, because they belong to an account.
    /// </summary>
    private void Listen()
    {
        LogIn();
        Finder.FindOrThrow<Notifications>().Request();
    }

    /// <summary>
    /// Waits for a question, looks for the words anywhere in what is shown, and has the layout
    /// checked. The question stays open, and the caller has to answer it.
    /// </summary>
    private void ReadQuestion(string words)
    {
        Await<ConfirmOrDenyPrompt>();
        Assert.That(Words, Has.Some.Contains(words));
        Assert.That(Proofreader.Faults(), Is.Empty);
    }

    /// <summary>
    /// She comes with her real account and the other with a new one that the service doesn't know,
    /// even if he is called Bobby.
    /// </summary>
    private AccountIDUsernameMetadata[] Players(string other) =>
        [new() { accountID = new(Mirabelle.ID), username = "Mirabelle" }, new() { accountID = new(), username = other }];
}
