namespace zyv.core.sqlite.localization;

/// <summary>Decides what a failure of a database of texts means to the player.</summary>
public interface ILocalizationErrorHandler : IErrorHandler
{
    /// <summary>A text could not be read.</summary>
    /// <param name="value">What to show in its place.</param>
    bool HandleLocalizationError(string key, out string value, SQLiteResult result);

    ErrorInfo GetErrorInfo(SQLiteResult result);
}
