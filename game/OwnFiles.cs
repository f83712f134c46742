using Stage.Desktop;

namespace Tricks;

/// <summary>
/// What lies beside the program. Whoever starts it within an opened archive gets it alone, and whoever moves it may forget some:
/// the game would then end without a word, or go on without its texts.
/// </summary>
internal static class OwnFolders
{
    public const string AdviceIfMissing = "Some of the game's files are missing. Unpack the whole archive, and start the game there.";

    private static readonly string[] Names = ["art", "content", "fonts", "sounds"];

    /// <exception cref="StartFailedException">One isn't there.</exception>
    public static void Check()
    {
        if (!Names.All(static name => Directory.Exists(Path.Combine(AppContext.BaseDirectory, name))))
            throw new StartFailedException(AdviceIfMissing);
    }
}
