using Stage;

namespace zyv.core;

/// <summary>Sees every entry before the listeners of the <see cref="LogDispatcher"/> on the same object, and may change its type.</summary>
public abstract class LogProcessor : Component
{
    public abstract void ProcessLog(string logString, string stackTrace, ref LogType type);
}
