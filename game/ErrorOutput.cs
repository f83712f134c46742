using Stage;

namespace Tricks;

/// <summary>Whoever starts the game from a terminal sees there what went wrong.</summary>
internal static class ErrorOutput
{
    public static void Install() => Log.Written += Write;

    private static void Write(string text, string stackTrace, LogType type)
    {
        if (type != LogType.Log)
            Console.Error.WriteLine(type == LogType.Warning ? $"{type}: {text}" : $"{type}: {text}\n{stackTrace}");
    }
}
