/*
 * Bundle rows are read by a BundleSQLiteCommand from a table that a separate connection has
 * filled.
 */
using zyv.core.bundles;

namespace Tests.Settings.Database;

public sealed class BundleSQLiteCommandTests : DatabaseTest
{
    [Test]
    public void Bundles_are_read_row_by_row()
    {
        var connection = AnotherProgram("CREATE TABLE Cards (suit TEXT, rank INT)", "INSERT INTO Cards VALUES ('Keys', 3), ('Moons', 5), ('Keys', 9)");
        // Columns are taken by position, not by name. Rank 3 is filtered out, and NULL becomes
        // empty text, hence the double space.
        using var query = new BundleSQLiteCommand(connection, "SELECT 'en_US', rank, rank + 1, NULL, suit FROM Cards WHERE rank > 3");
        Assert.That(query.ExecuteBundleQuery().Select(row => $"{row.locale} {row.version} {row.alt_version} {row.IV} {row.BundleName}").ToList(),
            Is.EqualTo(["en_US 5 6  Moons", "en_US 9 10  Keys"]));
    }
}
