using System.Diagnostics;
using zyv.core.settings;

namespace zyv.core.trellServer;

/// <summary>What a socket does, and may note in the log.</summary>
[Flags]
public enum LogType
{
    None = 0,
    Serialize = 1,
    Deserialize = 2,
    SocketState = 4,
    ReadThreadActivity = 8,
    WriteThreadActivity = 16,
    PingPong = 32,
    ReadQueue = 64,
    WriteQueue = 128,
    MessageSize = 256,
    AcknowledgeRequest = 512,
}

/// <summary>Chooses what a socket notes in the log of an internal build. Other builds note nothing.</summary>
/// <param name="configSetting">While it is on, all messages are noted.</param>
/// <param name="initialFlags">Are always noted.</param>
public sealed class TrellSocketLogConfiguration(ISetting<bool>? configSetting = null, LogType initialFlags = LogType.None)
{
    public static bool ShouldLogFromFlags(LogType flags, LogType type) => (flags & type) == type;

    public static bool ShouldLogFromConfig(ISetting<bool>? configSetting, LogType type) =>
        type is LogType.Serialize or LogType.Deserialize && configSetting?.Get() == true;

    public bool ShouldLog(LogType type) => ShouldLogFromFlags(initialFlags, type) || ShouldLogFromConfig(configSetting, type);

    [Conditional("INTERNAL")]
    public void Log(string message, LogType type)
    {
        if (ShouldLog(type))
            Stage.Log.Info(message);
    }

    [Conditional("INTERNAL")]
    public void LogWarning(string message, LogType type)
    {
        if (ShouldLog(type))
            Stage.Log.Warning(message);
    }
}
