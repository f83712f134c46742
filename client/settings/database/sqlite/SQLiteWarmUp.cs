namespace zyv.core.sqlite;

/// <summary>Loading SQLite and each first call into it take a moment, which can pass while the caller does something else.</summary>
internal static class SQLiteWarmUp
{
    private static Task? rehearsal;

    /// <summary>Nobody waits for it, and whatever fails in it fails again for the real connection.</summary>
    public static void Begin() => rehearsal ??= Task.Factory.StartNew(Rehearse, TaskCreationOptions.LongRunning);

    private static void Rehearse()
    {
        using var connection = new SQLiteConnection(CoreDB.InMemory);
        using var echo = new SimpleSQLiteCommand(connection, "SELECT ? || ?");
        echo.AddArgument("");
        echo.AddArgument(0);
        echo.ExecuteQuery(out int _);
        echo.ExecuteQuery(out string? _);
    }
}
