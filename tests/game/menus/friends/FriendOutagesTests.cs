/*
 * Puts the friends list to the test with a service that misbehaves, mostly in the same order: the
 * list is opened first, then an endpoint is broken or made to refuse, and only then does the
 * player act through the screen. Breaking comes after opening, so that the login and the
 * preparations still succeed. The table of requests feeds one test, which runs them against the
 * kinds of fault; the other tests follow single stories with their own preparation. Errors that
 * the game logs on the way are expected, and are taken at the end where they occur.
 */
using ravirorade.menus;
using ravirorade.menus.commands;
using ravirorade.menus.prompts;
using Services;
using Stage;
using Vesk.utils.ids;
using zyv.core.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>All that can be asked of the services from the friends list, while they are slow, refuse, break off or answer with somebody's web page.</summary>
public sealed class FriendOutagesTests : FriendshipTest
{
    /// <summary>
    /// Keyed by the name under which the test runs. Where a friendship or an invitation has to
    /// exist already, the entry brings it about in its last argument, which OpenList runs before
    /// Mirabelle connects to the friends service.
    /// </summary>
    private static readonly Dictionary<string, Request> Requests = new()
    {
        ["invite"] = new("social", "invitation may not have got through", "FriendAdded", test => test.Invite("bobby@example.org")),
        ["accept"] = new("social", "answer may not have got through", "FriendInvite", test => test.Press("Accept"), LeadsBack: false, test => test.Bobby.Invite("Mirabelle+1001")),
        ["decline"] = new("social", "answer may not have got through", "FriendInviteDeclined", test => test.Press("Decline"), LeadsBack: false, test => test.Bobby.Invite("Mirabelle+1001")),
        ["remove"] = new("social", "still on the list", "FriendRemoved", test => test.Choose("Remove from friends", "Remove"), Before: Befriend),
        ["challenge"] = new("startfriendgame", "may have been asked", Event: null, test => test.Choose("Ask for a game", "Ask for a game"), Before: Befriend),
    };

    /// <summary>
    /// Read by name through ValueSource, so a new entry in the table is tested with the faults
    /// without further ado.
    /// </summary>
    private static IEnumerable<string> Names => Requests.Keys;

    [Test]
    public void Each_ends_in_one_message_that_can_be_read([ValueSource(nameof(Names))] string name, [Values] Fault fault)
    {
        var request = Requests[name];
        OpenList(() => request.Before?.Invoke(this));
        // Must listen before the request is sent, or the event it is to catch would be missed.
        using var collector = new Collector();
        Services.Break(fault, request.Endpoint);
        request.Send(this);

        Read(request.Message);
        // A minute is time enough for a late answer to arrive, which must neither open a second
        // message nor leave a spinner turning.
        Host.RunSeconds(60);
        Assert.That((Prompts[^1] is FriendsListPrompt, Prompts.OfType<Spinner>().Any()), Is.EqualTo((request.LeadsBack, false)));
        Game.TakeErrors();

        // An invitation names its target as it was typed, since the player knows no account for
        // it; the other requests name Bobby's account.
        var (me, other) = (Mirabelle.ID, name == "invite" ? "bobby@example.org" : Bobby.Account.ID);
        var betweenPlayers = collector.Bodies.Where(static body => body.Contains("target_id", StringComparison.Ordinal));
        // Exactly one event between the two players may be told, from her to him and under the
        // expected name. A challenge expects none.
        Assert.That(betweenPlayers, request.Event is null ? Is.Empty : Has.One.Items.And.One.Match(
            $$"""^\{"occurred":\d+,"environment":"\w*","source_id":"{{me}}","target_id":"{{other}}","eventName":"{{request.Event}}","""));
    }

    /// <summary>
    /// Giving up the wait counts as an uncertain outcome, not as a success, and the typed address
    /// stays as a draft so that it needn't be typed again.
    /// </summary>
    [Test]
    public void Whoever_stops_waiting_for_an_invitation_does_not_read_that_it_is_on_its_way()
    {
        OpenList();
        Services.Break(Fault.Slow, "social");
        Invite("bobby@example.org");
        Press("Stop waiting");
        Read("invitation may not have got through");
        Press("Add a friend");
        Assert.That(Await<AddFriendPrompt>().Draft, Is.EqualTo("bobby@example.org"));
    }

