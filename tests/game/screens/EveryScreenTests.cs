/*
 * Drives the whole client to each named screen and checks the words and controls found there. Ways
 * maps a screen's name to the steps that lead to it from the landing menu, and Screens hands those
 * names to the tests. Open ends the previous game, prepares the next host, starts it, takes the
 * steps and lets the screen settle. Most helpers return this instance, so that a way can chain its
 * preparation, such as a login or a table, before By presses controls in order.
 */
using System.Text.Json.Nodes;
using marro;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.vesk.data;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks.Matches;
using Tricks.Solo;
using Tricks.Table;
using tricks.match;
using tricks.vesk;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.commands;
using zyv.core.notifications;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Opens each screen as a player reaches it. A new screen needs a line in <see cref="Ways"/>.</summary>
[Category("Long")]
public sealed class EveryScreenTests : LocalPlayTest
{
    private const string LongestName = "WilhelminaAmaliaMathilde";
    private const string AskingAtTable = $"{LongestName}\nasks you to play";

    /// <summary>The first is the smallest that a player can make.</summary>
    private static readonly (int Width, int Height)[] Windows = [(960, 600), (1280, 800), (2560, 1440)];

    /// <summary>From the landing menu of a new player.</summary>
    private static readonly Dictionary<string, Action<EveryScreenTests>> Ways = new()
    {
        ["landing"] = _ => { },
        ["quit"] = go => go.By("Quit"),
        ["rules"] = go => go.By("Rules"),
        ["settings"] = go => go.By("Settings"),
        ["feedback"] = go => go.WithServices().By("Settings", "Send feedback"),
        ["terms"] = go => go.By("Settings", "Terms of use"),
        ["no-services"] = go => go.By("Settings", "Account"),
        ["sign-in"] = go => go.WithServices().By("Settings", "Account"),
        ["register"] = go => go.WithServices().By("Settings", "Account", "Create an account"),
        ["forgot-password"] = go => go.WithServices().By("Settings", "Account", "Forgot your password?"),
        ["signing-in"] = go => go.Show(new FlavoredSpinner([PromptFlavors.WaitingForServer, PromptFlavors.SigningIn], "mira@example.org")),
        ["terms-to-accept"] = go => go.Show(new EulaPrompt(actionRequired: true)),
        ["account"] = go => go.LoggedIn().By("Settings", "Account"),
        ["change-password"] = go => go.LoggedIn().By("Settings", "Account", "Change password"),
        ["rankings"] = go => go.Show(Rankings.Prompt(players: 24)),
        ["local-play"] = go => go.By("Play"),
        ["setup-solo"] = go => go.By("Play", Alone),
        ["setup-for-two"] = go => go.By("Play", ForTwo),
        ["challenges"] = go => go.By("Play", "Challenges"),
        ["challenges-won"] = go => go.WithAllChallengesWon().By("Play", "Challenges"),
        ["achievements"] = go => go.By("Play", "Achievements"),
        ["trays"] = go => go.By("Play", "Achievements", "Tables"),
        ["continue"] = go => go.AtTable(Setups.Solo()).By("Settings", "Save and leave", "Play", Alone),
        ["damaged-save"] = go => go.FindDamagedSave(),
        ["unsaved-game"] = go => go.OnFullDisk().AtTable(Setups.Solo()).By("Settings", "Save and leave", "Play"),
        ["unsaved-settings-at-table"] = go => go.OnFullDisk().AtTable(Setups.Solo()).By("Settings"),
        ["unsaved-quit"] = go => go.OnFullDisk().By("Quit"),
        ["friends"] = go => go.AmongFriends(),
        ["friend-chosen"] = go => go.AmongFriends().By("Ottilie"),
        ["friend-removal"] = go => go.AmongFriends().By(LongestName, "Remove from friends"),
        ["friend-game"] = go => go.AmongFriends().By(LongestName, "Ask for a game"),
        ["friend-invitation"] = go => go.AmongFriends().By("Add a friend"),
        ["news"] = go => go.WithNews(count: 8),
        ["four-news"] = go => go.WithNews(count: 4),
        ["no-news"] = go => go.WithNews(count: 0).By("News"),
        ["news-page"] = go => go.WithNews(count: 8).By("Swans, explained"),
        ["lobby"] = go => go.InLobby(LongestName, "Ottilie"),
        ["empty-lobby"] = go => go.InLobby(),
        ["setup-online"] = go => go.InLobby().By("Create a game"),
        ["own-room"] = go => go.InLobby("Ottilie").By("Create a game", "Create the game"),
        ["own-locked-room"] = go => go.InLobby().InOwnLockedRoom(),
        ["room"] = go => go.InLobby(LongestName).By("View"),
        ["game-password"] = go => go.InLobby(LongestName).By("View", "Join the game"),
        ["table"] = go => go.AtTable(Setups.Solo()).Game.Play(choices: 5),
        ["large-card"] = go => go.AtTable(Dealt("B3 K2 K4")).Host.MoveMouse(InputPlayer.ControlOf(go.Game.Playable[^1])),
        ["exchange"] = go => go.AtTable(Dealt("B3 K3 M3")).Game.Play(choices: 1),
        ["put-under"] = go => go.AtTable(Dealt("B5 K5 M5")).Game.Play(choices: 1),
        ["score-chart"] = go => go.AtTable(Setups.Solo()).Press(Scenes.Find<TricksScoreChartButton>()!.GetBelow<Button>()!),
        ["settings-at-table"] = go => go.AtTable(Setups.Solo()).By("Settings"),
        ["resign"] = go => go.AtTable(Setups.Solo()).By("Settings", "Give up"),
        ["online-table"] = go => go.LeftAtOnlineTable(),
        ["eventful-trick"] = go => go.LeftAtOnlineTable().Tell("Wilhelmina… took it: Bells led, no trump played<br>Treasures: 2 points. Goal reached: last round. Swan: you lead"),
        ["online-settings"] = go => go.LeftAtOnlineTable().By("Settings"),
        ["asked-at-table"] = go => go.AskedAtTable(),
        ["question-at-table"] = go => go.AskedAtTable().By(AskingAtTable),
        ["waiting"] = go => go.WaitLong(),
        ["challenge-table"] = go => go.By("Play", "Challenges", "challenges.play").AwaitChoice(),
        ["hand-over"] = go => go.By("Play", ForTwo, Begin).Game.RunUntil(() => go.Game.HandOver is not null),
        ["lesson"] = go => go.By("Tutorial").Learn("tutorial1.t2lead.2"),
        ["last-lesson"] = go => go.By("Tutorial").Learn(Learner.LastQuestion),
        ["end-of-round"] = go => go.AtTable(Dealt("B6 B8 B10")).PlayUntil<EndOfRoundPrompt>(),
        ["victory"] = go => go.AtTable(Dealt("B6 B8 B10", goal: 6)).PlayUntil<EndOfGamePrompt>(),
        ["defeat"] = go => go.AtTable(Dealt("K1 K2 K4", goal: 6)).PlayUntil<EndOfGamePrompt>(),
    };

