using System.Runtime.InteropServices;
using Stage.Desktop;
using Stage.Drawing;

namespace Tricks;

/// <summary>
/// What lies beside the program. Whoever starts it within an opened archive gets it alone, and whoever moves it may forget some:
/// the game would then end without a word, or go on without its texts.
/// </summary>
internal static class OwnFiles
{
    public const string AdviceIfMissing = "Some of the game's files are missing. Unpack the whole archive, and start the game there.";

    private static readonly string[] Folders = ["art", "content", "fonts", "sounds"];

    /// <exception cref="StartFailedException">A folder isn't there.</exception>
    /// <exception cref="DllNotFoundException">A library isn't there, or can't be loaded.</exception>
    public static void Check()
    {
        if (!Folders.All(static name => Directory.Exists(Path.Combine(AppContext.BaseDirectory, name))))
            throw new StartFailedException(AdviceIfMissing);
        // The one keeps the texts, the other shapes them. Without those of the window and the painter no start gets far.
        NativeLibrary.Load("e_sqlite3", typeof(OwnFiles).Assembly, searchPath: null);
        HarfBuzzLibrary.Open();
    }
}
