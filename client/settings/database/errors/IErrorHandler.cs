namespace zyv.core.sqlite;

/// <summary>Hears every result of a database, and decides what follows from a failure.</summary>
public interface IErrorHandler
{
    /// <summary>False for a failure that it could do nothing about.</summary>
    /// <param name="prefix">What was being done, for the log.</param>
    bool HandleError(SQLiteResult result, string prefix);

    void HandleCorrupt();
}
