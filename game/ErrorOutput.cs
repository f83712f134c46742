using Stage;
using Stage.Desktop;

namespace Tricks;

/// <summary>Whoever starts the game from a terminal sees there what went wrong. What ends the game, a player without one sees too.</summary>
internal static class ErrorOutput
{
    public static void Install() => Log.Written += Write;

    /// <summary>In one sentence. It isn't translated: the texts may be the very thing that is missing.</summary>
    public static void SayWhyItEnds(string title, Exception fault)
    {
        var sentence = fault.Message;
        if (fault.GetBaseException() is DllNotFoundException library)
        {
            Log.Warning($"{library}");
            // The one is what an old C library lacks, the other what a different one does, such as Alpine's.
            sentence = library.Message.Contains("GLIBC_") || library.Message.Contains("symbol not found")
                ? "The game can't run on this system: it needs Debian 12, Ubuntu 22.04 or a newer one."
                : OwnFiles.AdviceIfMissing;
        }
        else if (fault is not (StartFailedException or ForcedEndException))
        {
            Log.Exception(fault);
            sentence = $"The game has to end because of an error ({fault.GetBaseException().Message.TrimEnd('.')}).";
        }
        Log.Info(sentence);
        Print(sentence);
        MessageBox.ShowError(title, sentence);
    }

    private static void Write(string text, string stackTrace, LogType type)
    {
        // A warning is about something that the game has coped with. It stands in the log file.
        if (type is not (LogType.Log or LogType.Warning))
            Print($"{type}: {text}\n{stackTrace}".TrimEnd());
    }

    public static void Print(string text)
    {
        try
        {
            Console.Error.WriteLine(text);
        }
        catch (IOException)
        {
            // The terminal was closed, and the game is on its way out. The log file still hears everything.
        }
    }
}

/// <summary>The game had to end while it was played. The message is one that the player can read as it stands.</summary>
internal sealed class ForcedEndException(string message) : Exception(message);