    /// <summary>Buttons that lead to the page which the screen opens on, or fetch what it shows already.</summary>
    private static readonly (string Screen, string Button)[] ChosenAtFirst =
    [
        ("rules", "game"), ("challenges", "Normal"), ("challenges-won", "Normal"), ("friend-chosen", "Row"),
        ("lobby", "refresh"), ("empty-lobby", "refresh"), ("trays", "Row"),
    ];

    /// <summary>
    /// Null until a way calls LogIn or WithNews, so helpers that read it with an exclamation mark
    /// must call LogIn first. Open and the teardown dispose it.
    /// </summary>
    private StandIn? services;

    private static IEnumerable<string> Screens => Ways.Keys;

    /// <summary>Those that should answer a click: what is chosen already has nothing to add.</summary>
    private static List<Selectable> Pressable => OnScreen.Controls.FindAll(control => control is Button or DropDown or Toggle { Group: null } or Toggle { IsOn: false });

    /// <summary>
    /// One string to compare before and after a press. The masking of text fields is part of it
    /// because uncovering a password changes no label or toggle; a change that touches none of
    /// these four, such as scrolling, goes unnoticed.
    /// </summary>
    private string AllThatShows => string.Join(
        '|', [.. Prompts, .. Words, .. Scenes.FindAll<Toggle>().Select(toggle => (object)toggle.IsOn), .. Scenes.FindAll<TextField>().Select(text => (object)text.IsMasked)]);

    [TearDown]
    public void EndServices() => services?.Dispose();

