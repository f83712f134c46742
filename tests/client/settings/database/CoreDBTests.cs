/*
 * Opens SQLite databases through Store, a small CoreDB with the tables Players and Cards, and
 * checks versions, prebuilt files, the fallback to memory, locks and misuse. Open initializes a
 * store in exclusive mode, Fill puts "Mira" among the players and "Swan" among the cards, and Rows
 * joins the keys of both tables, so a test can compare one string. Store is also its own error
 * handler and records the prefixes it is given in Heard. A file has to be closed by one store
 * before the next can use it.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using zyv.core;
using zyv.core.sqlite;

namespace Tests.Settings.Database;

public sealed class CoreDBTests : DatabaseTest
{
    /// <summary>
    /// A new version of Cards empties that table alone, so Mira stays and Swan goes; a new schema
    /// version empties both.
    /// </summary>
    [TestCase(3, 1, "Mira, Swan")]
    [TestCase(3, 2, "Mira")]
    [TestCase(4, 1, "")]
    public void Rows_last_until_the_version_of_their_table_or_of_the_schema_changes(int schema, int versionOfCards, string left)
    {
        Open(new Config(DbFile)).Fill().Close();

        var db = Open(new Config(DbFile, schema), versionOfCards);
        Assert.That(db.Rows, Is.EqualTo(left));
        // The stored number is one above the schema version, so schema 3 is kept as 4.
        Assert.That(db.GetPragma("user_version"), Is.EqualTo($"{schema + 1}"));
        Assert.That(db.IntegrityCheck());
        Assert.That(Logged, Has.All.Contain("Creating indexes"));
    }

    [Test]
    public void A_prebuilt_database_is_copied_when_its_version_is_new_and_only_then()
    {
        var config = new Config(DbFile, PrebuiltPath: Prebuilt(), PrebuiltVersion: "spring");
        // Each store is closed at the end of its using, since one that still held the file would
        // push the next into memory. "Witch" outlasts a second opening as "spring" but is lost
        // when "summer" brings a fresh copy.
        using (var first = Open(config))
        {
            Assert.That(first.Rows, Is.EqualTo("Mira, Swan"));
            first.Add("Cards", "Witch");
        }
        using (var again = Open(config))
            Assert.That(again.Rows, Is.EqualTo("Mira, Swan, Witch"));
        using (var renewed = Open(config with { PrebuiltVersion = "summer" }))
            Assert.That(renewed.Rows, Is.EqualTo("Mira, Swan"));
        Assert.That(Open(config with { SchemaVersion = 9 }).Rows, Is.Empty, "the prebuilt one is of another schema");
    }

    [TestCase("200 OK", "Mira, Swan")]
    [TestCase("404 Not Found", "")]
    public void A_prebuilt_database_may_come_from_a_server(string status, string rows)
    {
        var body = File.ReadAllBytes(Prebuilt());
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        new Thread(() =>
        {
            using var client = server.AcceptTcpClient();
            var request = new StreamReader(client.GetStream());
            // Reads the request up to the empty line that ends its headers, or to the end of the
            // stream.
            while (request.ReadLine() is { Length: > 0 })
            {
            }
            // The 404 carries the whole database as well, so a client that ignored the status
            // would show the rows.
            client.GetStream().Write([.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\n\r\n"), .. body]);
        }) { IsBackground = true }.Start();

        Assert.That(Open(new Config(DbFile, PrebuiltPath: $"http://{server.LocalEndpoint}/cards.db")).Rows, Is.EqualTo(rows));
    }

    [Test]
    public void Where_no_file_can_be_made_it_works_in_memory()
    {
        var db = Open(new Config(Path.Combine(DbFile, "no folder", "cards.db"))).Fill();
        Assert.That(db.Rows, Is.EqualTo("Mira, Swan"));
    }

    [Test]
    public void One_that_had_to_stay_in_memory_does_not_delete_the_file_of_another()
    {
        var owner = Open(new Config(DbFile)).Fill();
        // The owner holds the file exclusively, so this second store works in memory, and deleting
        // it must not touch the file at the same path.
        Open(new Config(DbFile)).CloseAndDelete();

        owner.Close();
        Assert.That(Open(new Config(DbFile)).Rows, Is.EqualTo("Mira, Swan"));
    }

    [Test]
    public void Closing_in_mid_transaction_leaves_neither_the_transaction_nor_a_lock_nor_a_listener()
    {
        Managers.Add<MemoryWatchdog>();
        Host.RunFrames(1);
        var db = Open(new Config(DbFile));
        // The second call returns false because a transaction is already running.
        Assert.That((db.BeginTransaction(), db.BeginTransaction()), Is.EqualTo((true, false)));

        db.Close();
        // Another connection can take an exclusive lock only if closing has released the file.
        AnotherProgram("BEGIN EXCLUSIVE").Dispose();
        db.Init(new Config(DbFile), useExclusiveMode: true);
        Host.RunOutOfMemory();

        // The store has been initialized twice, so a listener left from the first time would make
        // this 2.
        Assert.That(db.Heard.Count(prefix => prefix == "CoreDB.FreeMemory"), Is.EqualTo(1));
        Assert.That(db.EndTransaction, Throws.InvalidOperationException.With.Message.EqualTo("DB is not in a transaction"));
    }

    [Test]
    public void Misuse_is_named()
    {
        var db = ClosedInTheEnd(new Store(1));
        // This store has been constructed but not initialized, and the two calls name that state
        // in different words.
        Assert.That(() => db.BeginTransaction(), Throws.InvalidOperationException.With.Message.EqualTo("Connection not initialized"));
        Assert.That(() => db.Vacuum(), Throws.InvalidOperationException.With.Message.EqualTo("DB not initialized"));

        db.Init(new Config(CoreDB.InMemory), useExclusiveMode: false);
        Assert.That(() => db.Init(new Config(DbFile), false), Throws.InvalidOperationException.With.Message.EqualTo("DB Store already initialized!"));
        // The refused second Init must leave the first database in use.
        Assert.That(db.Fill().Rows, Is.EqualTo("Mira, Swan"));
    }

    private string Prebuilt()
    {
        var path = Path.Combine(Host.Folders.Temporary, "prebuilt.db");
        // Closing frees the file, so that it can be copied or read as a whole.
        Open(new Config(path)).Fill().Close();
        return path;
    }

    private Store Open(Config config, int versionOfCards = 1)
    {
        var db = ClosedInTheEnd(new Store(versionOfCards));
        db.Init(config, useExclusiveMode: true);
        return db;
    }

    private sealed class CardTable(int version) : StringPairTable("Cards")
    {
        public override int Version => version;
        /// <summary>
        /// The null entry has to be passed over whenever the indexes are created.
        /// </summary>
        public override string?[] Indexes => [null, "CREATE INDEX ByValue ON Cards (value)"];
    }

    private sealed class Store(int versionOfCards) : CoreDB, IErrorHandler
    {
        private SimpleSQLiteCommand? all;

        public List<string> Heard { get; } = [];

        public override IErrorHandler ErrorHandler { get => this; set => throw new NotSupportedException(); }

        public string Rows
        {
            get
            {
                List<string> keys = [];
                // The command exists only after initialize has run, so Rows needs an initialized
                // store. Its UNION lists a key once even if both tables hold it.
                all!.ExecuteQuery(keys);
                return string.Join(", ", keys);
            }
        }

        public Store Fill() => Add("Players", "Mira").Add("Cards", "Swan");

        public Store Add(string table, string key)
        {
            using var insert = new StringPairTable(table).GetInsertCommand(conn);
            insert.AddArguments(key, "");
            insert.ExecuteNonQuery();
            return this;
        }

        public bool HandleError(SQLiteResult result, string prefix)
        {
            // Records the prefix whether or not the result is a success, so Heard counts calls and
            // not only failures.
            Heard.Add(prefix);
            return result.IsSuccess();
        }

        public void HandleCorrupt() => throw new NotSupportedException();

        protected override Table[] InitialTables() => [new StringPairTable("Players"), new CardTable(versionOfCards)];

        protected override void initialize() => all = GetCommand("SELECT key FROM Players UNION SELECT key FROM Cards");

        /// <summary>
        /// A store that was never initialized has no command to release.
        /// </summary>
        protected override void dispose() => all?.Dispose();
    }
}
