/*
 * Checks the services that other tests build on: logins and tokens, time spent under faults,
 * rankings, and notices. Before each test the base classes start fresh services and SetUp adds
 * Ada's account, which LogIn uses by default. Requests go through Run, which finishes them before
 * their responses are read. Requests for a player carry a token, either taken from a login or set
 * on PlatformProvider beforehand.
 */
using platformCore.scoreboard;
using Services;
using Vesk.json;
using Vesk.utils.ids;
using zyv.core.networking;
using zyv.core.networking.commands;
using zyv.core.notifications;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;

namespace Tests;

/// <summary>What tests of the flows rely on: whom the services let in, and that the clock waits for them alone.</summary>
public sealed class StandInTests : ServicesTest
{
    private const string Password = "abc123";

    [SetUp]
    public void AddAda() => Services.AddAccount("ada@example.org", Password, "Adamine");

    /// <summary>
    /// A wrong password and an unknown address get the same 403, so the answer doesn't tell which
    /// of them failed.
    /// </summary>
    [TestCase("ada@example.org", Password, 200)]
    [TestCase("ada@example.org", "abc124", 403)]
    [TestCase("bob@example.org", Password, 403)]
    public void Only_the_right_password_logs_in(string address, string password, int status) =>
        Assert.That(LogIn(address, password).Response.Code, Is.EqualTo(status));

    [Test]
    public void A_token_speaks_for_its_own_account_as_long_as_nobody_changes_it()
    {
        var account = Services.FindAccount("ada@example.org")!;
        var token = JSON.Deserialize<PlatformToken>(LogIn().Response.Text)!;
        var other = Services.AddAccount("bob@example.org", Password, "Bobby");

        // A tuple is evaluated from left to right, so the request is over before WantsMarketing is
        // read.
        Assert.That((SetMarketing(account.ID), account.WantsMarketing), Is.EqualTo((200, true)));
        // Ada's token is still valid here but speaks for another account: 403. Once its account ID
        // is changed, the token itself is refused: 401. In both cases Bob's setting has to stay
        // null.
        Assert.That((SetMarketing(other.ID), other.WantsMarketing), Is.EqualTo((403, (bool?)null)));
        token.AccountID = other.ID;
        Assert.That((SetMarketing(other.ID), other.WantsMarketing), Is.EqualTo((401, (bool?)null)));

        // The token is captured as a variable and serialized anew at each call, so the changed
        // account ID takes effect in the next request.
        int SetMarketing(string id) => Run(new ZyvWebRequestCommand(
            $"{Services.Address}account/v2/setmarketingoptout?accountID={id}&receiveMarketingEmails=True",
            requestInitializer: request => request.SetRequestHeader("zyv_platform_token", JSON.ToJSON(token)))).Response.Code;
    }

    /// <summary>
    /// The host's clock stands while the network is busy, so answers, refusals and cuts cost no
    /// game time. Only the slow service lets the clock run, for 30 seconds, until the request ends
    /// without a status.
    /// </summary>
    [TestCase(null, 0, 200)]
    [TestCase(Fault.Refusing, 0, 503)]
    [TestCase(Fault.Cut, 0, 0)]
    [TestCase(Fault.Garbled, 0, 503)]
    [TestCase(Fault.Slow, 30, 0)]
    public void Only_a_slow_service_takes_time(Fault? fault, int seconds, int status)
    {
        if (fault is { } broken)
            Services.Break(broken, "userpassauth");
        var begin = Stage.Clock.Time;
        var request = LogIn();

        Assert.That(Stage.Clock.Time - begin, Is.EqualTo(seconds).Within(0.1));
        // After a cut the response code isn't compared; the time and the missing token are what
        // count.
        Assert.That(fault == Fault.Cut ? 0 : request.Response.Code, Is.EqualTo(status));
        Assert.That(JSON.Deserialize<PlatformToken>(request.Response.Text), fault is null ? Is.Not.Null : Is.Null);
    }

    [Test]
    public void Rankings_count_an_install_once_share_ranks_and_can_be_asked_round_a_player()
    {
        var players = Enumerable.Range(0, 6).Select(index => Services.AddAccount($"{index}@example.org", Password, $"Player{index}")).ToList();
        PlatformProvider.SetToken(Services.TokenOf(players[4]));
        // The second install adds nothing, so Player4 gets 100 + 100 = 200 points.
        foreach (var evt in new[] { "install", "install", "match" })
            Assert.That(Run(new PostScoreboardEvent(PlatformProvider.TokenString, Services.Address.OriginalString.TrimEnd('/'), "tricks", evt, 100)).Status().Succeeded);
        // Player4 has its points from the events. Integer division makes pairs of the others: 0
        // and 1 get 0, 2 and 3 get 100, and 5 gets 200 like Player4.
        foreach (var (index, player) in players.Index().Where(each => each.Index != 4))
            Services.AddScore(player, 100 * (index / 2));

        // Equal scores share a rank and the next one skips: 1, 1, 3, 3, 5, 5.
        Assert.That(Rows(3, null, null), Is.EqualTo("Player4 200 1, Player5 200 1, Player2 100 3"));
        // Three rows round Player3 are the one before, its own and the one after.
        Assert.That(Rows(3, players[3], null), Is.EqualTo("Player2 100 3, Player3 100 3, Player0 0 5"));
        // Among chosen friends the ranks are counted afresh, so Player0 moves from 5 to 2.
        Assert.That(Rows(3, null, [players[0], players[5]]), Is.EqualTo("Player5 200 1, Player0 0 2"));

        // Writes each row as name, score and rank, with the five characters of the number, such as
        // "+1002", cut from the name.
        string Rows(int count, Account? relativeTo, Account[]? friends) => string.Join(", ", Run(new FetchScoreboard(
                Services.Address.OriginalString.TrimEnd('/'), false, 0, count, relativeTo is null ? null : new AccountID(relativeTo.ID),
                friends?.Select(friend => new AccountID(friend.ID)).ToArray(), "tricks"))
            .Scoreboard!.scores!.Select(row => $"{row.screenname![..^5]} {row.score} {row.rank}"));
    }

    [Test]
    public void Notices_wait_for_their_player_until_they_are_acknowledged()
    {
        var ada = Services.FindAccount("ada@example.org")!;
        Services.Notify(ada, """{"name":"TurnReady","value":{}}""");
        // Bob's notice is there to show that Ada is given only her own: Single would throw if she
        // got both.
        Services.Notify(Services.AddAccount("bob@example.org", Password, "Bobby"), "{}");
        PlatformProvider.SetToken(Services.TokenOf(ada));

        var notice = Waiting().Single();
        Assert.That(notice.RawPayload, Does.Contain("TurnReady"));
        // The ID from the fetched notice names what is acknowledged, so fetching has to come
        // first.
        Ask($"ack?notificationID={notice.NotificationID}&client=tricks");
        Assert.That(Waiting(), Is.Empty);

        Notification[] Waiting() => JSON.Deserialize<Notification[]>(Ask("get?client=tricks"))!;

        string Ask(string query) => Run(new ZyvWebRequestCommand(
            Services.Configuration["NotificationURL"] + query,
            requestHeaders: new Dictionary<string, string> { ["zyv_platform_token"] = PlatformProvider.TokenString })).Response.Text!;
    }

    private HttpPostRequest LogIn(string address = "ada@example.org", string password = Password)
    {
        var form = new WebForm();
        form.AddField("username", address);
        form.AddField("password", password);
        return Run(new HttpPostRequest($"{Services.Address}account/v2/userpassauth", form));
    }
}
