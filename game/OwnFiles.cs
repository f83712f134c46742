using System.Runtime.InteropServices;
using Stage.Desktop;

namespace Tricks;

/// <summary>
/// What lies beside the program. Whoever starts it within an opened archive gets it alone, and whoever moves it may forget some:
/// the game would then end without a word, or go on without its texts.
/// </summary>
internal static class OwnFiles
{
    public const string AdviceIfMissing = "Some of the game's files are missing. Unpack the whole archive, and start the game there.";

    private static readonly string[] Folders = ["art", "content", "fonts", "sounds"];

    /// <summary>The one keeps the texts, the other shapes them. Without those of the window and the painter no start gets far.</summary>
    private static readonly string[] Libraries = ["e_sqlite3", "libHarfBuzzSharp"];

    /// <exception cref="StartFailedException">A folder isn't there.</exception>
    /// <exception cref="DllNotFoundException">A library isn't there, or can't be loaded.</exception>
    public static void Check()
    {
        if (!Folders.All(static name => Directory.Exists(Path.Combine(AppContext.BaseDirectory, name))))
            throw new StartFailedException(AdviceIfMissing);
        foreach (var library in Libraries)
            NativeLibrary.Load(library, typeof(OwnFiles).Assembly, searchPath: null);
    }
}
