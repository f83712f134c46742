/*
 * Walks to every older dialog by its buttons, checks its words and its use by keys, and leaves it
 * again. Listed gathers the type names of the dialogs as test cases, Reach starts the game in the
 * state a screen needs, and the screen's entry in Ways does the rest. The entries chain small
 * helpers that return the test itself: the With helpers and the table helpers prepare a state,
 * then By presses buttons in order. Helpers that return nothing, such as Resigned or LoseSession,
 * can only end a chain. Reach finishes once the wanted dialog is on top and input is free.
 */
using lib.duzarozuv;
using marro;
using ravirorade.match.commands;
using ravirorade.menus;
using ravirorade.vesk.data;
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Older;
using Tricks.Solo;
using tricks.menus;
using vorn.src.leaderboards;
using vorn.src.match;
using vorn.src.matchMaking.messages;
using vorn.src.menus;
using vorn.src.menus.friendList;
using vorn.src.preferences;
using zyv.core;
using zyv.core.duzaRozuv;
using zyv.core.match;
using zyv.core.notifications;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>
/// Opens each screen of <see cref="OlderScreens"/> by the buttons that lead there, and leaves it by Escape. A new screen needs a line
/// in <see cref="Ways"/>.
/// </summary>
[Category("Long")]
public sealed class EveryOlderScreenTests : OlderOnlineTest
{
    private const string More = "More screens";
    /// <summary>
    /// The words of the button on the home screen. The button at the table is another one, pressed
    /// by the literal "Options" in WithSavedGame and in the way to OptionsPlaymatRenderer.
    /// </summary>
    private const string Options = "settings";

