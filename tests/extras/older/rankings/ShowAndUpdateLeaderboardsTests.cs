/*
 * Checks the leaderboard command against a lobby that holds prepared answers. LogIn signs a player
 * in with one friend and ties the lobby to the session provider. A test then fills the lobby's
 * answers and calls Run, which executes the command and lets host time pass. The command's
 * questions reach Lobby.Write, and the answers come back through the session provider, where the
 * command picks them up.
 */
using marro.src.account;
using platformCore.session;
using Vesk.json;
using Vesk.json.events;
using Vesk.utils.ids;
using vorn.src.leaderboards;
using zyv.core;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.data.leaderboards;
using zyv.core.platform.authentication;
using zyv.core.platform.providers;
using zyv.core.platform.websocket.incoming;
using zyv.core.session;

namespace Tests.older.rankings;

public sealed class ShowAndUpdateLeaderboardsTests : ClientTest
{
    private static readonly AccountID Ada = new("11111111-2222-3333-4444-555555555555");
    private static readonly AccountID Bo = new("66666666-7777-8888-9999-000000000000");

    private Lobby lobby = null!;

    [SetUp]
    public void LogIn()
    {
        Managers.Add<PlatformProvider>().Friends.UpdateFriends([new RosterEntry { AccountID = Bo.ToString(), Username = "Bo+1234" }]);
        PlatformProvider.SetToken(new PlatformToken { AccountID = Ada.ToString(), Username = "ada@example.org", Signature = "signed" });
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        accounts.Initialize(new SerializableAccount { AccountID = Ada });
        // Lobby and provider need each other: the provider takes the lobby as its writer, and the
        // lobby dispatches through Hub, which must be set before the first Write that finds an
        // answer.
        lobby = new Lobby();
        lobby.Hub = Managers.Add(new PlatformSessionProvider(lobby));
    }

    /// <summary>
    /// At rank 8 of 20 Ada is among the top rows, so her zero-based index is 7 and all 20 rows
    /// stay. At rank 25 the top rows lack her: the five rows round her replace them, while an empty
    /// view or a failed query leaves the 20 in place with index 1.
    /// </summary>
    [TestCase(8, 0, 7, 20)]
    [TestCase(25, 5, 11, 5)]
    [TestCase(25, 0, 1, 20)]
    [TestCase(25, null, 1, 20)]
    public void Who_is_not_among_the_best_sees_the_places_round_their_own(int ownRank, int? rowsAround, int index, int rows)
    {
        lobby.Answers["GetLeaderBoardRankings"] = new LeaderBoardRankings { Entries = Board(20, ownRank) };
        // A null count stands for a refused query, as opposed to a view with no rows. No row here
        // is marked as Ada's, since ranks begin at 1 and ownRank is 0.
        lobby.Answers["GetUserRankingView"] = rowsAround is { } count ? new LeaderBoardUserRankings { Entries = Board(count, ownRank: 0) } : new LeaderBoardQueryFailed();
        // The rows arrive as 3, 1, 2, so the ascending order asserted below has to come from the
        // command.
        lobby.Answers["GetFriendRanks"] = new LeaderBoardRankings { Entries = new() { ["marro"] = [Row(3), Row(1), Row(2)] } };

        var update = Run();
        Assert.That((update.Status().Succeeded, update.rankingIndex, update.rankings!.Length), Is.EqualTo((true, index, rows)));
        Assert.That(update.friendRankings!.Select(row => row.Rank), Is.EqualTo([1, 2, 3]));
        // The friends' board has to include the player too, so Ada's own id follows Bo's in the
        // request.
        Assert.That(lobby.Heard, Has.One.Contains("GetFriendRanks").And.One.Contains($$"""{"boardName":"marro","friends":["{{Bo}}","{{Ada}}"]}"""));
    }

    [Test]
    public void An_answer_without_the_board_gives_no_rows()
    {
        // None of the three answers has rows under "marro". The command must still succeed and
        // give empty arrays, not null.
        lobby.Answers["GetLeaderBoardRankings"] = new LeaderBoardRankings { Entries = new() { ["another"] = [Row(1)] } };
        lobby.Answers["GetUserRankingView"] = new LeaderBoardUserRankings();
        lobby.Answers["GetFriendRanks"] = new LeaderBoardRankings();

        var update = Run();
        Assert.That((update.Status().Succeeded, update.rankings, update.friendRankings), Is.EqualTo((true, Array.Empty<LeaderBoardEntry>(), Array.Empty<LeaderBoardEntry>())));
    }

    [Test]
    public void A_lobby_that_says_nothing_is_given_up_after_half_a_minute()
    {
        var update = Run();
        // One message heard means that the command waits for its first answer and sends no further
        // question before it gives up.
        Assert.That((update.Status().Code, lobby.Heard.Count), Is.EqualTo((CoreErrors.GENERIC_INTERRUPTION, 1)));
    }

    private static Dictionary<string, LeaderBoardEntry[]> Board(int rows, int ownRank) => new() { ["marro"] = [.. Enumerable.Range(1, rows).Select(rank => Row(rank, rank == ownRank))] };

    private static LeaderBoardEntry Row(int rank, bool isOwn = false) => new() { Rank = rank, AccountID = isOwn ? Ada : new AccountID(Guid.NewGuid()) };

    private ShowAndUpdateLeaderboards Run()
    {
        var update = new ShowAndUpdateLeaderboards();
        CommandUtil.Execute(update);
        // This must outlast the command's own timeout, or the test with the silent lobby fails on
        // Completed.
        Host.RunSeconds(31);
        Assert.That(update.Completed);
        return update;
    }

    /// <summary>Answers each question a frame later, if it knows an answer.</summary>
    private sealed class Lobby : ISessionWriter
    {
        public SessionProvider Hub { get; set; } = null!;

        public Dictionary<string, ZYVEvent> Answers { get; } = [];

        public List<string> Heard { get; } = [];

        public void Write(object message)
        {
            Heard.Add(JSON.ToJSON(message));
            // Answers are found by the class name of the message. Going through the Noop keeps the
            // answer from arriving while the command is still inside Write.
            if (Answers.TryGetValue(message.GetType().Name, out var answer))
                CommandUtil.Execute(new Noop().Then(() => Hub.DispatchOfflineMessage(answer, sanitize: true)));
        }

        public void WriteSimpleMessage(string name) => throw new NotSupportedException();
        public void AddListener<T>(Action listener) => throw new NotSupportedException();
        public void AddListener<T>(Action<T> listener) => throw new NotSupportedException();
        public void RemoveListener<T>(Action listener) => throw new NotSupportedException();
        public void RemoveListener<T>(Action<T> listener) => throw new NotSupportedException();
    }
}
