using Stage;

namespace zyv.core.sqlite;

/// <summary>
/// Logs failures. A corrupt file is deleted and the program ends, so that the next start makes a sound one. The player is told.
/// </summary>
public class DefaultErrorHandler(CoreDB database) : IErrorHandler
{
    protected readonly CoreDB db = database;

    public virtual bool HandleError(SQLiteResult result, string prefix)
    {
        if (result.IsSuccess())
            return true;
        if (result == SQLiteResult.Corrupt)
        {
            HandleCorrupt();
            return true;
        }
        Log.Error($"{prefix} - Unhandled SQLite3 error {(int)result} ({db.GetLastErrorMessage()})");
        return false;
    }

    public virtual void HandleCorrupt()
    {
        Log.Error($"DB {db.GetType().Name} corrupt, forcing restart");
        db.CloseAndDelete();
        Host.Current.LastWords =
            "The game had to close, because a file that it makes for itself was damaged. Start it again, and play on from your last save.";
        ExitApplicationControl.GlobalForceQuit();
    }
}
