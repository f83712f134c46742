/*
 * Tests the cache that sits between the server's checksum messages and the hub's listeners. Hear
 * and Answer build messages as JSON and dispatch them into the hub; CachedDataProvider merges the
 * groups with what DataCacheRepository keeps and lets listeners hear one whole Prices message.
 * Note and Handle write prices and error codes into the same list, Happened, so their order can be
 * checked as well. Held shows the checksums that the next request would carry. Reopen replaces
 * provider and repository while the hub and the database file remain.
 */
using tricks.vesk;
using Vesk.json;
using Vesk.json.events;
using zyv.core;
using zyv.core.cacheableMessages;
using zyv.core.errorInfo;
using zyv.core.session;
using zyv.core.sqlite;

namespace Tests.Cached;

/// <summary>A server tells the prices of cards, by group. What the hub's listeners hear of it, and the codes of errors, are written down.</summary>
[SetCulture("de-DE")]
public sealed class CachedDataProviderTests : ClientTest, IHandleErrorInfo
{
    private SessionProvider hub = null!;
    private DataCacheRepository repository = null!;
    private CachedDataProvider provider = null!;

    /// <summary>What the next request would tell the server.</summary>
    private static string Held => new GetPrices().Checksums is { } held
        ? string.Join(", ", held.Select(group => $"{group.Key} {group.Value}"))
        : "nothing is kept";

    /// <summary>
    /// The hub and its listener are made once per test, outside Start, so that they outlast a
    /// Reopen.
    /// </summary>
    [SetUp]
    public void Open()
    {
        TricksStartUp.Run();
        hub = Managers.Add(new SessionProvider());
        hub.AddListener<Prices>(Note);
        Start();
    }

    [Test]
    public void Only_what_is_new_travels_and_yet_all_of_it_is_heard()
    {
        Assert.That(Held, Is.Empty);
        // The name is escaped twice: C# turns it into \" inside the JSON text, and the JSON reader
        // into a plain quotation mark. This checks that such names survive both the database and
        // the request.
        Answer("", Group("it's a \\\"swan\\\"", "a", "1.5"), Group("witch", "b", "2"));
        Assert.That(TakeHappened(), Is.EqualTo("it's a \"swan\" 1.5 witch 2"));

        Reopen();
        Assert.That(Held, Is.EqualTo("it's a \"swan\" a, witch b"));
        Assert.That(JSON.ToJSON(new GetPrices()), Does.Contain("""{"optionalChecksums":{"it's a \"swan\"":"a","witch":"b"}}"""));
        // A match brings no data, so the prices heard here come from the database that was just
        // reopened.
        Hear("ChecksumMatch", "");
        Assert.That(TakeHappened(), Is.EqualTo("it's a \"swan\" 1.5 witch 2"));

        // Only witch travels, with a new checksum; swan is added from the cache, and listeners
        // hear both.
        Answer("", Group("witch", "c", "2.25"));
        Assert.That(TakeHappened(), Is.EqualTo("it's a \"swan\" 1.5 witch 2.25"));
    }

    [TestCase(true)]
    [TestCase(false)]
    public void Parts_wait_for_each_other_and_count_in_their_order(bool isKept)
    {
        // Putting parts together must work without the repository too; only what is kept
        // afterwards differs.
        repository.Enabled = isKept;
        // The last part arrives first and has to wait, so nothing is heard yet.
        Answer("1, 1", Group("swan", "b", "2"), Group("witch", "Deleted"));
        Assert.That(Happened, Is.Empty);

        // Parts count by their number, not by their arrival. Part 0 sets swan, witch and key to 1;
        // part 1 then raises swan to 2 and deletes witch, which leaves key 1 and swan 2.
        Answer("0, 1", Group("swan", "a", "1"), Group("witch", "a", "1"), Group("key", "a", "1"));
        Assert.That(TakeHappened(), Is.EqualTo("key 1 swan 2"));
        Assert.That(Held, Is.EqualTo(isKept ? "key a, swan b" : "nothing is kept"));
    }

    [TestCase("")]
    [TestCase("0, 1")]
    public void A_deleted_group_is_neither_kept_nor_heard(string part)
    {
        Answer("", Group("swan", "a", "1"), Group("witch", "a", "1"));
        TakeHappened();

        // As a whole answer the deletion takes effect at once. As part 0 of two it waits for part
        // 1, which brings key, so key is heard as well.
        Answer(part, Group("witch", "Deleted"));
        if (part != "")
            Answer("1, 1", Group("key", "a", "1"));

        Assert.That(TakeHappened(), Is.EqualTo(part == "" ? "swan 1" : "swan 1 key 1"));
        Assert.That(Held, Does.Not.Contain("witch"));
    }

    [Test]
    public void Parts_that_a_disconnect_cut_off_do_not_mix_with_the_next_answer()
    {
        Answer("0, 2", Group("swan", "a", "1"));
        // The disconnect discards the waiting part, so swan must not turn up in the answer that
        // follows.
        hub.DispatchOfflineMessage(new SessionProvider.Disconnected(), sanitize: false);

        Answer("0, 1", Group("witch", "b", "2"));
        Answer("1, 1", Group("key", "b", "2"));

        Assert.That(TakeHappened(), Is.EqualTo("witch 2 key 2"));
    }

