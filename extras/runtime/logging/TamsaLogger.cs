/*
 * Turns a level and a text into one call of the engine's log. Interface calls and formatted texts
 * all end in the plain static overload, whose switch alone decides what is written.
 */
using System.ComponentModel;
using System.Globalization;
using Stage;
using EngineLog = Stage.Log;

namespace zyv.core;

/// <summary>For code that wants to be given a log: writes to the engine's own.</summary>
public sealed class TamsaLogger : ILogger
{
    public static readonly TamsaLogger Instance = new();

    private TamsaLogger()
    {
    }

    public static void Log(LogType level, string s)
    {
        switch (level)
        {
            case LogType.Error:
                EngineLog.Error(s);
                break;
            // Dropped without a word, while an undefined level throws.
            case LogType.Assert:
                break;
            case LogType.Warning:
                EngineLog.Warning(s);
                break;
            case LogType.Log:
                EngineLog.Info(s);
                break;
            case LogType.Exception:
                // Never thrown, so it carries the text but no stack trace.
                EngineLog.Exception(new Exception(s));
                break;
            default:
                throw new InvalidEnumArgumentException(nameof(level), (int)level, typeof(LogType));
        }
    }

    /// <summary>
    /// Invariant, so 1.5 never becomes "1,5". Without arguments the plain overload is chosen, and
    /// braces stay as they are.
    /// </summary>
    public static void Log(LogType level, string s, params object?[] args) =>
        Log(level, string.Format(CultureInfo.InvariantCulture, s, args));

    void ILogger.Log(LogType level, string s) => Log(level, s);

    void ILogger.Log(LogType level, string s, params object?[] args) => Log(level, s, args);
}