    /// <summary>
    /// Four bodies of a refusal: a key that has words, a sentence that is shown as it is, a key
    /// without words, and a text that is no JSON. The last two fall back to the general message.
    /// </summary>
    [TestCase(403, """{"error":"friends.game.strangers"}""", "no longer friends")]
    [TestCase(403, """{"error":"Bobby is fast asleep."}""", "Bobby is fast asleep.")]
    [TestCase(400, """{"error":"a.key.without.words"}""", "can't be invited just now")]
    [TestCase(403, "Forbidden", "can't be invited just now")]
    public void A_refusal_is_told_in_its_own_words_if_they_can_be_read(int status, string reason, string message)
    {
        // Both endpoints refuse with the same body, because the challenge from the list and the
        // invitation by command must arrive at the same message.
        OpenList(() => Befriend(this));
        Services.Refuse("startfriendgame", status, reason);
        Services.Refuse("sendinvitationemail", status, reason);
        Choose("Ask for a game", "Ask for a game");
        Read(message);

        // The card game itself never writes to friends.
        Await<FriendsListPrompt>().Dismiss();
        CommandUtil.Execute(new RunInviteFriendFlow(new AccountID(Bobby.Account.ID)));
        Read(message);
        Game.TakeErrors();
    }

    /// <summary>
    /// Five games begun directly at the service fill the limit, so her own would be the sixth. Once
    /// Bobby resigns the first, four are left and the same presses lead to a table.
    /// </summary>
    [Test]
    public void A_sixth_game_is_refused_without_an_error_and_a_finished_one_does_not_count()
    {
        OpenList(() => Befriend(this));
        var games = Enumerable.Range(0, 5).Select(_ => Services.BeginGame(Mirabelle, Bobby.Account).GameID).ToList();
        Choose("Ask for a game", "Ask for a game");
        Read("as many online games");

        using var seat = Bobby.Play(games[0]);
        seat.Resign();
        Game.RunUntil(() => seat.Results is not null);
        Choose("Ask for a game", "Ask for a game");
        Game.RunUntil(() => Game.IsAtTable);
    }

    /// <summary>
    /// The connection is cut while logins have ended and the friends service is slow. The words are
    /// checked in 600 single frames, not once at the end, so that even a brief flicker of a
    /// connected list fails.
    /// </summary>
    [Test]
    public void Each_login_that_is_answered_by_an_error_leaves_the_list_without_a_connection()
    {
        OpenList();

        // They would soon get her another login.
        Scenes.FindAll<ContinueGamesBadge>().ForEach(static badge => badge.enabled = false);
        Services.EndLogins();
        Services.Slowness = TimeSpan.FromSeconds(1);
        Services.Break(Fault.Slow, "social");
        Mira.Service.platformSocket!.Abandon();
        // Two frames for the list to notice the loss before the checks begin.
        Host.RunFrames(2);
        for (var frame = 0; frame < 600; frame++)
        {
            Host.RunFrames(1);
            Assert.That(Words, Has.Member("No connection"));
        }
        Game.TakeErrors();
    }

    private static void Befriend(FriendOutagesTests test) => test.Services.Befriend(test.Mirabelle, test.Bobby.Account);

    /// <summary>
    /// Opens Bobby's card and then presses the words in turn. "Ask for a game" is given twice
    /// because the first press is on the card and the second in the prompt that it opens.
    /// </summary>
    private void Choose(params string[] ways)
    {
        Press("Bobby");
        foreach (var words in ways)
            Press(words);
    }

    /// <summary>The services run in this process too, and report the games that they begin.</summary>
    /// <param name="Event">What the collector of events is told, although it comes to nothing.</param>
    /// <param name="LeadsBack">To the list, which makes way for the message.</param>
    private sealed record Request(
        string Endpoint, string Message, string? Event, Action<FriendOutagesTests> Send, bool LeadsBack = true, Action<FriendOutagesTests>? Before = null);
}
