/*
 * Checks what the SessionProvider tells its listeners while a session lives, breaks or ends.
 * Listen has Note turn each event into a word in Happened, and FeedHub then logs in and returns
 * the server's side of the session. From there a test sends, cuts or terminates, awaits enough
 * words and compares them. "Connected" comes first each time, because the listener is there before
 * the session.
 */
using Vesk.json.events;
using Vesk.utils.ids;
using zyv.core.networking.trellServer.messages.outgoing;
using zyv.core.notifications;
using zyv.core.session;
using static zyv.core.trellServer.TrellSession;

namespace Tests;

public sealed class AsyncTrellSessionTests : SessionServerTest
{
    [SetUp]
    public void Listen() => Hub.AddListener<ZYVEvent>(Note);

    [Test]
    public void The_hub_hears_the_server_and_speaks_to_it()
    {
        var served = FeedHub();
        served.Send(Salt("one"), Salt("two"));
        Hub.WriteSimpleMessage("GetGames");

        // Waits for both directions: three words from the server's side, and the hub's own message
        // as the last that the server heard.
        Await(() => Happened.Count == 3 && served.Heard[^1].Contains("GetGames"));

        Assert.That(TakeHappened(), Is.EqualTo("Connected, one, two"));
        Assert.That(Hub.Account.AccountID, Is.EqualTo(new AccountID(Ada.ID)));
    }

    [Test]
    public void A_notice_is_followed_by_the_message_in_it_if_there_is_one()
    {
        var served = FeedHub();
        // The first notice carries a message that is known and so gives two words. The second
        // carries an unknown one and gives only its own. The last salt marks the end, as an
        // ignored message leaves nothing to wait for.
        served.Send(Notice("""{"name":"DigestSalt","value":{"salt":"inner"}}"""), Notice("""{"name":"Unknown"}"""), Salt("last"));

        Await(() => Happened.Contains("last"));

        Assert.That(TakeHappened(), Is.EqualTo("Connected, Notification, inner, Notification, last"));
    }

    [Test]
    public void A_login_elsewhere_ends_the_session_after_all_that_came_before()
    {
        var served = FeedHub();
        // "late" follows the duplicate login and must not be heard, while the two salts before it
        // must.
        served.Send(Salt("one"), Salt("two"), new zyv.core.networking.trellServer.messages.incoming.AccountDuplicateLogin(), Salt("late"));

        Await(() => !Hub.Initialized && Happened.Count > 3);

        Assert.That(TakeHappened(), Is.EqualTo("Connected, one, two, DuplicateLogin"));
    }

    [Test]
    public void The_first_reason_for_the_end_counts()
    {
        FeedHub();
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => Happened.Count > 1);

        Assert.That(TakeHappened(), Is.EqualTo("Connected, Logout"));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void A_lost_connection_is_mended_unseen_if_the_server_resumes_the_session()
    {
        // Set before FeedHub, because the session takes over the server's options when it is
        // opened.
        Server.Options["ReconnectEnabled"] = Server.Options["ackAllRequests"] = Server.Options["DropDuplicateReads"] = "true";
        var served = FeedHub();
        served.Cut();
        // Written after the cut, as is the server's salt, so both have to survive the reconnect.
        Hub.WriteSimpleMessage("GetGames");
        served.Send(Salt("one"));

        Await(() => Happened.Count > 3 && served.Heard[^1].Contains("GetGames"));

        // Compared without order, as the salt may arrive before or after the news of the
        // reconnect.
        Assert.That(Happened, Is.EquivalentTo(["Connected", "one", "SilentReconnectStarted", "SilentReconnectSucceded"]));
        Assert.That((Hub.Initialized, Hub.Session.Reconnecting), Is.EqualTo((true, false)));
    }

    [Test]
    public void A_lost_connection_ends_the_session_if_the_server_resumes_none()
    {
        // The same cut as above, but without the reconnect options, so the end is told with its
        // cause.
        FeedHub().Cut();

        Await(() => Happened.Count > 1);

        Assert.That(TakeHappened(), Is.EqualTo("Connected, ReadNull EndOfStreamException"));
    }

    [Test]
    public void A_message_that_can_not_be_unpacked_ends_the_session_with_an_error()
    {
        const uint compressed = 1;
        // The flag announces compressed data, but the text is none, so unpacking fails with
        // InvalidDataException.
        FeedHub().Say("no zlib stream", compressed);

        Await(() => Happened.Count > 1);

        Assert.That(TakeHappened(), Is.EqualTo("Connected, Error InvalidDataException"));
    }

    [Test]
    public void Errors_of_the_client_are_told_to_the_server_while_there_is_one()
    {
        var served = FeedHub();
        LogClientError.SendException(new InvalidOperationException("The cards are wet."));
        WaitUntil(() => served.Heard[^1].Contains("ClientException"));
        Hub.Terminate(DisconnectReasons.Logout);
        Await(() => !Hub.Initialized);
        // There is no session any more, so this must neither throw nor reach the server, whose
        // last message stays the exception.
        LogClientError.SendError("dry", "", "");

        Assert.That(served.Heard[^1], Does.Contain("\"reason\":\"System.InvalidOperationException: The cards are wet.\"").And.Contain("\"AdditionalInfo\":\"The cards are wet.\""));
    }

    private static DigestSalt Salt(string text) => new() { Salt = text };

    private static Notification Notice(string payload) => new(new NotificationID(Guid.NewGuid()), NotificationTypes.Normal, payload);

    /// <summary>
    /// The arm with an exception has to stand before the plain one, or the cause would be lost: a
    /// cut gives "ReadNull EndOfStreamException", a logout just "Logout".
    /// </summary>
    private void Note(ZYVEvent message) => Happened.Add(message switch
    {
        DigestSalt salt => salt.Salt!,
        SessionProvider.Disconnected { Exception: { } cause } end => $"{end.Reason} {cause.GetType().Name}",
        SessionProvider.Disconnected end => $"{end.Reason}",
        _ => message.GetType().Name,
    });
}
