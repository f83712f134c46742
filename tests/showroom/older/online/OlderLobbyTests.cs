/*
 * Follows the lobby through logins and logouts that come close upon each other. The tests drop the
 * account with AccountUtils.ClearProviders or change the player through the settings, and then
 * look at what the lobby does for whoever is there next. IsInLobby is the common sign that
 * entering is complete.
 */
using marro.src.account;
using ravirorade.menus;
using Services;
using vorn.src.menus;
using zyv.core;
using zyv.core.session;

namespace Tests;

/// <summary>The lobby opens with each login, in the name of whoever has logged in.</summary>
public sealed class OlderLobbyTests : OlderAccountTest
{
    [Test]
    public void Whoever_logs_out_while_it_opens_hears_no_more_of_it()
    {
        Services.Break(Fault.Slow, "lobby");
        Open();
        LogInMira();
        // Two seconds into a slowed opening the lobby has not answered yet, so the logout falls in
        // the middle of it.
        Host.RunSeconds(2);
        AccountUtils.ClearProviders();
        ExpectHome();
    }

    [Test]
    public void Another_player_at_the_same_device_opens_games_under_their_own_name()
    {
        Services.AddAccount("corvin@example.org", Password, "Corvin");
        using var bobby = Services.AddPeer("Bobby").EnterLobby();
        Open();
        LogInMira();
        // Mira's credentials are stored with a name and number of their own, which must not cling
        // to the game that Corvin opens later.
        AccountUtils.SaveCredentials(Email, Password, "Mirabelle", "1234");
        Game.RunUntil(IsInLobby);

        Press("settings");
        Press("Change the player");
        AwaitScreen<LoginForm>();
        FillIn("corvin@example.org", Password);
        AcceptTerms();
        AwaitScreen<GameSelectMenu>();
        Game.RunUntil(IsInLobby);

        DialogRenderer.Top!.Goto<ConfigureGameDialog>();
        AwaitScreen<ConfigureGameDialog>();
        Press("Create the game");
        AwaitScreen<WaitingForPlayersDialog>();
        bobby.Chat("Who is it?");
        // Both calls of Single also demand that there is one game with one player in it.
        Assert.That(bobby.Games.Single().PlayersInGame!.Single().username, Does.StartWith("Corvin"));
    }

    [Test]
    public void Who_logs_in_within_the_frame_of_a_logout_enters_too()
    {
        var corvin = Services.AddAccount("corvin@example.org", Password, "Corvin");
        Open();
        LogInMira();
        Game.RunUntil(IsInLobby);
        // No frame runs between logout and login, so the new login has to hold although the old
        // session was dropped in the same frame.
        AccountUtils.ClearProviders();
        Mira.LogIn(Services.TokenOf(corvin));
        Game.RunUntil(IsInLobby);
    }

    private static bool IsInLobby() => Finder.FindOrThrow<SessionProvider>().Initialized && Finder.FindOrThrow<ZOVLobbyGameProvider>().Initialized;
}