    [TestCaseSource(nameof(Screens))]
    public void Its_words_can_be_read_in_every_window(string screen)
    {
        List<string> faults = [];
        foreach (var window in Windows)
        {
            // Starts the game anew for each window, as the size is set on the host before its
            // start. Faults are gathered over all windows, so one run reports them together.
            Open(screen, window);
            faults.AddRange(Proofreader.Faults().Select(fault => $"At {window.Width}: {fault}"));
        }
        Assert.That(faults, Is.Empty, string.Join('\n', faults));
    }

    [TestCaseSource(nameof(Screens))]
    public void Each_control_that_can_be_used_changes_something_and_that_can_be_read_in_the_smallest_window(string screen)
    {
        List<string> faults = [];
        // A press may lead anywhere, so the screen is opened afresh for each control and next
        // picks the following one from the new list. This relies on the same order at every
        // opening. With three controls, Open runs four times: the fourth finds nothing at index 3
        // and ends the loop.
        for (var next = 0; ; next++)
        {
            Open(screen, Windows[0]);
            if (Pressable.ElementAtOrDefault(next) is not { } control)
                break;
            var (name, before) = ($"{control.Name} ({next})", AllThatShows);
            Press(control);
            Host.RunSeconds(0.5f);
            // Quitting counts as an effect, and leaves no screen to compare or proofread.
            if (Host.HasQuit)
                continue;
            // The exceptions go by the control's name without its index, so an entry such as Row
            // excuses all rows of that screen.
            if (AllThatShows == before && !ChosenAtFirst.Contains((screen, control.Name)))
                faults.Add($"{name} does nothing");
            faults.AddRange(Proofreader.Faults().Select(fault => $"After {name}: {fault}"));
        }
        Assert.That(faults, Is.Empty, string.Join('\n', faults));
    }

    [TestCase("terms")]
    [TestCase("terms-to-accept")]
    [TestCase("rankings")]
    [TestCase("achievements")]
    [TestCase("news")]
    public void A_gamepad_s_right_stick_scrolls_what_is_too_long(string screen)
    {
        Open(screen, Windows[0]);
        // A bar shorter than its full length marks content that doesn't fit. Single also fails if
        // two such views are open, as it would be unclear which one the stick should move.
        var view = Scenes.FindAll<ScrollView>().Single(static view => view.VerticalBar is { Size: < 1 });

        Host.Push(GamepadAxis.VerticalRight, -1);
        Host.RunSeconds(1);

        Assert.That(view.VerticalPosition, Is.LessThan(0.5f));
    }

    [Explicit("Leaves artifacts/pictures/screen-*.png, to be looked at.")]
    [TestCaseSource(nameof(Screens))]
    public void Pictures(string screen)
    {
        foreach (var window in Windows)
        {
            Open(screen, window);
            SavePicture($"screen-{screen}");
        }
    }

    /// <summary>
    /// Fixes the cards of all hands, with the player's own in the first argument. The goal decides
    /// which summary comes first: B6 B8 B10 leads to EndOfRoundPrompt with 21, but to
    /// EndOfGamePrompt with 6.
    /// </summary>
    private static TricksMatchInitData Dealt(string hand, int goal = 21)
    {
        var setup = TricksTable.Deal(hand, "K6 K8 K7", "M6 M2 M4", people: 1, matchType: "Solo");
        setup.victoryScore = goal;
        return setup;
    }

    /// <summary>
    /// Seeds each offline match that is running, whoever started it, so that matches begun through
    /// the menus are dealt alike in every run too. Open calls it after each frame, because the
    /// command appears only while a way is being walked.
    /// </summary>
    private static void DealTheSameCards()
    {
        foreach (var start in CommandRegistry.GetRunningCommands().OfType<PlayOfflineMatch>())
            start.Setup.randomSeed = 1;
    }

    /// <summary>
    /// The order matters: the old services and game end first, BeforeEachStart must be set before
    /// Start uses it, and the way needs a running game. The two seconds at the end let the screen
    /// settle before anyone reads it.
    /// </summary>
    private void Open(string screen, (int Width, int Height) window)
    {
        EndServices();
        EndGame();
        // Plain assignment drops what an earlier way has added. Ways that restart add their own
        // part with +=, which keeps the window size and the fixed cards for the second start.
        BeforeEachStart = host =>
        {
            (host.Screen.Width, host.Screen.Height) = window;
            host.AroundEachFrame = frame =>
            {
                frame();
                if (!host.HasQuit)
                    DealTheSameCards();
            };
        };
        Start();
        Ways[screen](this);
        Host.RunSeconds(2);
    }

