/*
 * Checks that whole releases of texts are written to the database together with a checksum for
 * each, and that failures are reported. The repository owns a localeDB, which the set-up opens on
 * the test's file; Write fills both texts and checksums, and Clear drops the checksums alone. The
 * failure tests use a second connection to add a trigger or hold a lock. After a failed write no
 * checksum may remain.
 */
using localization;
using Tests.Settings.Database;
using zyv.core;
using zyv.core.sqlite.localization;
using zyv.core.sqlite.localization.provider;

namespace Tests.Settings.Texts;

public sealed class SqliteLocaleRepositoryTests : DatabaseTest
{
    /// <summary>
    /// The key has capitals and is later found as "table.title". The text holds a break tag and,
    /// being a verbatim string, a backslash followed by an n; both come out as line feeds.
    /// </summary>
    private static readonly LocalizationRelease Spring = Release("s1", "Table.Title", @"The<br>table\nin spring");

    private SqliteLocaleRepository repository = null!;

    [SetUp]
    public void Open()
    {
        repository = Managers.Add<SqliteLocaleRepository>();
        repository.localeDB.Init(new Config(DbFile), useExclusiveMode: false);
    }

    [Test]
    public void Releases_are_stored_with_their_checksums_and_clearing_forgets_only_those()
    {
        repository.Write(new() { ["spring"] = Spring, ["summer"] = Release("s2", "sun", "Sun") }, out var error);
        Assert.That(error.Succeeded);
        Assert.That(repository.GetChecksums(), Is.EqualTo(new Dictionary<string, string> { ["spring"] = "s1", ["summer"] = "s2" }));

        repository.Clear();
        Assert.That(repository.GetChecksums(), Is.Empty);
        Assert.That(repository.localeDB.Localize("table.title"), Is.EqualTo("The\ntable\nin spring"));
    }

    [Test]
    public void A_good_release_does_not_hide_the_failure_of_the_one_before()
    {
        // The trigger is stored in the database file, so it also fires for the repository's own
        // connection. It fails only for "snow", in the release written first.
        AnotherProgram("CREATE TRIGGER Fails BEFORE INSERT ON Lookup WHEN new.key = 'snow' BEGIN SELECT RAISE(FAIL, 'no room'); END");
        repository.Write(new() { ["winter"] = Release("w1", "snow", "Snow"), ["spring"] = Spring }, out var error);

        Assert.That(error.Code, Is.EqualTo(ResultErrorCodes.RESULT_ERROR));
        // The good release gets no checksum either, and its success must not overwrite the error
        // of the first.
        Assert.That(repository.GetChecksums(), Is.Empty);
    }

    /// <summary>
    /// BEGIN IMMEDIATE takes the write lock at once. A plain BEGIN takes none until the SELECT,
    /// which then holds a read lock, so the writer is hindered in a different way.
    /// </summary>
    [TestCase("BEGIN IMMEDIATE")]
    [TestCase("BEGIN", "SELECT * FROM Lookup")]
    public void Another_program_in_the_way_is_an_error_and_the_next_write_succeeds(params string[] statements)
    {
        var other = AnotherProgram(statements);
        repository.Write(new() { ["spring"] = Spring }, out var error);
        Assert.That(error.Failed);

        other.Dispose();
        Assert.That(repository.GetChecksums(), Is.Empty);
        // The same repository must manage this without being reopened, so the failed write may not
        // leave a transaction open.
        repository.Write(new() { ["spring"] = Spring }, out error);
        Assert.That(error.Succeeded);
    }

    private static LocalizationRelease Release(string checksum, string key, string text) =>
        new() { Md5 = checksum, LocalizationList = [new Localization { Key = key, Value = text }] };
}
