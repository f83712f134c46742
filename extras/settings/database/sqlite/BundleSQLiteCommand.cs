using zyv.core.sqlite;

namespace zyv.core.bundles;

/// <summary>Reads a table of asset bundles row by row. Its statement selects the fields of <see cref="DatabaseBundleInfo"/> in their order.</summary>
public class BundleSQLiteCommand(SQLiteConnection conn, string commandText) : SimpleSQLiteCommand(conn, commandText)
{
    /// <summary>Every row comes in the same object: copy what you keep. The statement is not reset afterwards.</summary>
    public IEnumerable<DatabaseBundleInfo> ExecuteBundleQuery()
    {
        var row = new DatabaseBundleInfo();
        while (SingleStep(out _))
        {
            (row.locale, row.version, row.alt_version, row.IV, row.BundleName) = (TextAt(0), IntAt(1), IntAt(2), TextAt(3), TextAt(4));
            yield return row;
        }
    }
}