    /// <summary>
    /// Each control must be there once the one before it has been pressed, so the words are given
    /// in the order of the path.
    /// </summary>
    private EveryScreenTests By(params string[] controls)
    {
        foreach (var words in controls)
            Press(words);
        return this;
    }

    /// <summary>
    /// Puts a prompt straight on the modal layer, for screens whose usual path would need an answer
    /// from outside.
    /// </summary>
    private void Show(IPrompt prompt) => CommandUtil.Execute(new DisplayGenericPrompt(ModalScopes.Find().Modal, prompt));

    /// <summary>
    /// Plays by clicks up to the first choice, so the caller finds a table where a card can be
    /// played.
    /// </summary>
    private EveryScreenTests AtTable(TricksMatchInitData setup)
    {
        Game.Start(setup);
        new InputPlayer(Game, Means.Clicks).RunToChoice();
        return this;
    }

    /// <summary>Nobody answers there, but the forms are offered.</summary>
    private EveryScreenTests WithServices()
    {
        Prefs.PlatformAuthURL.SetWithoutSave("https://localhost");
        Prefs.NotificationURL.SetWithoutSave("https://localhost/");
        return this;
    }

    /// <summary>
    /// Gives Mira a name but makes no StandIn; ways that need answers from services use LogIn
    /// instead.
    /// </summary>
    private EveryScreenTests LoggedIn()
    {
        Mira.LogIn(LongestName);
        return this;
    }

    /// <summary>At services that answer.</summary>
    private Account LogIn()
    {
        services = new StandIn(time: new HostClock());
        Host.Use(services);
        var player = services.AddAccount("mira@example.org", "clockwork1", LongestName);
        Mira.LogIn(services.TokenOf(player));
        return player;
    }

    private EveryScreenTests AmongFriends()
    {
        LoggedIn();
        // Set before the list is opened, so that it shows each kind of row at once: a friend
        // online, one who doesn't play this game, and a request in either direction.
        Mira.Knows([Mira.Friend("Ottilie", isOnline: true), Mira.Friend(LongestName, playsThisGame: false)], Mira.From("Emil"), Mira.To("Theodora"));
        Press("Friends");
        Await<FriendsListPrompt>();
        return this;
    }

    /// <summary>Each of the others has opened a locked game there.</summary>
    private EveryScreenTests InLobby(params string[] others)
    {
        LogIn();
        foreach (var name in others)
        {
            using var lobby = services!.AddPeer(name).EnterLobby();
            // Only the game of LongestName gets a password, which is why the way to the password
            // question joins that one. The games are made before the list is opened, so it finds
            // them there.
            lobby.Create(password: name == LongestName ? "moon" : null);
        }
        Press("Play online");
        Await<OnlineMatchesPrompt>();
        return this;
    }

    private void InOwnLockedRoom()
    {
        // Its first answer would take the game away again.
        Game.RunUntil(() => Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized);
        // The room is filled from a description made by QuietLobby, not from a game created at the
        // services.
        QuietLobby.Show(new WaitingForPlayersPrompt(QuietLobby.Describe(QuietLobby.GameOf("Me#", number: 2))));
        Await<WaitingForPlayersPrompt>();
    }