    /// <summary>From the home screen of Mira, who is logged in, or from the table.</summary>
    private static readonly Dictionary<string, Action<EveryOlderScreenTests>> Ways = new()
    {
        // Messages and questions
        [nameof(OkDialog)] = go => go.By(More, "News", "A message from the server"),
        [nameof(ErrorDialog)] = go => go.WithoutFeedback().By(Options, "Send feedback").Write("Hello").By("Send"),
        [nameof(ConfirmOrCancelDialog)] = go => go.WithRunningGame().By("Running games", "Resign"),
        [nameof(ContinueOrRestartDialog)] = go => go.WithSavedGame().By("Two players"),
        [nameof(QuitConfirmDialog)] = go => go.By(Options, "Quit"),

        // Options
        [nameof(OptionsMenuRenderer)] = go => go.By(Options),
        [nameof(OfflineOptionsMenu)] = go => go.By(More, "Options without an account"),
        [nameof(SoundOptionsRenderer)] = go => go.By(Options, "Sound"),
        [nameof(GameOptionsRenderer)] = go => go.By(Options, "Mute"),
        [nameof(VideoOptionsRenderer)] = go => go.By(Options, "Picture"),
        [nameof(ConfirmScreenChangeDialogRenderer)] = go => go.By(More, "Question after a new picture size"),
        [nameof(TraySelectionDialog)] = go => go.By(Options, "Tray and colour"),
        [nameof(FeedBackDialog)] = go => go.By(Options, "Send feedback"),
        [nameof(RulesDialog)] = go => go.By(More, "Rules"),
        [nameof(RulesChoiceDialog)] = go => go.By(More, "Rule books"),
        [nameof(EulaRenderer)] = go => go.By(Options, "Terms of use"),

        // Home
        [nameof(GameSelectMenu)] = _ => { },
        [nameof(GameSelectMenuDemo)] = _ => { },
        [nameof(MoreScreens)] = go => go.By(More),
        [nameof(SoloGameOpponentSelectMenu)] = go => go.By("Play"),
        [nameof(MultiplayerGameSelect)] = go => go.By("Play online"),
        [nameof(SoloGameTypeSelectMenu)] = go => go.By(More, "Play"),
        [nameof(SinglePlayerCampaignMenu)] = go => go.By("Campaigns"),
        [nameof(PassAndPlayNameDialog)] = go => go.By(More, "Play", "Two players"),
        [nameof(PromptForTutorialMenu)] = go => go.By(More, "What the start asks"),
        [nameof(QueuePopup)] = go => go.By(More, "News from the queue"),
        [nameof(CatalogDialog)] = go => go.By(More, "More games"),
        [nameof(BundledMOTDRenderer)] = go => go.By(More, "From the makers"),

        // News
        [nameof(NewsBoard)] = go => go.By(More, "News"),
        [nameof(DuzaRozuvNewsTilesDialogRenderer)] = go => go.By(More, "News", "News"),
        [nameof(DuzaRozuvTilesDialogRenderer)] = go => go.By(More, "News", "All tiles"),
        [nameof(DuzaRozuvAlertDialogRenderer)] = go => go.By(More, "News", "Alert"),

        // Account
        [nameof(LoginForm)] = go => go.By(Options, "Sign in"),
        [nameof(ResetPasswordDialog)] = go => go.By(Options, "Sign in", "Forgot your password?"),
        [nameof(ChangePasswordDialog)] = go => go.Remembered().By(Options, "Change password"),
        [nameof(LogOutConfirmation)] = go => go.By(More, "Sign out"),
        [nameof(ThanksForRegisteringDialogRenderer)] = go => go.By(More, "Thanks for a new account"),
        [nameof(UpgradeDialog)] = go => go.By(More, "A newer version is out"),

        // Friends and rankings
        [nameof(FriendListMenu)] = go => go.By("friends"),
        [nameof(AddFriendDialog)] = go => go.By("friends", "Add a friend"),
        [nameof(RemoveFriendConfirmation)] = go => go.By("friends", "Remove"),
        [nameof(InviteToGameConfirmation)] = go => go.By(More, "Invite to the game"),
        [nameof(CreateFriendGame)] = go => go.By("friends", "Challenge"),
        [nameof(FriendSelectMenu)] = go => go.By("Play online", "Invite a friend", "Row"),
        [nameof(RankingsMenu)] = go => go.By(More, "Rankings and achievements"),
        [nameof(VantleLeaderboardDialogRenderer)] = go => go.By("leaderboard"),
        [nameof(LeaderboardDialogRenderer)] = go => go.By(More, "Rankings of the lobby"),

        // Online
        [nameof(TricksRankedGameSelect)] = go => go.By("Play online", "Open games"),
        [nameof(ConfigureGameDialog)] = go => go.By("Play online", "Open games", "Create a game"),
        [nameof(WaitingForPlayersDialog)] = go => go.By("Play online", "Open games", "Create a game", "Create the game"),
        [nameof(GamePasswordPromptDialog)] = go => go.WithLockedGame().By("Play online", "Open games", "Row"),
        [nameof(OnlineMatchSetupDialog)] = go => go.By(More, "New online game"),
        [nameof(PassAndPlaySetupDialog)] = go => go.By("Play online", "Two players"),
        [nameof(CasualGameSelect)] = go => go.By(More, "Any opponent"),
        [nameof(ContinueGameMenu)] = go => go.WithRunningGame().By("Running games"),
        [nameof(GamesListErrorDialog)] = go => go.By(More, "Too many games"),
        [nameof(NotificationPopupDialog)] = go => go.WithRunningGame().Notified(),
        [nameof(DisconnectedMenuAlert)] = go => go.By("Running games").LoseSession(),

        // At the table
        [nameof(OptionsPlaymatRenderer)] = go => go.AtTable().By("Options"),
        [nameof(ResignDialogRenderer)] = go => go.AtTable().By("Resign"),
        [nameof(HasResignedDialogRenderer)] = go => go.AtOnlineTable().Resigned(),
        [nameof(DisconnectedAlert)] = go => go.AtOnlineTable().HearOfEnd(),
    };

    /// <summary>
    /// NUnit asks for the cases before any test is set up, so this brings up a host of its own. The
    /// names are copied into a list before that host is disposed. Inactive dialogs count too, and
    /// Distinct keeps a type that occurs in several places from becoming several cases with one
    /// name.
    /// </summary>
    private static List<string> Listed()
    {
        using var host = new HeadlessHost();
        Managers.Start();
        return [.. OlderScreens.OfMenus().Concat(OlderScreens.OfTable()).SelectMany(static part => part.GetAllBelow<DialogRenderer>(includeInactive: true))
            .Select(static dialog => dialog.GetType().Name).Distinct()];
    }

