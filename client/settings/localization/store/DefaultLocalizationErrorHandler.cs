/*
 * Turns a failed look-up into the key itself, logs unsuccessful results and passes corruption on
 * to HandleCorrupt.
 */
using Stage;

namespace zyv.core.sqlite.localization;

/// <summary>A text that can't be read is shown as its key.</summary>
public class DefaultLocalizationErrorHandler(CoreDB database) : DefaultErrorHandler(database), ILocalizationErrorHandler
{
    public virtual bool HandleLocalizationError(string key, out string value, SQLiteResult result)
    {
        // A row without a text comes here with a successful result, so it is not logged.
        if (!result.IsSuccess())
            Log.Error($"Error localizing {key}, error {(int)result} ({db.GetLastErrorMessage()})");
        if (result == SQLiteResult.Corrupt)
            HandleCorrupt();
        value = key;
        return true;
    }

    public virtual ErrorInfo GetErrorInfo(SQLiteResult result) => ResultErrorCodes.GetErrorInfo(result);
}
