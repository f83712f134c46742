/*
 * Runs the store against a local HTTP service and checks that progress is sent once, and only for
 * its owner, through repeated logins, device swaps, late answers and refusals. The service's
 * handler waits for mayAnswer, adds the deltas it was sent to totals and answers with status.
 * Tests gain wins, call LogIn or Sync, and compare the store's Wins with the service's count from
 * WinsOf. The handler and the test share totals, mayAnswer and status, so a test sets the latter
 * two before it starts the request they are meant for.
 */
using System.Collections.Concurrent;
using offlineChallenges;
using Services;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.challenges;
using vorn.src.preferences;
using zyv.core;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests.Progress;

/// <summary>Against a service that adds up whatever it is sent, for each account.</summary>
public class OfflineChallengesSyncTests : ProgressTest
{
    private readonly ConcurrentDictionary<(string Account, int ID), int> totals = [];
    private LocalServer service = null!;
    /// <summary>
    /// Already completed after setup, so the service answers at once. A test that puts in a new
    /// source holds answers back until it calls SetResult.
    /// </summary>
    private volatile TaskCompletionSource mayAnswer = null!;
    private volatile int status;

    [SetUp]
    public void OpenService()
    {
        totals.Clear();
        status = 200;
        (mayAnswer = new()).SetResult();
        service = Serve(async visit =>
        {
            await mayAnswer.Task;
            var account = JSON.Deserialize<PlatformToken>(visit.Headers["zyv_platform_token"])!.AccountID!;
            // With a status other than 200 the list is empty, so a refused request adds nothing.
            foreach (var delta in status == 200 ? JSON.Deserialize<SyncChallenges>(visit.Body)!.progress! : [])
                totals.AddOrUpdate((account, delta!.key), delta.value, (_, total) => total + delta.value);
            await visit.Answer(status);
        });
        Prefs.ChallengeURL.SetWithoutSave($"{service.Url}/v1/");
    }

    [Test]
    public void Wins_as_a_guest_and_on_two_devices_add_up_exactly_once()
    {
        Win(3);
        LogIn(Ann);

        // The first device has brought 3. On a blank one, 4 guest wins and 1 after the login make
        // 8.
        var first = SwapDevice([]);
        Win(4);
        LogIn(Ann);
        Win();
        Sync();
        Assert.That((Wins, WinsOf(Ann)), Is.EqualTo((8, 8)));

        // Back on the first device, 2 more make 10, and the second login in a row must not send
        // them again.
        var second = SwapDevice(first);
        Win(2);
        LogIn(Ann);
        LogIn(Ann);
        Assert.That((Wins, WinsOf(Ann)), Is.EqualTo((10, 10)));

        // The second device still stores 8. Its login takes over the 10 and sends nothing on top.
        SwapDevice(second);
        LogIn(Ann);
        Assert.That((Wins, WinsOf(Ann)), Is.EqualTo((10, 10)));
    }

    [Test]
    public void A_first_win_of_a_challenge_is_posted_once_and_what_is_gained_meanwhile_follows()
    {
        LogIn(Ann);
        // The first request is held open here, so the win below falls between sending and answer.
        // It must be missing from the first body and stand alone in the second.
        mayAnswer = new();
        ChallengeUtil.MarkChallengeComplete("Challenge01");
        Store.TryToSyncProgressWithServer();
        Store.MatchStarted(SomeGame);
        Win();

        mayAnswer.SetResult();
        Sync();

        Assert.That(service.Visits.Select(visit => visit.Body), Is.EqualTo(
        [
            """{"name":"SyncChallenges","value":{"progress":[{"key":2001,"value":2}],"level":-1}}""",
            """{"name":"SyncChallenges","value":{"progress":[{"key":1013,"value":1}],"level":-1}}""",
        ]));
        var post = service.Visits[0];
        Assert.That((post.Method, post.Target, post.Headers["Content-Type"]), Is.EqualTo(("POST", "/v1/progress?client=unknown", "application/json")));
    }

    [Test]
    public void An_answer_that_comes_after_another_login_is_booked_for_the_account_that_sent()
    {
        LogIn(Bob);
        LogIn(Ann);
        mayAnswer = new();
        Win(2);
        Store.TryToSyncProgressWithServer();
        // Ann's 2 wins are still on their way when Bob takes over. If the answer were booked for
        // Bob, Ann's wins would still count as unsent and could be added again, while some of
        // Bob's 5 could be missed.
        Become(Bob);
        Win(5);

        mayAnswer.SetResult();
        Sync();
        LogIn(Ann);

        Assert.That((Wins, WinsOf(Ann), WinsOf(Bob)), Is.EqualTo((2, 2, 5)));
    }

