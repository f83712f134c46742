/*
 * Tests recording scoreboard events and flushing them to the service. Events wait in the player
 * preferences under a key for each account, and a flush posts them one by one and removes what is
 * settled. Each test logs in as Ann, records through the helper, then compares the posts with the
 * text still stored. Failures matter most here: what was not delivered must stay, without being
 * sent again and again.
 */
using platformCore.scoreboard;
using Services;
using zyv.core;
using zyv.core.commands;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

public sealed class FlushScoreboardEventsTests : ServerTest
{
    private const string Ann = "00000000-0000-0000-0000-00000000000a";
    private const string Bob = "00000000-0000-0000-0000-00000000000b";

    /// <summary>
    /// Maps each event to its deltas and each delta to a count, so level2 with 100 is waiting twice
    /// and match once.
    /// </summary>
    private const string Kept = """{"level2":{"100":2},"match":{"100":1}}""";

    /// <summary>
    /// Negative, so that neither can be taken for an HTTP status.
    /// </summary>
    private const int Unreadable = -1;
    private const int TooLate = -2;

    [SetUp]
    public void LogIn() => PlatformProvider.SetToken(new PlatformToken { AccountID = Ann, Username = "Ann", Signature = "signed" });

    [Test]
    public void Events_that_are_recorded_and_flushed_side_by_side_each_arrive_once()
    {
        var service = Serve(visit => visit.Answer(200));
        Record(service, Ann, "level2", "level2", "a&b");

        // The flushes overlap, so the order is open, but the count is not: three events make three
        // posts, and none is sent twice.
        Assert.That(service.Visits.Select(visit => $"{visit.Method} {visit.Target}"), Is.EquivalentTo(
            new[] { "level2", "level2", "a%26b" }.Select(evt => $"POST /scoreboard/v1/scores?product=tricks&event={evt}&delta=100")));
        Assert.That(service.Visits[0].Headers["zyv_platform_token"], Is.EqualTo(PlatformProvider.TokenString));
        Assert.That(Pending(Ann), Is.EqualTo("{}"));
    }

    /// <summary>
    /// Ann is logged in, so events under an empty account or under Bob's are stored with their own
    /// key and not posted.
    /// </summary>
    [TestCase("")]
    [TestCase(Bob)]
    public void The_events_of_a_guest_or_of_another_account_go_nowhere(string account)
    {
        var service = Serve(visit => visit.Answer(200));
        Record(service, account, "level2", "level2");

        Assert.That((service.Visits.Count, Pending(account)), Is.EqualTo((0, """{"level2":{"100":2}}""")));
    }

    /// <summary>
    /// With 400 the event counts as wrong and is dropped, so all three are posted and nothing
    /// stays. With the other statuses the second level2 is skipped after the first has failed,
    /// match still gets its try, and all are kept. Without a readable answer the flush stops after
    /// one post.
    /// </summary>
    [TestCase(400, "level2 level2 match", "{}")]
    [TestCase(401, "level2 match", Kept)]
    [TestCase(404, "level2 match", Kept)]
    [TestCase(429, "level2 match", Kept)]
    [TestCase(500, "level2 match", Kept)]
    [TestCase(Unreadable, "level2", Kept)]
    [TestCase(TooLate, "level2", Kept)]
    public void All_that_was_not_taken_or_found_wrong_stays_and_is_not_tried_in_vain(int status, string posted, string pending)
    {
        var service = Serve(visit => status switch
        {
            Unreadable => visit.Write("no answer\r\n\r\n"),
            TooLate => visit.Stall(),
            _ => visit.Answer(status),
        });
        // Puts two earlier events in store directly, so that the flush after recording match finds
        // three.
        ZYVPlayerPrefs.SetString($"Scoreboard#{Ann}", """{"level2":{"100":2}}""");
        Record(service, Ann, "match");

        Assert.That(service.Visits.Select(static visit => visit.Target.Split("event=")[1].Split('&')[0]), Is.EqualTo(posted.Split(' ')));
        Assert.That(Pending(Ann), Is.EqualTo(pending));
    }

    /// <summary>
    /// The first text is no JSON at all. The second parses, but holds a null and a delta that is no
    /// number; only the new event may be posted.
    /// </summary>
    [TestCase("{oops")]
    [TestCase("""{"level2":null,"level3":{"many":1}}""")]
    public void A_damaged_text_costs_only_itself(string stored)
    {
        var service = Serve(visit => visit.Answer(200));
        ZYVPlayerPrefs.SetString($"Scoreboard#{Ann}", stored);
        Record(service, Ann, "level2");

        Assert.That(service.Visits, Has.Count.EqualTo(1));
    }

    private static string Pending(string account) => ZYVPlayerPrefs.GetString($"Scoreboard#{account}");

    private void Record(LocalServer service, string account, params string[] events)
    {
        // All commands are made first and then started without waiting in between, so that their
        // recording and flushing overlap.
        var records = Array.ConvertAll(events, evt => new RecordScoreboardEvent(evt, 100, account, service.Url, "tricks", flushWhenDone: true));
        foreach (var record in records)
            CommandUtil.Execute(record);
        Host.RunUntil(() => records.All(record => record.Completed), seconds: 31);
    }
}