    [TestCaseSource(nameof(Listed))]
    public void Buttons_open_it_keys_reach_all_of_it_its_words_can_be_read_and_Escape_leaves_it(string screen)
    {
        // Reach has already waited for free input and one second more, so the checks below see the
        // dialog after it has opened.
        var dialog = Reach(screen, 960, 600);
        Assert.That(Proofreader.Faults(), Is.Empty);
        if (Selected is null)
            Host.Press(Key.Tab);
        // The walk comes after the Tab above, which is pressed only if the dialog has selected
        // nothing by itself; a selection made by the dialog is left as it is.
        Assert.That(KeyWalk.Faults(Host, dialog.gameObject), Is.Empty);

        // In a field with words, the first Escape only ends the typing.
        if (Selected?.Get<TextField>() is { Text: not "" })
            Host.Press(Key.Escape);
        // This Escape has to leave the dialog. If the selected field is empty, or no field is
        // selected, it is the only one sent; a field that holds words gets two in all.
        Host.Press(Key.Escape);
        Host.RunSeconds(1);
        // A DefaultDialogRenderer needn't go away; any other dialog must be destroyed or hidden.
        // The last part also demands that something is left to look at, either a visible dialog or
        // the table, so an Escape that ends on an empty screen never meets the condition.
        Game.RunUntil(() => !IsInputBlocked && (dialog is DefaultDialogRenderer || !dialog.IsLive() || !dialog.Visible) && (Showing.Count > 0 || Game.IsAtTable));
    }

    [Explicit("Leaves artifacts/pictures/older-screen-*.png, to be looked at.")]
    [TestCaseSource(nameof(Listed))]
    public void Pictures(string screen)
    {
        Reach(screen, 960, 600);
        SavePicture($"older-screen-{screen}");
        (Host.Screen.Width, Host.Screen.Height) = (1280, 800);
        // The size changes while the dialog stays open, so frames have to run at 1280 by 800
        // before the second picture is taken.
        Host.RunSeconds(0.5f);
        SavePicture($"older-screen-{screen}");
    }

    /// <summary>
    /// Starts the game at the given size, in one of three ways, and follows the entry in Ways. The
    /// demo's home screen is only launched, because Open would wait for GameSelectMenu. The two
    /// sign-in screens start from Open, without a login. All others start logged in, with Bobby
    /// already a friend, so that the friend list has a row to press.
    /// </summary>
    private DialogRenderer Reach(string screen, int width, int height)
    {
        // Has to be added before Launch, Open or LogIn below, since it acts on the start that
        // these bring about. A handler added later would leave this start with the usual size and
        // content.
        BeforeEachStart += host =>
        {
            host.UseContent(Services);
            host.UseNews(Services);
            (host.Screen.Width, host.Screen.Height) = (width, height);
            // Set at every start and not saved; it is true for the demo's home screen alone.
            Prefs.DemoBuild.SetWithoutSave(screen == nameof(GameSelectMenuDemo));
        };
        if (screen == nameof(GameSelectMenuDemo))
            Launch();
        else if (screen is nameof(LoginForm) or nameof(ResetPasswordDialog))
            Open();
        else
            LogIn(() => Services.Befriend(Mirabelle, Bobby.Account));
        // Comes before the lookup, so that a screen without an entry fails with this message and
        // not with a KeyNotFoundException.
        Assert.That(Ways, Does.ContainKey(screen), "A new screen needs a line here.");
        Ways[screen](this);
        // Compares the exact type name, while AwaitScreen also accepts a derived type. A dialog
        // that merely inherits from the wanted one doesn't end the wait.
        Game.RunUntil(() => !IsInputBlocked && OnTop?.GetType().Name == screen);
        Host.RunSeconds(1);
        return OnTop!;
    }

    /// <summary>
    /// Presses the words one after the other, each on the screen that the one before has opened.
    /// By(More, "Play", "Two players") goes from home through MoreScreens and
    /// SoloGameTypeSelectMenu to PassAndPlayNameDialog.
    /// </summary>
    private EveryOlderScreenTests By(params string[] controls)
    {
        foreach (var words in controls)
            Press(words, With.Keys);
        return this;
    }

