/*
 * Reckons up an evening: Differences compares the results at the friends' tables with the endings
 * she has read, her points in the rankings, her achievements and what is left over, and yields a
 * sentence for each mismatch. It relies on the tables that SeatFriend has gathered and the endings
 * that Hear has noted. As an iterator it sends its requests only while it is enumerated, so the
 * game must still be running then.
 */
using offlineChallenges;
using platformCore.scoreboard;
using ravirorade.menus.commands;
using tricks.vesk.networking;
using Vesk.json;
using Vesk.utils.ids;
using vorn.src.challenges.events;
using vorn.src.preferences;
using zyv.core;
using zyv.core.networking.commands;
using zyv.core.notifications;

namespace Tests;

// What the friends' tables have told, held against what Mira has read and what the services keep.
public abstract partial class OnlineEveningTest
{
    private const int PointsForInstalling = 100;

    private AccountID Player => new(Mirabelle.ID);

    /// <summary>
    /// Serves both sides of the comparison: Act words the summary on her screen with it,
    /// Differences the results at the tables. Her own score comes first, because false sorts before
    /// true, as in "Victory, 7 : 4". The sentences about giving up must match those that Follow
    /// picks from the screen.
    /// </summary>
    private string EndOf(IReadOnlyCollection<TricksGameResultsEntry> results, TricksGameResultsEntry? quitter)
    {
        var own = results.Single(entry => entry.accountID == Player);
        return quitter is null
            ? $"{(own.didWin ? "Victory" : "Defeat")}, {string.Join(" : ", results.OrderBy(entry => entry != own).Select(static entry => entry.finalScore))}"
            : quitter == own ? "You have given up this game" : $"{quitter.playerName} has given up";
    }

    protected IEnumerable<string> Differences(bool isPasswordRefused)
    {
        // Each table must have its results by now. A game that was called off has no ending to
        // read.
        var ended = tables.ConvertAll(static table => table.Results!).FindAll(static results => !results.WasCalledOff);
        var ends = ended.ConvertAll(results => EndOf(results.results!, results.Quitter));
        // Sets are compared, so order does not matter, and two games that ended in the same words
        // count as one.
        if (!told.SetEquals(ends))
            yield return $"She has read \"{string.Join("; ", told)}\", but the games ended \"{string.Join("; ", ends)}\".";
        if (passwordsAskedAgain > 0 && !isPasswordRefused)
            yield return $"She had to sign in again {passwordsAskedAgain} times.";

        // A game that she gave up herself earns nothing; one that a friend gave up counts.
        var counting = tables.FindAll(table => table.Results is { WasCalledOff: false } results && results.Quitter?.accountID != Player);
        // A win brings 2 points, a defeat 1: after one of each she has 100 + 2 + 1 = 103.
        var points = PointsForInstalling + counting.Sum(table => table.Results!.results!.Single(entry => entry.accountID == Player).didWin ? 2 : 1);
        var rankings = new FetchScoreboard(Prefs.PlatformScoreboardURL, global: false, top: 9, number: 9, relativeTo: null, friends: null, ClientVersion.Client);
        Game.Run(rankings);
        var score = rankings.Scoreboard?.scores?.FirstOrDefault(row => row.screenname == Mirabelle.FullName)?.score;
        // Without a row of hers the score is null, which differs from any number and is reported
        // too.
        if (score != points)
            yield return $"She has {score} points in the rankings, but the results promise {points}.";

        foreach (var difference in AchievementsThatDiffer([.. counting.SelectMany(table => table.PraiseFor(Player))]))
            yield return difference;

        var list = new GetReconnectableGames(ClientVersion.Client);
        Game.Run(list);
        if (list.Games.Count + Finder.FindOrThrow<Notifications>().All.Count is > 0 and var left)
            yield return $"{left} games or notices are left over.";
        foreach (var exception in Game.TakeErrors().Where(static error => error.StartsWith("Exception")))
            yield return exception;
    }

    /// <summary>What is achieved may be counted further, or not: nobody sees that.</summary>
    private IEnumerable<string> AchievementsThatDiffer(List<string> praise)
    {
        var request = new ZyvWebRequestCommand($"{(string)Prefs.ChallengeURL}progress?client={ClientVersion.Client}", requestInitializer: TokenHeader.Add);
        Game.Run(request);
        var totals = JSON.Deserialize<SyncChallenges>(request.Response.Text)!.progress!.ToDictionary(static total => total!.key, static total => total!.value);
        foreach (var row in Finder.FindOrThrow<OfflineChallenges>().Challenges)
        {
            // The praise is replayed on the challenge itself to learn what it should have earned.
            // The second Revert takes the trial back, so it must follow the reading of
            // TurnProgress.
            row.Revert();
            praise.ForEach(feat => row.Process(new GeneralEvent(feat, Player)));
            // A challenge that the service does not list counts as 0 there.
            var (earned, there, here) = (Seen(row.TurnProgress), Seen(totals.GetValueOrDefault(row.ChallengeID)), Seen(row.Progress));
            row.Revert();
            if ((there, here) != (earned, earned))
                yield return $"Achievement {row.ChallengeID} was earned {earned} times, but counts {there} times at the service and {here} times here.";

            // With 5 required, counts of 5 and 7 both become 5 and so agree.
            int Seen(int count) => Math.Min(count, row.Required);
        }
    }
}
