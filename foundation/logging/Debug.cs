using System.Diagnostics;
using System.Globalization;

namespace Logging;

/// <summary>
/// The one place through which everything logs. Errors and exceptions are always written; the other calls vanish at
/// compile time, arguments and all, unless the build sets INTERNAL or LOGGING.
/// </summary>
public static class Debug
{
    private static Logger? logger;
    private static IContextLogger? contextLogger;

    /// <summary>Whether <see cref="LogAI"/> writes.</summary>
    public static bool EnableAILogging { get; private set; }

    public static Logger Logger
    {
        get
        {
            if (logger is null)
                InitializeLoggerWithOverride(new OverrideLogger());
            return logger!;
        }
    }

    /// <summary>Asking for it never displaces an installed logger that takes no context objects.</summary>
    public static IContextLogger ContextLogger => contextLogger ??= Logger as IContextLogger ?? new OverrideLogger();

    /// <summary>A logger that takes no context objects leaves the context logger as it was.</summary>
    public static void InitializeLoggerWithOverride(Logger log)
    {
        logger = log;
        if (log is IContextLogger withContext)
            contextLogger = withContext;
    }

    /// <summary>For hosts that configure their log by a file. A bad file is reported, and the log works all the same.</summary>
    public static void InitializeLogger(string configFile, int portNumber, string environment, int pid)
    {
        HostLogger.Properties["PortNumber"] = portNumber.ToString(CultureInfo.InvariantCulture);
        HostLogger.Properties["environment"] = environment;
        HostLogger.Properties["pid"] = pid.ToString(CultureInfo.InvariantCulture);

        var host = new HostLogger("Vesk");
        logger = host;
        contextLogger = new IContextLoggerImpl(host);
        try
        {
            host.Configure(configFile);
        }
        catch (Exception exception)
        {
            Console.WriteLine($"Caught error: {exception.Message}");
        }
    }

    public static void EnableLoggingForAI(bool enable) => EnableAILogging = enable;

    public static void LogError(object? message) => Logger.Error(message);
    public static void LogError(object? message, object? context) => ContextLogger.Error(message, context);
    public static void LogException(Exception exception) => Logger.Fatal(exception);
    public static void LogException(Exception exception, object? context) => ContextLogger.Fatal(exception, context);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogDebug(object? message) => Logger.Debug(message);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogDebugFormat(string format, params object?[] args) => Logger.DebugFormat(format, args);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void Log(object? message) => Logger.Info(message);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void Log(object? message, object? context) => ContextLogger.Info(message, context);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogFormat(string format, params object?[] args) => Logger.InfoFormat(format, args);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogWithTime(object? message) =>
        Logger.Info(string.Create(CultureInfo.InvariantCulture, $"[{DateTime.UtcNow:HH:mm:ss.fff}]: {message}"));

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogWarning(object? message) => Logger.Warn(message);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogWarning(object? message, object? context) => ContextLogger.Warn(message, context);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogWarningFormat(string format, params object?[] args) => Logger.WarnFormat(format, args);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogErrorFormat(string format, params object?[] args) => Logger.ErrorFormat(format, args);

    [Conditional("INTERNAL"), Conditional("LOGGING")]
    public static void LogAI(object? message)
    {
        if (EnableAILogging)
            Logger.Debug($"AI:{message}");
    }
}
