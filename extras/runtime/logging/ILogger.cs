/*
 * Lets code log through an object it is given.
 */
using Stage;

namespace zyv.core;

public interface ILogger
{
    void Log(LogType level, string s);

    void Log(LogType level, string s, params object?[] args);
}
