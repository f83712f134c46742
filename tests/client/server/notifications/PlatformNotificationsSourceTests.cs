/*
 * Drives the notifications source through the Notifications manager against a local server whose
 * answer each test can swap. Request waits for the first answer, and Poll lets enough time pass
 * for the source to ask again by itself. The tests then compare the notices listed, the manager's
 * version, the addresses visited and the log. They cover merging of answers, acknowledging,
 * failing answers, a change of account and the conditions under which nobody is asked.
 */
using platformCore.notifications;
using Services;
using Stage;
using Vesk.utils.ids;
using zyv.core.notifications;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class PlatformNotificationsSourceTests : ServerTest
{
    private const string Ann = "00000000-0000-0000-0000-00000000000a";
    private const string Bob = "00000000-0000-0000-0000-00000000000b";

    private Func<Visit, Task> answer = visit => visit.Answer(200, "[]");
    private LocalServer service = null!;
    private PlatformNotificationsSource source = null!;
    private Notifications notifications = null!;

    /// <summary>
    /// Shortens each notice to the last digit of its ID, in list order, so "1 2" stands for the
    /// notices ending in 1 and 2.
    /// </summary>
    private string Listed => string.Join(' ', notifications.All.Select(notice => notice.NotificationID!.ToString()[^1]));

    private IEnumerable<string> Asked => service.Visits.Select(visit => visit.Target);

    [SetUp]
    public void MakeSource()
    {
        // The lambda reads the field at each visit, so a test can change the answer while the
        // server runs. Passing the field itself would fix the first one.
        service = Serve(visit => answer(visit));
        notifications = Managers.Add(new Notifications());
        // The ampersand in the game's name shows whether it is escaped in the query, as a%26b.
        source = new PlatformNotificationsSource($"{service.Url}/", NotificationsSource.NEVER_AUTO_ACKNOWLEDGE, "a&b");
        notifications.SetSource(source);
        LogIn(Ann);
    }

    [Test]
    public void New_notices_keep_coming_and_those_that_were_seen_stay_away()
    {
        answer = visit => visit.Answer(200, Notices(1, 2));
        Request();
        Assert.That((Listed, service.Visits[0].Headers["zyv_platform_token"]), Is.EqualTo(("1 2", PlatformProvider.TokenString)));

        notifications.Acknowledge(notifications.All[0]);
        var version = notifications.Version;
        Poll();
        // The service still lists 1, but it was acknowledged here and stays away. As nothing else
        // is new, the version stands still.
        Assert.That((Listed, notifications.Version), Is.EqualTo(("2", version)));
        answer = visit => visit.Answer(200, Notices(1, 2, 3));
        Poll();
        Assert.That((Listed, notifications.Version), Is.EqualTo(("2 3", version + 1)));

        notifications.AcknowledgeAll();
        Host.RunSeconds(1);
        // Every question and acknowledgement in order: the first request, the single
        // acknowledgement, one question for each of the two polls, and the last one for all, which
        // names no client.
        Assert.That(Asked, Is.EqualTo(new[]
        {
            "/get?client=a%26b", "/ack?notificationID=00000000-0000-0000-0000-000000000001&client=a%26b", "/get?client=a%26b", "/get?client=a%26b", "/ackAll",
        }));
    }

    [Test]
    public void What_was_seen_on_another_device_goes_and_an_answer_without_notices_takes_none_away()
    {
        answer = visit => visit.Answer(200, Notices(1, 2));
        Request();
        var version = notifications.Version;
        // None of these is a list of notices, though two of them are valid JSON, so they must not
        // be mistaken for an empty list.
        foreach (var nonsense in new[] { "Back soon.", "", "null", "{}" })
        {
            answer = visit => visit.Answer(200, nonsense);
            Poll();
        }
        answer = visit => visit.Answer(503);
        Poll();
        // Of the five useless answers only the 503 leaves a log entry.
        Assert.That((Listed, notifications.Version, Logged.Count()), Is.EqualTo(("1 2", version, 1)));

        answer = visit => visit.Answer(200, Notices(2, 3));
        Poll();
        Assert.That(Listed, Is.EqualTo("2 3"));
        Assert.That(notifications.Version, Is.GreaterThan(version));
        answer = visit => visit.Answer(200, Notices(1, 2));
        Poll();
        // Notice 2 keeps its place, 3 goes, and 1 is appended. It had vanished because the service
        // left it out, not because it was acknowledged here, so it may return.
        Assert.That(Listed, Is.EqualTo("2 1"), "The service holds it after all.");
    }

    /// <summary>The answer that is on its way doesn't know of them yet.</summary>
    [Test]
    public void What_comes_or_is_seen_while_the_service_answers_stays_so()
    {
        answer = visit => visit.Answer(200, Notices(1, 2));
        Request();
        var mayAnswer = new TaskCompletionSource();
        answer = async visit =>
        {
            await mayAnswer.Task;
            await visit.Answer(200, Notices(1, 2));
        };
        // Waits until the second question has arrived. Its answer is held back, so what follows
        // happens while it is under way.
        Host.RunUntil(() => service.Visits.Count == 2, seconds: 11);
        notifications.Acknowledge(notifications.All[0]);
        // The late answer lists 1 and 2. Notice 1 was acknowledged meanwhile and must not return,
        // and 3, which the answer lacks, must not be removed.
        source.handle(new Notification(new NotificationID(new Guid("00000000-0000-0000-0000-000000000003")), null, "{}"));
        mayAnswer.SetResult();
        Poll();
        Assert.That(Listed, Is.EqualTo("2 3"));
    }

    [TestCase("refuses")]
    [TestCase("is cut off")]
    [TestCase("talks nonsense")]
    [TestCase("is silent")]
    public void A_first_answer_that_says_nothing_counts_as_none_and_the_next_is_taken(string fault)
    {
        // The cut-off answer announces 800 bytes and sends one; the nonsense has status 200 but
        // breaks off within its JSON.
        answer = visit => fault switch
        {
            "refuses" => visit.Answer(503),
            "is cut off" => visit.Write("HTTP/1.1 200 OK\r\nContent-Length: 800\r\n\r\n["),
            "talks nonsense" => visit.Answer(200, """{"1":[null,"""),
            _ => visit.Stall(),
        };
        // Returns only when the manager is initialized, so even a failed or missing first answer
        // has to bring that about.
        Request();
        Host.RunSeconds(25);
        Assert.That((Listed, Logged.Count()), Is.EqualTo(("", fault == "refuses" ? 1 : 0)));

        answer = visit => visit.Answer(200, Notices(1));
        // Nobody requests again here; the source has to recover by its own asking.
        Host.RunUntil(() => Listed == "1", seconds: 41);
    }

    [Test]
    public void Another_account_finds_none_of_the_notices_of_the_one_before()
    {
        answer = visit => visit.Answer(200, Notices(1));
        Request();
        // Logging out alone takes nothing away. The reset comes when another account logs in.
        PlatformProvider.ClearToken();
        Assert.That((notifications.Initialized, Listed), Is.EqualTo((true, "1")));

        LogIn(Bob);
        Assert.That(notifications.Initialized, Is.False);
        Request();
        Assert.That(Listed, Is.EqualTo("1"), "The same notice may go to both.");
    }

    [Test]
    public void An_answer_for_the_account_before_is_not_shown_to_the_next()
    {
        var mayAnswer = new TaskCompletionSource();
        answer = async visit =>
        {
            await mayAnswer.Task;
            // Answers by the token of the request, so a late answer meant for Ann would show as 1
            // and Bob's own as 2.
            await visit.Answer(200, visit.Headers["zyv_platform_token"].Contains(Ann) ? Notices(1) : Notices(2));
        };
        // The waiting helper is of no use here, since the answer is held back until Bob has logged
        // in.
        notifications.Request();
        Host.RunUntil(() => service.Visits.Count == 1);

        LogIn(Bob);
        mayAnswer.SetResult();
        Host.RunUntil(() => notifications.Initialized);
        Assert.That(Listed, Is.EqualTo("2"));
    }

    /// <summary>
    /// Each case takes away just one of the three conditions, so each must be enough to prevent a
    /// visit.
    /// </summary>
    [TestCase(false, true, true)]
    [TestCase(true, false, true)]
    [TestCase(true, true, false)]
    public void Nobody_is_asked_without_a_service_a_login_or_a_network(bool hasService, bool isLoggedIn, bool hasNetwork)
    {
        if (!hasService)
            notifications.SetSource(new PlatformNotificationsSource("", "tricks"));
        if (!isLoggedIn)
            PlatformProvider.ClearToken();
        Host.Network.Pretended = hasNetwork ? Reachability.LocalNetwork : Reachability.None;

        notifications.Request();
        // Long enough for repeated asking to show up too, not only the first request.
        Host.RunSeconds(25);

        Assert.That((Listed, service.Visits.Count), Is.EqualTo(("", 0)));
    }

    private static void LogIn(string account) => PlatformProvider.SetToken(new PlatformToken { AccountID = account, Username = "Zoe", Signature = "signed" });

    /// <summary>
    /// Takes single digits only, since a longer number would make the last group of the ID too
    /// long. In the inner text only the doubled braces are filled in; the single ones are JSON.
    /// </summary>
    private static string Notices(params int[] numbers) =>
        $"[{string.Join(',', numbers.Select(number => $$"""{"notificationID":"00000000-0000-0000-0000-00000000000{{number}}","payload":"{}"}"""))}]";

    /// <summary>
    /// The 31 seconds leave room for a request to a silent service to be given up.
    /// </summary>
    private void Request()
    {
        notifications.Request();
        Host.RunUntil(() => notifications.Initialized, seconds: 31);
    }

    /// <summary>
    /// Just over ten seconds, which holds one further question and its answer.
    /// </summary>
    private void Poll() => Host.RunSeconds(10.1f);
}
