namespace zyv.core.sqlite;

/// <summary>SQLite's result codes. Those without a name here are printed as their number.</summary>
public enum SQLiteResult
{
    OK = 0,
    Error = 1,
    Internal = 2,
    Perm = 3,
    Abort = 4,
    Busy = 5,
    Locked = 6,
    NoMem = 7,
    ReadOnly = 8,
    Interrupt = 9,
    IOError = 10,
    Corrupt = 11,
    NotFound = 12,
    TooBig = 18,
    Constraint = 19,
    DataMismatch = 20,
    Misuse = 21,
    NoLFS = 22,
    Auth = 23,
    Format = 24,
    Range = 25,
    InvalidDBFile = 26,
    Notice = 27,
    Warning = 28,
    Row = 100,
    Done = 101,
}

public static class SQLiteResults
{
    public const SQLiteResult DiskFull = (SQLiteResult)13;
    public const SQLiteResult CannotOpen = (SQLiteResult)14;

    public static bool IsSuccess(this SQLiteResult result) => result is SQLiteResult.OK or SQLiteResult.Row or SQLiteResult.Done;

    /// <summary>The file may be perfectly sound: it just isn't ours to write, for now or for good.</summary>
    public static bool IsRefusal(this SQLiteResult result) =>
        result is SQLiteResult.Busy or SQLiteResult.Locked or SQLiteResult.ReadOnly or SQLiteResult.Perm or DiskFull or CannotOpen;
}
