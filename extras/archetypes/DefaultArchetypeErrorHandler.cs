using zyv.core.sqlite.localization;

namespace zyv.core.sqlite.archetypes;

/// <summary>Logs failures, after which a query finds nothing.</summary>
public class DefaultArchetypeErrorHandler(CoreDB database) : DefaultErrorHandler(database)
{
    public static ErrorInfo GetErrorInfo(SQLiteResult result) => ResultErrorCodes.GetErrorInfo(result);
}
