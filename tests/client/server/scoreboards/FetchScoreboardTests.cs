/*
 * Tests how FetchScoreboard builds its address for three kinds of ranking and what it makes of bad
 * answers. The requests run through the local helper, and the server's visits show what was really
 * asked.
 */
using platformCore.scoreboard;
using Vesk.utils.ids;
using zyv.core.networking.commands;

namespace Tests;

public sealed class FetchScoreboardTests : ServerTest
{
    private static readonly AccountID Ann = new("00000000-0000-0000-0000-00000000000a");
    private static readonly AccountID Bob = new("00000000-0000-0000-0000-00000000000b");

    [Test]
    public void Each_part_of_the_rankings_has_its_address()
    {
        var service = Serve(visit => visit.Answer(200, """{"game":"tricks","scores":[{"screenname":"Ann+1234","score":7,"rank":1}]}"""));
        // The global ranking has no game in its path, even though one is given. The second asks
        // for places around Ann and escapes the game as tricks%26co. The third lists friends in
        // the order given, joined by a plain comma.
        FetchScoreboard[] parts =
        [
            new(service.Url, global: true, top: 0, number: 20, relativeTo: null, friends: null, "tricks"),
            new(service.Url, global: false, top: 0, number: 10, Ann, friends: null, "tricks&co"),
            new(service.Url, global: false, top: 5, number: 20, relativeTo: null, [Bob, Ann], "tricks"),
        ];
        Run(parts);

        Assert.That(service.Visits.Select(visit => visit.Target), Is.EqualTo(new[]
        {
            "/scoreboard/v1/scores?top=0&n=20",
            $"/scoreboard/v1/tricks%26co/scores?top=0&n=10&relative={Ann}",
            $"/scoreboard/v1/tricks/scores?top=5&n=20&friends={Bob},{Ann}",
        }));
        // Rankings are fetched without the platform token.
        Assert.That(service.Visits.Select(visit => visit.Headers.ContainsKey("zyv_platform_token")), Is.All.False);
        Assert.That(parts.Select(part => $"{part.Scoreboard}"), Is.All.Contains("(screenname: Ann+1234 score: 7 rank: 1)"));
    }

    /// <summary>
    /// Both halves must be right: status 200 with unreadable text gives -1, and a 500 is an
    /// HttpError although its body would parse.
    /// </summary>
    [TestCase(200, "not JSON", -1)]
    [TestCase(500, """{"scores":[]}""", ZyvWebRequestCommand.ErrorCodes.HttpError)]
    public void What_is_no_scoreboard_is_a_failure(int status, string answer, int code)
    {
        var service = Serve(visit => visit.Answer(status, answer));
        var fetch = new FetchScoreboard(service.Url, global: true, top: 0, number: 20, relativeTo: null, friends: null, "tricks");
        Run(fetch);

        Assert.That((fetch.Status().Code, fetch.Scoreboard), Is.EqualTo((code, default(Scoreboard))));
    }

    private void Run(params FetchScoreboard[] fetches)
    {
        // The call needs base, because a plain Run(fetch) would bind to this overload and call
        // itself without end.
        foreach (var fetch in fetches)
            base.Run(fetch);
    }
}
