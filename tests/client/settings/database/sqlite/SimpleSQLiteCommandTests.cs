/*
 * Checks a prepared SQL command against a small table of cards: binding arguments, reading single
 * values and collections, and recovering after errors. Each test prepares its commands on the
 * connection that the set-up opens, and the base class disposes both at the end. A command is used
 * in a cycle: arguments are added in the order of the question marks, then it is executed, which
 * leaves it ready for the next round.
 */
using zyv.core.sqlite;

namespace Tests.Settings.Database;

public sealed class SimpleSQLiteCommandTests : DatabaseTest
{
    private SQLiteConnection connection = null!;

    /// <summary>
    /// The three ranks differ because the column is UNIQUE; the failure test relies on 3 being
    /// taken.
    /// </summary>
    [SetUp]
    public void MakeTable() => connection = AnotherProgram(
        "CREATE TABLE Cards (suit TEXT, rank INT UNIQUE)", "INSERT INTO Cards VALUES ('Keys', 3), ('Moons', 5), ('Keys', 9)");

    /// <summary>
    /// The text travels as a bound argument, so quotes and SQL inside it stay plain text, and null
    /// and the empty string must stay distinct.
    /// </summary>
    [TestCase("Clés ♣ '); DROP TABLE Cards; --")]
    [TestCase("")]
    [TestCase(null)]
    public void A_text_comes_back_as_it_went_in(string? text)
    {
        var echo = Prepare("SELECT ?");
        echo.AddArgument(text);
        echo.ExecuteQuery(out string? answer);
        Assert.That(answer, Is.EqualTo(text));
    }

    [Test]
    public void A_kept_command_runs_again_with_new_arguments_and_the_last_row_counts()
    {
        // "Keys" has the ranks 3 and 9, and the last row wins: 9 shifted by 40 bits, too large for
        // an int. "Bells" has no row, which still ends as Done and gives 0, not the value left
        // from "Keys".
        var highest = Prepare("SELECT rank * ? FROM Cards WHERE suit=? ORDER BY rank");
        foreach (var (suit, expected) in new[] { ("Keys", 9L << 40), ("Bells", 0), ("Moons", 5L << 40) })
        {
            highest.AddArgument(1L << 40);
            highest.AddArgument(suit);
            Assert.That((highest.ExecuteQuery(out long value), value), Is.EqualTo((SQLiteResult.Done, expected)));
        }
    }

    [Test]
    public void Rows_are_gathered_into_lists_and_maps()
    {
        var (ranks, bySuit, byRank) = (new List<int>(), new Dictionary<string, int>(), new Dictionary<int, string>());
        Prepare("SELECT rank FROM Cards ORDER BY rank").ExecuteQuery(ranks);
        Prepare("SELECT suit, rank FROM Cards").ExecuteQuery(bySuit);
        Prepare("SELECT rank, suit FROM Cards").ExecuteQuery(byRank);

        Assert.That(ranks, Is.EqualTo([3, 5, 9]));
        // "Keys" occurs with 3 and with 9, and the row read later replaces the earlier one instead
        // of throwing for a duplicate key.
        Assert.That((bySuit["Keys"], byRank[5]), Is.EqualTo((9, "Moons")));
        Assert.That(() => Prepare("SELECT suit, rank FROM Cards").ExecuteQuery(new Dictionary<string, string>()), Throws.ArgumentException);
    }

    [Test]
    public void After_a_failure_the_command_can_be_used_again()
    {
        var insert = Prepare("INSERT INTO Cards VALUES ('Bells', ?)");
        // There is one question mark, so the 1 is bound and the 2 is out of range. The failed call
        // must also forget the 1, or the next argument would land in the second place again.
        Assert.That(() => insert.AddArguments([1, 2]), Throws.TypeOf<SQLiteException>().With.Message.EqualTo("Unable to bind parameter 2 at 2 SQLite Error Range"));

        insert.AddArgument(3);
        // Rank 3 is already in the table. The violation is returned as a status and logged, not
        // thrown, and the command must still accept the 4 below.
        Assert.That(insert.ExecuteNonQuery(), Is.EqualTo(SQLiteResult.Constraint));
        Assert.That(Logged.Single(), Does.Contain("Cannot reset SimpleSQLiteCommand, returned status Constraint (UNIQUE"));

        insert.AddArgument(4);
        Assert.That(insert.ExecuteNonQuery(), Is.EqualTo(SQLiteResult.Done));
    }

    [Test]
    public void It_gives_up_on_a_file_that_another_program_holds()
    {
        var count = Prepare("SELECT count(*) FROM Cards");
        // The command is prepared before the lock is taken, so Busy comes from running it. The
        // lock lasts until the tear-down, so waiting longer would not help.
        AnotherProgram("BEGIN EXCLUSIVE");
        Assert.That(count.ExecuteQuery(out int _), Is.EqualTo(SQLiteResult.Busy));
    }

    [Test]
    public void Wrong_SQL_and_a_disposed_command_throw()
    {
        // Only the constructor runs here, so the SQL is already checked when the command is made.
        Assert.That(() => Prepare("SELECT * FROM Dice"), Throws.TypeOf<SQLiteException>().With.Message.EqualTo("no such table: Dice"));

        var command = Prepare("SELECT 1");
        command.Dispose();
        Assert.That(() => command.ExecuteNonQuery(), Throws.TypeOf<ObjectDisposedException>());
    }

    private SimpleSQLiteCommand Prepare(string text) => ClosedInTheEnd(new SimpleSQLiteCommand(connection, text));
}
