namespace zyv.core.sqlite.localization;

/// <summary>Codes of <see cref="ErrorInfo"/> about a database. Their last digits are SQLite's own.</summary>
public static class ResultErrorCodes
{
    public const int RESULT_ERROR = 2700001;
    public const int RESULT_INTERNAL = 2700002;
    public const int RESULT_LOCKED = 2700006;
    public const int RESULT_NOMEM = 2700007;
    public const int RESULT_READONLY = 2700008;
    public const int RESULT_INTERRUPT = 2700009;
    public const int RESULT_IOERROR = 2700010;
    public const int RESULT_CORRUPT = 2700011;
    public const int RESULT_TOOBIG = 2700018;
    public const int RESULT_UNSUPPORTED_DATA_TYPE = 2700100;

    public static ErrorInfo GetErrorInfo(SQLiteResult result) => result switch
    {
        SQLiteResult.OK or SQLiteResult.Done => ErrorInfo.NONE,
        SQLiteResult.Internal => RESULT_INTERNAL,
        SQLiteResult.Locked => RESULT_LOCKED,
        SQLiteResult.NoMem => RESULT_NOMEM,
        SQLiteResult.ReadOnly => RESULT_READONLY,
        SQLiteResult.Interrupt => RESULT_INTERRUPT,
        SQLiteResult.IOError => RESULT_IOERROR,
        SQLiteResult.Corrupt => RESULT_CORRUPT,
        SQLiteResult.TooBig => RESULT_TOOBIG,
        _ => RESULT_ERROR,
    };
}
