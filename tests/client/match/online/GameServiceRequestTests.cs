/*
 * Runs requests to the game service against a local server whose answers each test chooses, with
 * the GameURL preference pointed at it. The tests look at three sides of a request: what it logs,
 * what a refusal does to the login, and how a session's name is written into the address.
 */
using Networking.game;
using ravirorade.match.commands;
using ravirorade.vesk.data;
using vorn.src.preferences;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class GameServiceRequestTests : ServerTest
{
    /// <summary>
    /// The ID has to be found despite escaped quotes inside it, and in the second row despite a
    /// lower-case key, a space before the colon and an enclosing array.
    /// </summary>
    [TestCase("""{"PlayerSessionId":"seat-\"7\"","GameSession":null}""")]
    [TestCase("""[{"playersessionid" : "seat-7"}, "no player session"]""")]
    public void The_log_never_shows_the_id_that_opens_a_seat(string answer)
    {
        var server = Serve(visit => visit.Answer(200, answer));
        Prefs.GameURL.SetWithoutSave(server.Url + "/");
        Prefs.NetworkLogging.SetWithoutSave(true);

        var request = Run(new GameServiceRequest("createplayersession?gameSessionID=7"));
        request.LogAs("CreatePlayerSession");

        Assert.That(Logged, Has.One.Contains($"CreatePlayerSession: {server.Url}/createplayersession?gameSessionID=7").And.None.Contains("seat"));
    }

    [Test]
    public void A_refusal_ends_the_login_but_not_one_that_was_renewed_meanwhile([Values] bool isRenewed)
    {
        Managers.Add(new PlatformProvider());
        PlatformProvider.SetToken(new PlatformToken { Signature = "old" });
        var renewed = new PlatformToken { Signature = "new" };
        var server = Serve(visit => visit.Answer(401));
        Prefs.GameURL.SetWithoutSave(server.Url + "/");

        // The request is made under the old token and sent after the renewal, so its 401 speaks of
        // the old one and mustn't clear the new.
        var request = new GameServiceRequest("playturn") { LogsErrors = false };
        if (isRenewed)
            PlatformProvider.SetToken(renewed);
        Run(request);

        // The tuple is evaluated from left to right, so Token is read after EndLoginIfRefused has
        // had its effect.
        Assert.That((request.EndLoginIfRefused(), PlatformProvider.Token), Is.EqualTo((!isRenewed, isRenewed ? renewed : null)));
    }

    [Test]
    public void A_start_without_a_seat_leaves_the_player_alone_and_the_sessions_name_asks_for_nothing_else()
    {
        var server = Serve(visit => visit.Answer(404));
        Prefs.GameURL.SetWithoutSave(server.Url + "/");
        var session = new ZYVGameSession { GameSessionID = "a&client=b c/11111111-2222-3333-4444-555555555555" };

        var start = Run(new PlayVeskOnlineMatch(session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));

        Assert.That(start.Status().Code, Is.EqualTo(1));
        // Unescaped, the "&" would end the ID at "a" and add a parameter named client; as %26 it
        // stays part of the value.
        Assert.That(server.Visits.First().Target, Is.EqualTo("/createplayersession?gameSessionID=a%26client%3Db%20c%2F11111111-2222-3333-4444-555555555555"));
    }
}
