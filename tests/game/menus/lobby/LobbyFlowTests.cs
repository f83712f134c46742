/*
 * Whole journeys through the menus are played here against a working lobby: joining or creating a
 * game, going back, logging out and changing the account. Most tests begin with the inherited
 * EnterLobby, which logs in, lets Opposite enter first and ends on the online screen. Those that
 * reach a match finish in PlayOneCard, which shows that the table can really be played at. Several
 * run once for each input device, because the mouse presses a button within a row where keys and
 * gamepad choose the row itself.
 */
using marro;
using marro.src.account;
using Networking.lobby.responses;
using ravirorade.menus;
using ravirorade.menus.prompts;
using ravirorade.settings;
using Services;
using Stage;
using Stage.Drawing;
using Stage.Input;
using zyv.core;
using zyv.core.session;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>The way from the first menu to a match against somebody from the lobby.</summary>
public sealed class LobbyFlowTests : LobbyFlowTest
{
    [Test]
    public void A_locked_game_is_joined_with_the_right_password_alone([Values(With.Mouse, With.Keys, With.Gamepad)] With device)
    {
        EnterLobby(() => Opposite.Create(password: "moon"));
        Press(device == With.Mouse ? "View" : "Row", device);
        Await<WaitingForPlayersPrompt>();
        Assert.That(Words, Does.Contain("Bobby's game").And.Contain("Short").And.Contain("Locked with a password"));

        Press("Join the game", device);
        Await<GamePasswordPrompt>();
        // The line break sends the password. After the wrong one the same prompt must still be
        // open and take the next attempt, so "moon" is typed without opening it again.
        Host.Type("sun\n");
        Game.RunUntil(() => Words.Contains("That isn't this game's password. Please try again."));
        Await<GamePasswordPrompt>();
        Host.Type("moon\n");
        PlayOneCard();
    }

    [Test]
    public void A_new_game_waits_in_its_room_until_somebody_joins([Values(With.Mouse, With.Keys, With.Gamepad)] With device)
    {
        EnterLobby();
        Press("Create a game", device);
        Press("Create the game", device);
        Await<WaitingForPlayersPrompt>();
        Assert.That(Words, Does.Contain("Mirabelle's game"));

        Press("back", device);
        Await<OnlineMatchesPrompt>();
        Press(device == With.Mouse ? "Open" : "Row", device);
        Await<WaitingForPlayersPrompt>();

        // Single also checks that the game was announced just once, although its room was left and
        // opened again in between.
        Opposite.Join(Opposite.Heard.OfType<LobbyGameAdded>().Single().GameSession!.GameID!);
        PlayOneCard();
    }

    [Test]
    public void Back_in_the_first_menu_keys_go_on_where_they_left_it_and_open_the_settings([Values] bool isLoggedIn)
    {
        if (isLoggedIn)
            LogInForGood();
        else
            Start();
        Host.SkipsAnimations = false;
        Press("Play online", With.Keys);
        Control("back");
        Host.Press(Key.Escape);
        // Without a login, "Play online" leads to one more step, which takes a further Escape to
        // leave.
        if (!isLoggedIn)
            Host.Press(Key.Escape);
        Game.RunUntil(() => Game.IsAtLandingMenu);
        Host.RunSeconds(3);
        Assert.That((Selected!.Name, AccountUtils.IsLoggedIn()), Is.EqualTo(("menu.multiplayer", isLoggedIn)));

        Host.Press(Key.Escape);
        Await<SettingsPrompt>();
    }

    [Test]
    public void A_login_that_ends_in_another_scene_leads_to_no_lobby()
    {
        LogInForGood();
        // With its providers cleared, the game has to log in again when "Play online" is pressed.
        // The delay of five seconds keeps that login under way while the scene changes, so it
        // succeeds in a place where no lobby may be opened.
        AccountUtils.ClearProviders();
        Services.Slowness = TimeSpan.FromSeconds(5);
        Services.Break(Fault.Slow, "userpassauth");
        Press("Play online");
        Await<Spinner>();
        Game.Run(new ChangeScene(SceneNames.EmptyScene));
        Host.RunUntil(AccountUtils.IsLoggedIn);
        Host.RunSeconds(5);
        Assert.That((AccountUtils.IsLoggedIn(), Finder.FindOrThrow<LobbySessionProvider>().IsConnecting, SessionProvider.Find().Initialized), Is.EqualTo((true, false, false)));
    }

    [Test]
    public void Who_logs_out_or_changes_the_account_leaves_the_lobby_too([Values] bool isWaiting, [Values] bool logsOut)
    {
        EnterLobby();
        if (isWaiting)
        {
            Press("Create a game");
            Press("Create the game");
            Await<WaitingForPlayersPrompt>();
            // An unsent draft, which must not pass to the next account: the last assertion finds
            // it empty once Corvin has entered.
            Scenes.Find<ChatView>()!.messageInput.Text = "Between you and me: ";
        }

        Press("Settings");
        Press("Account");
        if (logsOut)
        {
            Press("Sign out");
            // Long enough for a second message about the logout to appear, were there one.
            Host.RunSeconds(40);
            Assert.That(Words.Count(static words => words.Contains("signed", StringComparison.OrdinalIgnoreCase)), Is.EqualTo(1));
            Press("OK");
        }
        else
        {
            GoOnAsCorvin();
        }
        Press("Done");

        Await<LandingPrompt>();
        Press("Play online");
        if (logsOut)
        {
            Await<LoginPrompt>();
            return;
        }
        Await<OnlineMatchesPrompt>();
        Assert.That(Finder.FindOrThrow<ChatProvider>().Draft, Is.Empty);
    }

    /// <summary>
    /// Ends a journey at the table: Bobby takes his seat, the player gets a choice and plays her
    /// first playable card. No warning about a listener may have been logged on the way there.
    /// </summary>
    private void PlayOneCard()
    {
        Game.RunUntil(() => Game.IsAtTable);
        using var opponent = Bobby.Play();
        Assert.That(Game.RunToChoice());
        Game.Answer(Game.Playable[0]);
        Assert.That(Host.Logged.Where(entry => entry.Type == LogType.Warning).Select(entry => entry.ToString()), Has.None.Contains("listener"));
    }
}