    /// <summary>By an opponent whose turn it is.</summary>
    private EveryScreenTests LeftAtOnlineTable()
    {
        var player = LogIn();
        var opponent = services!.AddPeer(LongestName);
        var session = services.BeginGame(player, opponent.Account, new() { ["victoryScore"] = "35" }, seed: 7);
        // The opponent plays only inside this block. It has to last until the player's first
        // choice, since the opponent may have to move before that.
        using (opponent.Play(session.GameID))
        {
            Game.Run(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
            AwaitChoice();
        }
        // Passes the turn to the opponent, who has stopped playing by now, so the table stays as
        // it is while the ten seconds go by.
        Game.Answer(Game.Playable[0]);
        Host.RunSeconds(10);
        return this;
    }

    /// <summary>By a friend, while playing the computer.</summary>
    private EveryScreenTests AskedAtTable()
    {
        // The lambda reads the field when a host starts, not here, so it may be added before LogIn
        // has filled the field. Restart below is the start that uses it.
        BeforeEachStart += host => host.Use(services!);
        var player = LogIn();

        // Where the notices come from is settled at the start.
        Restart();
        // The restarted game is logged in again, with a token for the same account, so that the
        // later invitation finds its player.
        Mira.LogIn(services!.TokenOf(player));
        Finder.FindOrThrow<Notifications>().Request();
        AtTable(Setups.Solo());
        services!.BeginGame(services.AddPeer(LongestName).Account, player, new() { ["gameType"] = "FriendChallenge", ["FriendGame"] = "True" });
        Control(AskingAtTable);
        return this;
    }

    /// <summary>Of the opponent, beside the table.</summary>
    private void Tell(string deed)
    {
        var note = Scenes.Find<TableLook>()!.PreviousTrick;
        // Removed before the words are set, so that it can't write its own over them.
        Scenes.Find<Commentary>()!.Destroy();
        note.Words = deed;
    }

    private void WaitLong()
    {
        // The condition never turns false, so the wait lasts until the screen is closed and its
        // button has time to appear.
        CommandUtil.Execute(new While(static () => true).WhilePlayerWaits(new WaitForAnswer()));
        Control("Stop waiting");
    }

    /// <summary>If there are any, an alert comes with them, and opens them by itself.</summary>
    private EveryScreenTests WithNews(int count)
    {
        services = new StandIn(time: new HostClock());
        var feed = JsonNode.Parse(services.News)!;
        var tiles = feed["tiles"]!.AsArray();
        // Keeps one tile more than count, or none for zero: a count of 8 removes everything from
        // index 9 on, a count of 0 everything from index 0. The feed must hold at least count + 1
        // tiles, or RemoveRange gets a negative number and throws.
        tiles.RemoveRange(count > 0 ? count + 1 : 0, tiles.Count - (count > 0 ? count + 1 : 0));
        services.News = feed.ToJsonString();
        BeforeEachStart += host => host.UseNews(services);
        Restart();
        // Without news no prompt opens by itself, and waiting for one would fail; that way presses
        // the News button instead.
        if (count > 0)
            Await<DuzarozuvPrompt>();
        return this;
    }

    private EveryScreenTests WithAllChallengesWon()
    {
        foreach (var challenge in ChallengeLadder.All())
            ChallengeUtil.MarkChallengeComplete(challenge.scenarioName);
        return this;
    }

    private void FindDamagedSave()
    {
        AtTable(Setups.Solo());
        var file = Path.Combine(Game.SaveFolder, $"{Setups.Solo().gameID}.json");
        // The table above has left a save under the game's ID. It is overwritten during the
        // restart, and a lone brace is no complete JSON, so reading it must fail.
        Restart(() => File.WriteAllText(file, "{"));
        Choose(Alone);
        Await<ContinueOfflineGamePrompt>();
        Assert.That(Game.TakeErrors(), Has.All.Contain("is damaged"));
    }

    private EveryScreenTests OnFullDisk()
    {
        _ = new ReluctantDisk(Game.Folder) { Mood = Mood.Full };
        // Changing a preference forces a write, so the full disk is noticed here, before the way
        // goes on. The errors are taken at once, and any other kind among them fails the test.
        Prefs.MusicVolume.Set(0.2f);
        Assert.That(Game.TakeErrors(), Has.All.Contain("Could not write"));
        return this;
    }

    private void Learn(string until)
    {
        // An empty action keeps the waiting passive, so that the Learner alone moves the lesson
        // on.
        Game.WhileWaiting = static _ => { };
        Game.RunUntil(() => Game.IsAtTable);
        new Learner(Game, Means.Clicks).GoOnUntil(until);
    }

    /// <summary>
    /// The condition also plays. It looks for the summary first, because DismissPrompts would close
    /// it along with the rest; otherwise it clears the prompts, answers an open choice with the
    /// first playable card and returns false to be asked again. With fixed hands, this simple play
    /// leads to the same summary each time.
    /// </summary>
    private void PlayUntil<TSummary>() => Game.RunUntil(() =>
    {
        if (Game.Prompts.OfType<TSummary>().Any())
            return true;
        Game.DismissPrompts();
        if (Game.Choice is not null)
            Game.Answer(Game.Playable[0]);
        return false;
    });
}