    [Test]
    public void Each_error_has_its_code()
    {
        // In turn: a match with nothing kept gives 103, a refusal by the server 201, the deletion
        // of a group that is not held 104, and a match while the repository is disabled 101. Part
        // 0 sent twice gives 202 and its second version counts. A whole answer amid waiting parts
        // gives 203 and is not heard, so the end is swan 2 and key 1.
        Hear("ChecksumMatch", "");
        Hear("GetChecksummedDataError", ", \"reason\": \"closed\"");
        Answer("", Group("swan", "Deleted"));
        repository.Enabled = false;
        Hear("ChecksumMatch", "");
        Answer("0, 1", Group("swan", "a", "1"));
        Answer("0, 1", Group("swan", "b", "2"));
        Answer("", Group("witch", "a", "1"));
        Answer("1, 1", Group("key", "a", "1"));
        Assert.That(TakeHappened(), Is.EqualTo("103, 201, 104, 101, 202, 203, swan 2 key 1"));

        // Without a handler the error goes to the log, along with the reason that the server gave.
        provider.ErrorHandler = null;
        Hear("GetChecksummedDataError", ", \"reason\": \"closed\"");
        Assert.That(Logged, Has.Some.Contains("Unhandled CachedData error: [ErrorInfo: Code=201, Exception=").And.Some.Contains("closed"));
    }

    [Test]
    public void A_new_version_of_the_game_asks_for_everything_again()
    {
        Answer("", Group("swan", "a", "1"));
        // The version must change before Reopen, as the new repository then drops what another
        // version kept. An empty list of checksums makes the server send everything.
        ClientVersion.Version = "2.0";
        Reopen();
        Assert.That(Held, Is.Empty);
    }

    /// <summary>
    /// The first two cases leave the table readable but spoil a group's JSON, by cutting it short
    /// or by naming an unknown message, and give 106. The third points the table's automatic index
    /// at another page, so that the database itself fails, with 101.
    /// </summary>
    [TestCase("UPDATE CachedGroups SET groupJson = '{'", "106")]
    [TestCase("UPDATE CachedGroups SET groupJson = replace(groupJson, 'Prices', 'Gone')", "106")]
    [TestCase("PRAGMA writable_schema=ON", "101", "UPDATE sqlite_master SET rootpage = 2 WHERE name = 'sqlite_autoindex_CachedGroups_1'")]
    public void What_can_not_be_read_any_more_is_asked_for_again(string damage, string error, params string[] more)
    {
        Answer("", Group("swan", "a", "1"));
        TakeHappened();
        // Provider and repository are closed before the test opens the database file itself.
        Close();
        using (var file = new SQLiteConnection(Path.Combine(Host.Folders.Persistent, "DataCache.db")))
        {
            // The statements share one connection, because writable_schema holds only for the
            // connection that sets it, and without it SQLite refuses to change sqlite_master.
            foreach (var statement in (string[])[damage, .. more])
            {
                using var command = new SimpleSQLiteCommand(file, statement);
                Assert.That(command.ExecuteNonQuery(), Is.EqualTo(SQLiteResult.Done));
            }
        }
        Reopen();

        // The match relies on a group that can no longer be read. The error is reported and the
        // checksum forgotten, so that the next request makes the server send the group again.
        Hear("ChecksumMatch", "");
        Assert.That(TakeHappened(), Is.EqualTo(error));
        Assert.That(Held, Is.Empty);
        Answer("", Group("swan", "a", "1"));
        Assert.That(TakeHappened(), Is.EqualTo("swan 1"));
    }

    public void Handle(ErrorInfo error) => Happened.Add($"{error.Code}");

    /// <summary>
    /// Without a price the group has no newData, as for "Deleted". The price is passed as text, so
    /// that its decimal point does not depend on the German culture of these tests.
    /// </summary>
    private static string Group(string name, string checksum, string? price = null)
    {
        var data = price is null ? "" : $$$""", "newData": { "name": "Prices", "value": { "names": ["{{{name}}}"], "prices": [{{{price}}}] } }""";
        return $$"""{ "groupKey": "{{name}}", "ckSum": "{{checksum}}"{{data}} }""";
    }

    /// <summary>
    /// An empty part leaves out xOfY and makes a whole answer; "0, 1" means part 0 when the last
    /// part is 1.
    /// </summary>
    private void Answer(string part, params string[] groups) =>
        Hear("ChecksumDiff", $", \"ckSumDiff\": [{string.Join(", ", groups)}]{(part == "" ? "" : $", \"xOfY\": [{part}]")}");

    /// <summary>
    /// Goes through the JSON reader, so the names of messages and members are tested as well. The
    /// members follow dataType and must therefore begin with a comma, or be empty.
    /// </summary>
    private void Hear(string name, string members) => hub.DispatchOfflineMessage(
        (ZYVEvent)JSON.Deserialize($$"""{ "name": "{{name}}", "value": { "dataType": "Prices"{{members}} } }""")!, sanitize: false);

    private void Note(Prices prices) => Happened.Add(prices.ToString());

    /// <summary>
    /// Takes them down in the reverse of the order in which Start adds them.
    /// </summary>
    private void Close()
    {
        provider.DestroyNow();
        repository.DestroyNow();
    }

    /// <summary>
    /// Acts like a restart of the game: what the provider had in memory is gone, and only the
    /// database file carries over.
    /// </summary>
    private void Reopen()
    {
        Close();
        Start();
    }

    private void Start()
    {
        repository = Managers.Add(new DataCacheRepository());
        provider = Managers.Add(new CachedDataProvider { ErrorHandler = this });
    }
}
