/*
 * Checks the lobby's rules with two peers who enter it before each test and record what they hear.
 * A peer's requests are judged by the refusals and starts in Heard and by the open games in Games.
 * The last test uses the game's own session provider instead, to see how the lobby treats an
 * altered token.
 */
using Networking.lobby.responses;
using ravirorade.menus;
using Services;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>What the lobby allows, and what not.</summary>
public sealed class StandInLobbyTests : ServicesTest
{
    private PeerLobby ada = null!;
    private PeerLobby bob = null!;

    [SetUp]
    public void EnterLobby()
    {
        (ada, bob) = (Services.AddPeer("Adamine").EnterLobby(), Services.AddPeer("Bobby").EnterLobby());
    }

    [Test]
    public void A_locked_game_begins_with_the_right_password_and_for_those_who_are_there()
    {
        var game = ada.Create(password: "moon");
        bob.Join(game);
        bob.Join(game, "sun");
        // A missing password and a wrong one get the same refusal.
        Assert.That(bob.Heard.OfType<LobbyJoinFailed>().Select(refusal => refusal.Message), Is.EqualTo(["playonline.error.password", "playonline.error.password"]));

        // Ada goes before the game can begin, so the right password starts it without her hearing
        // of it. The started game is no longer listed, but has a table.
        ada.Dispose();
        bob.Join(game, "moon");
        Assert.That(bob.Heard.OfType<LobbyGameStarted>().Single().GameSession!.GameID, Is.EqualTo(game));
        Assert.That(ada.Heard.OfType<LobbyGameStarted>(), Is.Empty);
        Assert.That(bob.Games, Is.Empty);
        Assert.That(Services.TableOf(game), Is.Not.Null);
    }

    [Test]
    public void A_game_ends_with_its_last_player_and_nobody_gives_up_the_seat_of_another()
    {
        var game = ada.Create();
        // Bob holds no seat in this game, so his leaving must not end it. Ada's does, and joining
        // afterwards is refused as "gone".
        bob.Leave(game);
        Assert.That(bob.Games, Has.Count.EqualTo(1));
        ada.Leave(game);
        bob.Join(game);
        Assert.That(bob.Games, Is.Empty);
        Assert.That(bob.Heard.OfType<LobbyJoinFailed>().Single().Message, Is.EqualTo("playonline.error.gone"));
    }

    [Test]
    public void A_forged_token_opens_no_door()
    {
        // The token was issued to Evelyn, and only its account ID is changed to Ada's.
        var token = Services.TokenOf(Services.AddAccount("evelyn@example.org", "abc123", "Evelyn"));
        token.AccountID = Services.FindAccount("Adamine+1001")!.ID;
        PlatformProvider.SetToken(token);
        var session = Managers.Add(new LobbySessionProvider());
        session.Initialize(Services.Configuration["LobbyURL"] + "Tricks");
        // First the attempt to connect has to end, then the session must lose its initialized
        // state without trying again.
        Host.RunUntil(() => !session.IsConnecting);
        Host.RunUntil(() => !session.Initialized);
        Assert.That(session.IsConnecting, Is.False);
    }
}
