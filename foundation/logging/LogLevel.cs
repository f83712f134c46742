/*
 * Orders the levels by rising severity, since loggers compare them with >=.
 */
namespace Logging;

public enum LogLevel
{
    Debug,
    Info,
    Warn,
    Error,
    Fatal,
}
