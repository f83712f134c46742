using Stage;
using Stage.Desktop;

namespace Tricks;

/// <summary>
/// Keeps the player's files to one game at a time: of two, the last to write would undo what the other has saved. The lock is the
/// system's, on an open file, so it ends with the process however that ends. The file itself means nothing.
/// </summary>
internal sealed class PlayerFolder(string path, IDisposable heldFile) : IDisposable
{
    public string Path => path;

    /// <summary>What the system answers when another process holds the file.</summary>
    private static int HeldByAnother => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    /// <exception cref="StartFailedException">It can't be written to, or another game has it.</exception>
    public static PlayerFolder Claim(string path)
    {
        try
        {
            Folders.In(path);
            return new PlayerFolder(path, File.OpenHandle(System.IO.Path.Combine(path, "game.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (IOException fault) when (fault.HResult == HeldByAnother)
        {
            throw new StartFailedException("The game is already running: you'll find it among your open windows.");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new StartFailedException($"The game can't keep its files in \"{path}\"; make that a folder it may write to, or name another with --folder PATH.");
        }
    }

    public void Dispose() => heldFile.Dispose();
}
