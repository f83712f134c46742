/*
 * Ends Mira's session in different ways and checks what she sees. With saved credentials the lobby
 * returns silently; without them a screen that needs the session gives the reason and leads home.
 * After a logout, or on a screen that needs no session, nothing is said. Lose ends the session
 * through the provider, and the last test takes away the network instead.
 */
using marro.src.account;
using ravirorade.menus;
using Stage;
using tricks.menus;
using Tricks.Older;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

/// <summary>The session ends while Mira looks at a list that needs it.</summary>
public sealed class DisconnectionTests : OlderOnlineTest
{
    [Test]
    public void A_login_that_works_brings_the_lobby_back_without_a_word()
    {
        LogIn();
        // The saved credentials are what lets the game log in again by itself.
        AccountUtils.SaveCredentials(Email, Password, Mirabelle.ScreenName, Mirabelle.ScreenNameID);
        Prefs.AcceptedEULA.Set(true);
        Show<TricksRankedGameSelect>();
        Lose(DisconnectReasons.Error);
        // Checked at once, before any frame runs; otherwise the wait below could pass on the old
        // session.
        Assert.That(IsInLobby, Is.False);
        Game.RunUntil(() => IsInLobby);
        Host.RunSeconds(2);
        // A single screen also proves that no alert was laid over it.
        Assert.That(Showing.Single(), Is.TypeOf<TricksRankedGameSelect>());
        // A game that Bobby creates now must appear with its button, which shows that the lobby is
        // live and not just drawn.
        BobbyInLobby().Create();
        Control("Join");
    }

    [TestCase(DisconnectReasons.UNKNOWN, "You have lost touch with the game")]
    [TestCase(DisconnectReasons.Error, "other players")]
    [TestCase(DisconnectReasons.Timeout, "took too long")]
    [TestCase(DisconnectReasons.DuplicateLogin, "another device")]
    public void Without_one_the_player_reads_why_and_goes_home(DisconnectReasons reason, string words)
    {
        // No credentials are saved in this test, so no silent login can hide the alert.
        LogIn();
        Show<ContinueGameMenu>();
        Lose(reason);
        AwaitScreen<DisconnectedMenuAlert>();
        Assert.That(Words, Has.Some.Contains(words));
        Press("OK");
        AwaitScreen<GameSelectMenu>();
    }

    /// <summary>
    /// Each case keeps quiet for its own reason: the first screen needs the session but the player
    /// logged out, the second loses the session by error but doesn't need it.
    /// </summary>
    [TestCase(DisconnectReasons.Logout, typeof(ContinueGameMenu))]
    [TestCase(DisconnectReasons.Error, typeof(MoreScreens))]
    public void Whoever_logs_out_or_looks_at_something_else_hears_nothing(DisconnectReasons reason, Type screen)
    {
        LogIn();
        if (screen == typeof(ContinueGameMenu))
            Show<ContinueGameMenu>();
        else
            Show<MoreScreens>();
        Lose(reason);
        // Leaves time for a late alert to appear before the screen is checked.
        Host.RunSeconds(5);
        Assert.That(Showing.Single(), Is.TypeOf(screen));
    }

    [Test]
    public void A_screen_that_needs_the_network_says_at_each_visit_that_there_is_none()
    {
        LogIn();
        Host.Network.Pretended = Reachability.None;
        // The second visit shows that reading the message once doesn't silence it for later.
        for (var visit = 0; visit < 2; visit++)
        {
            Show<CasualGameSelect>();
            Read("other players are out of reach");
            Host.RunSeconds(2);
            // After the message is closed the screen stays, and the message must not come back
            // during the same visit.
            Assert.That(Showing.Single(), Is.TypeOf<CasualGameSelect>());
            Show<MoreScreens>();
        }
        Game.TakeErrors();
    }

    private static void Lose(DisconnectReasons reason) => Finder.FindOrThrow<SessionProvider>().Terminate(reason);
}
