/*
 * Turns each logging call into one finished text and hands it with its level to the abstract
 * Write, which a derived class sends to its target. The public methods don't ask IsEnabled first,
 * so the text is built even for an entry that Write then drops. Callers can ask the Is...Enabled
 * properties beforehand to spare themselves that work.
 */
using System.Globalization;

namespace Logging;

/// <summary>
/// A log with five levels. Derived classes say where the entries go; no operation fails towards its caller.
/// </summary>
public abstract class Logger
{
    public void Debug(object? message) => Write(LogLevel.Debug, text(message));
    public void Debug(object? message, Exception exception) => Write(LogLevel.Debug, withException(message, exception));
    public void DebugFormat(string format, params object?[] args) => Write(LogLevel.Debug, formatted(format, args));

    public void Info(object? message) => Write(LogLevel.Info, text(message));
    public void Info(object? message, Exception exception) => Write(LogLevel.Info, withException(message, exception));
    public void InfoFormat(string format, params object?[] args) => Write(LogLevel.Info, formatted(format, args));

    public void Warn(object? message) => Write(LogLevel.Warn, text(message));
    public void Warn(object? message, Exception exception) => Write(LogLevel.Warn, withException(message, exception));
    public void WarnFormat(string format, params object?[] args) => Write(LogLevel.Warn, formatted(format, args));

    public void Error(object? message) => Write(LogLevel.Error, text(message));
    public void Error(object? message, Exception exception) => Write(LogLevel.Error, withException(message, exception));
    public void ErrorFormat(string format, params object?[] args) => Write(LogLevel.Error, formatted(format, args));

    public void Fatal(object? message) => Write(LogLevel.Fatal, text(message));
    public void Fatal(object? message, Exception exception) => Write(LogLevel.Fatal, withException(message, exception));
    public void FatalFormat(string format, params object?[] args) => Write(LogLevel.Fatal, formatted(format, args));

    public bool IsDebugEnabled => IsEnabled(LogLevel.Debug);
    public bool IsInfoEnabled => IsEnabled(LogLevel.Info);
    public bool IsWarnEnabled => IsEnabled(LogLevel.Warn);
    public bool IsErrorEnabled => IsEnabled(LogLevel.Error);
    public bool IsFatalEnabled => IsEnabled(LogLevel.Fatal);

    protected abstract bool IsEnabled(LogLevel level);
    /// <summary>
    /// Receives entries of every level, so a derived class that wants to filter must do it here, as
    /// HostLogger does.
    /// </summary>
    protected abstract void Write(LogLevel level, string message);

    /// <summary>
    /// The invariant culture keeps numbers and dates alike on every machine: 1.5 stays "1.5" where
    /// the system writes a comma. A null message becomes an empty text.
    /// </summary>
    protected static string text(object? message) =>
        Convert.ToString(message, CultureInfo.InvariantCulture) ?? string.Empty;

    /// <summary>
    /// The exception's ToString usually brings its type, message and stack trace, so an entry can
    /// span several lines.
    /// </summary>
    private static string withException(object? message, Exception exception) => $"{text(message)} : {exception}";

    private static string formatted(string format, object?[] args)
    {
        try
        {
            // With the format "{0} of {1}" and the single argument 3, this throws a
            // FormatException; the entry then reads "{0} of {1}" and the 3 is lost.
            return string.Format(CultureInfo.InvariantCulture, format, args);
        }
        catch (FormatException)
        {
            // A slip in a log text must not end what it reports on.
            return format;
        }
    }
}
