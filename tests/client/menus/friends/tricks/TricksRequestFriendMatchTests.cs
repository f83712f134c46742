/*
 * Sends a request for a game with a friend to a local server and checks both the query it makes
 * and how it reads the answer. Ask points the game address at that server and sets a token before
 * it runs the command, since both go into the request.
 */
using Services;
using tricks.menus.commands;
using Vesk.utils.ids;
using vorn.src.preferences;
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class TricksRequestFriendMatchTests : ServerTest
{
    /// <summary>
    /// Serves as the body of the answer and as the expected message, so the refusal has to be
    /// passed on unparsed.
    /// </summary>
    private const string Reason = """{"error":"some.reason"}""";

    private static readonly AccountID Bo = new("11111111-2222-3333-4444-555555555555");

    /// <summary>
    /// Status 200 alone isn't enough: "{}" names no session and ends as an error. The other
    /// statuses become the code themselves, even with an empty body.
    /// </summary>
    [TestCase(200, """{"GameSessionId":"arn/match","Port":1904}""", 0, null)]
    [TestCase(200, "{}", CoreErrors.UNEXPECTED_EXCEPTION, "The server named no game session.")]
    [TestCase(403, Reason, 403, Reason)]
    [TestCase(500, "", 500, "")]
    public void A_refusal_keeps_its_code_and_reason_and_only_a_session_is_a_success(int status, string body, int code, string? message)
    {
        var server = Serve(visit => visit.Answer(status, body));

        var request = Ask(server);

        Assert.That((request.Status().Code, request.Status().Exception?.Message, request.GameSession?.Port), Is.EqualTo((code, message, code == 0 ? 1904 : (int?)null)));
        // The "&" in "Bo & Co" must arrive as %26, or it would begin a new parameter and cut the
        // name short. The options travel as one escaped JSON object.
        Assert.That(server.Visits.Single().Target, Is.EqualTo(
            $"/game/v1/startfriendgame?aiCount=0&aiLevel=0&accounts={Bo}&names=Bo%20%26%20Co&gameOptions=%7B%22victoryScore%22%3A%2221%22%7D&client=tricks"));
        Assert.That(server.Visits[0].Headers["zyv_platform_token"], Is.EqualTo(PlatformProvider.TokenString));
    }

    [Test]
    public void A_connection_that_ends_before_the_answer_begins_no_second_game()
    {
        // The handler returns without answering. The server might have begun a game by then, so
        // asking again could make a second one; a single visit shows that the command doesn't.
        var server = Serve(_ => Task.CompletedTask);

        Ask(server);

        Assert.That(server.Visits, Has.Count.EqualTo(1));
    }

    private TricksRequestFriendMatch Ask(LocalServer server)
    {
        Prefs.GameURL.SetWithoutSave(server.Url + "/game/v1/");
        PlatformProvider.SetToken(new PlatformToken { AccountID = "ada", Username = "ada@example.org", Signature = "signed" });
        return Run(new TricksRequestFriendMatch(Bo, "Bo & Co", aiCount: 0, aiLevel: 0, "tricks", new() { ["victoryScore"] = "21" }));
    }
}
