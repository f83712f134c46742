using System.Text;
using Stage;

namespace Tricks;

/// <summary>
/// The log as a file that a player can send us. When it is full it loses its middle: the beginning says what paints and which error
/// came first, the end what happened last. Each entry is written at once, so that a crash takes none with it.
/// </summary>
internal sealed class LogFile : IDisposable
{
    public const int MostBytes = 1 << 20;

    private const int BytesKeptAtEachEnd = MostBytes / 4;

    private readonly Lock access = new();
    private readonly FileStream file;

    /// <summary>The last run's log is put aside: after a crash, players start the game again before they look for it.</summary>
    public LogFile(string folder)
    {
        var path = Path.Combine(folder, "game.log");
        if (File.Exists(path))
            File.Move(path, Path.Combine(folder, "game.previous.log"), overwrite: true);
        file = new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.Read | FileShare.Delete, bufferSize: 0);
    }

    /// <summary>For as long as the program runs. Where the file can't be made, the game goes on without.</summary>
    public static void Install(string folder)
    {
        try
        {
            var log = new LogFile(folder);
            log.Write(Program.Build, "", LogType.Log);
            Log.Written += log.Write;
            AppDomain.CurrentDomain.UnhandledException += (_, crash) => log.Write("Nobody caught this.", $"{crash.ExceptionObject}", LogType.Exception);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"No log is kept: {fault.Message}");
        }
    }

    /// <summary>From any thread.</summary>
    public void Write(string text, string stackTrace, LogType type)
    {
        var details = type is LogType.Log or LogType.Warning || stackTrace.Length == 0 ? "" : stackTrace.TrimEnd() + "\n";
        var entry = Encoding.UTF8.GetBytes($"{DateTime.UtcNow:O} {type}: {text}\n{details}");
        lock (access)
        {
            try
            {
                file.Write(entry);
                if (file.Position > MostBytes)
                    DropMiddle();
            }
            catch (IOException)
            {
                // The disk is full, and there is nowhere to say so. The next entry tries again.
            }
        }
    }

    public void Dispose() => file.Dispose();

    private void DropMiddle()
    {
        var end = new byte[BytesKeptAtEachEnd];
        file.Position -= end.Length;
        file.ReadExactly(end);
        file.SetLength(BytesKeptAtEachEnd);
        file.Write("\n[Here some of the log was dropped.]\n"u8);
        file.Write(end.AsSpan(end.IndexOf((byte)'\n') + 1));
    }
}