    private EveryOlderScreenTests Write(string text)
    {
        // The text is typed at whatever has the keys, so the dialog must have them first;
        // AwaitScreen waits for that.
        AwaitScreen<FeedBackDialog>();
        Host.Type(text);
        return this;
    }

    /// <summary>
    /// Belongs before the buttons in the way to ErrorDialog, where sending the feedback has to end
    /// in an error. The change isn't saved.
    /// </summary>
    private EveryOlderScreenTests WithoutFeedback()
    {
        Prefs.NotificationURL.SetWithoutSave("");
        return this;
    }

    /// <summary>
    /// Comes before the options are opened, so that the flag already holds when "Change password"
    /// is looked for.
    /// </summary>
    private EveryOlderScreenTests Remembered()
    {
        Prefs.RememberAutoLogin.Set(true);
        return this;
    }

    /// <summary>
    /// Bobby begins the game and goes on playing it. His seat is kept by the base class and given
    /// up in LeaveTables, so nothing needs to be cleaned up here.
    /// </summary>
    private EveryOlderScreenTests WithRunningGame()
    {
        BeginGame();
        return this;
    }

    /// <summary>
    /// Bobby opens a game with a password in the lobby. Pressing its row then leads to
    /// GamePasswordPromptDialog instead of into the game.
    /// </summary>
    private EveryOlderScreenTests WithLockedGame()
    {
        BobbyInLobby().Create(password: "moon");
        return this;
    }

    /// <summary>
    /// Plays to the first choice, then saves by the table's own menu. This ends on
    /// SoloGameTypeSelectMenu and not at home, which is why the way to ContinueOrRestartDialog goes
    /// on with "Two players" alone.
    /// </summary>
    private EveryOlderScreenTests WithSavedGame()
    {
        Game.Start(Setups.PassAndPlay());
        Assert.That(Game.RunToChoice());
        By("Options", "Save and leave");
        AwaitScreen<SoloGameTypeSelectMenu>();
        return this;
    }

    /// <summary>
    /// Asks for the notifications directly. The way calls WithRunningGame first, so Bobby's game
    /// exists when the request goes out.
    /// </summary>
    private EveryOlderScreenTests Notified()
    {
        Finder.FindOrThrow<Notifications>().Request();
        return this;
    }

    /// <summary>
    /// The assertion makes a game that never comes to a choice fail here, and not later as a button
    /// that can't be found.
    /// </summary>
    private EveryOlderScreenTests AtTable()
    {
        Game.Start(Setups.Solo());
        Assert.That(Game.RunToChoice());
        return this;
    }

    /// <summary>
    /// Starts the match by its command and not through the menus. Mira is named first here, whereas
    /// BeginGame of the base class names Bobby first, and Bobby isn't set to play. The fixed seed
    /// gives the same game each time.
    /// </summary>
    private EveryOlderScreenTests AtOnlineTable()
    {
        Game.Run(new PlayVeskOnlineMatch(Services.BeginGame(Mirabelle, Bobby.Account, seed: 7), isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        Assert.That(Game.RunToChoice());
        return this;
    }

    /// <summary>
    /// Needs a running match, because the message carries the ID found in MatchModel. The numbers
    /// fit together: 1200 less 12 is 1188.
    /// </summary>
    private void Resigned() =>
        Services.Tell(Mirabelle, MatchModel.Find().GameID!, new ResignedFromGame { GameID = MatchModel.Find().GameID, EloChange = -12, NewEloRating = 1188 });

    /// <summary>
    /// Waits until the list of running games has the keys before it ends the session, so that the
    /// alert comes up over that menu and not while it is still opening.
    /// </summary>
    private void LoseSession()
    {
        AwaitScreen<ContinueGameMenu>();
        Finder.FindOrThrow<SessionProvider>().Terminate(DisconnectReasons.Error);
    }

    /// <summary>
    /// Passes the news of a disconnection to the provider as a message, while LoseSession
    /// terminates the session itself.
    /// </summary>
    private void HearOfEnd() =>
        Finder.FindOrThrow<SessionProvider>().DispatchOfflineMessage(new SessionProvider.Disconnected { Reason = DisconnectReasons.Error }, sanitize: false);
}