    [Test]
    public void What_the_service_has_refused_goes_with_the_next_sync()
    {
        LogIn(Ann);
        // The refused win stays unsent, so the second request carries 2 and the total is right
        // after two visits.
        status = 503;
        Win();
        Sync();

        status = 200;
        Win();
        Sync();

        Assert.That((WinsOf(Ann), service.Visits.Count), Is.EqualTo((2, 2)));
    }

    [Test]
    public void A_new_level_is_posted_without_any_progress()
    {
        LogIn(Ann);
        // The level in the body comes from this preference, and a change of it is reason enough to
        // post with empty progress.
        Prefs.SetLastAccountInt("SelectedTray", 3);
        Sync();

        Assert.That(service.Visits.Single().Body, Does.Contain("""{"progress":[],"level":3}"""));
    }

    /// <summary>
    /// Each case lacks something: the guest has no token of its own, Ann has none or Bob's, and in
    /// the last one the token fits but the address is empty.
    /// </summary>
    [TestCase("a guest", null, true)]
    [TestCase("a guest", "Ann", true)]
    [TestCase("Ann", null, true)]
    [TestCase("Ann", "Bob", true)]
    [TestCase("Ann", "Ann", false)]
    public void Nothing_is_sent_without_the_owners_token_and_an_address(string owner, string? token, bool hasAddress)
    {
        if (owner == "Ann")
            Store.SwitchAccount(Ann);
        if (token is not null)
            PlatformProvider.SetToken(new PlatformToken { AccountID = (token == "Ann" ? Ann : Bob).ToString() });
        if (!hasAddress)
            Prefs.ChallengeURL.SetWithoutSave("");
        Win();
        Sync();

        // The win stays unsynced, so it is still there to be sent later.
        Assert.That((service.Visits.Count, Store.ChallengesByID[WonGames].LastSyncedProgress), Is.EqualTo((0, 0)));
        Assert.That(Logged, Is.Empty);
    }

    [Test]
    public void Online_wins_come_from_the_server_and_what_it_has_forgotten_stays()
    {
        LogIn(Ann);
        Win(4);
        Sync();

        // The server's 12 replaces lower values, but its 1 does not lower the local 4. The unknown
        // ID 5 and the null entry are passed over. What was loaded is not sent back, so the visit
        // count stays at 1.
        Store.LoadFromDictionary(JSON.Deserialize<SyncChallenges>(
            """{"progress":[{"key":1010,"value":12},{"key":1011,"value":12},{"key":1012,"value":12},{"key":5,"value":1},null,{"key":1013,"value":1}]}"""));
        Sync();

        Assert.That(Store.Challenges.Where(row => row.Completed).Select(row => row.ChallengeID), Is.EqualTo([1010, 1011]));
        Assert.That((Wins, service.Visits.Count), Is.EqualTo((4, 1)));
    }

    private int WinsOf(AccountID account) => totals.GetValueOrDefault((account.ToString(), WonGames));

    private void Become(AccountID account)
    {
        PlatformProvider.SetToken(new PlatformToken { AccountID = account.ToString() });
        Store.SwitchAccount(account);
    }

    /// <summary>What a login does with the store.</summary>
    private void LogIn(AccountID account)
    {
        Become(account);
        // These are the totals before this device's unsent progress arrives; they are loaded
        // first, and Sync then adds the rest.
        var known = totals.Where(total => total.Key.Account == account.ToString()).ToDictionary(total => total.Key.ID, total => total.Value);
        Store.LoadFromDictionary(new SyncChallenges(known, level: 0));
        Sync();
        Store.MarkAllProgressAsChecked();
    }

    /// <summary>
    /// Frames run until the answer is in, so mayAnswer has to be completed before this is called.
    /// </summary>
    private void Sync()
    {
        Store.TryToSyncProgressWithServer();
        Host.RunUntil(() => !Store.IsSyncing);
    }

    /// <summary>Goes on with another device's preferences, and gives those of this one.</summary>
    private Dictionary<string, string> SwapDevice(Dictionary<string, string> other)
    {
        // The values are read before everything is deleted. Bob's progress is not among the keys
        // and does not travel.
        var own = new[] { "LastAccount", ".ChallengeProgress", $"{Ann}.ChallengeProgress" }.ToDictionary(key => key, key => ZYVPlayerPrefs.GetString(key));
        ZYVPlayerPrefs.DeleteAll();
        foreach (var (key, value) in other)
            ZYVPlayerPrefs.SetString(key, value);
        PlatformProvider.ClearToken();
        // Comes last, so that the new store finds the other device's preferences and no token.
        Restart();
        return own;
    }
}
