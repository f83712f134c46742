/*
 * Checks the request that starts a game with friends against a server that gives a fixed answer:
 * what it asks for, and when it counts as a success.
 */
using Vesk.utils.ids;
using vorn.src.matchMaking;
using vorn.src.preferences;

namespace Tests.older.friends;

public sealed class RequestFriendMatchTests : ServerTest
{
    private static readonly AccountID Bo = new("11111111-2222-3333-4444-555555555555");
    private static readonly AccountID Cleo = new("66666666-7777-8888-9999-000000000000");

    /// <summary>
    /// Both answers arrive with status 200, so success must depend on the content, here a
    /// GameSessionId.
    /// </summary>
    [TestCase("""{"GameSessionId":"arn/match"}""", true)]
    [TestCase("<html>Welcome to our hotel</html>", false)]
    public void It_names_all_friends_in_their_order_and_only_a_session_is_a_success(string answer, bool succeeds)
    {
        var server = Serve(visit => visit.Answer(200, answer));
        Prefs.GameURL.SetWithoutSave(server.Url + "/game/v1/");

        var request = Run(new RequestFriendMatch([Bo, Cleo], ["Bo & Co", "Cleo"], aiCount: 0, aiLevel: 5, "tricks"));

        Assert.That(request.Status().Succeeded, Is.EqualTo(succeeds));
        // Accounts and names keep the same order. The ampersand in a name becomes %26, or it would
        // start a new parameter.
        Assert.That(server.Visits.Single().Target, Is.EqualTo(
            $"/game/v1/startfriendgame?aiCount=0&aiLevel=5&accounts={Bo},%20{Cleo}&names=Bo%20%26%20Co,%20Cleo&client=tricks"));
    }
}
