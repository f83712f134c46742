using Stage.Desktop;
using tricks.client;
using Tricks.Menus;
using tricks.vesk;

namespace Tricks;

/// <summary>The game from its arguments to its exit code. The showroom runs it too, with scenes of its own.</summary>
internal static class Program
{
    /// <summary>Which one this is. Many builds share a version, as that says what services understand.</summary>
    public static string Build => $"{TricksGameInit.GameName} {TricksGameInit.Version}, commit {AppContext.GetData("Commit") ?? "unknown"}";

    private static int Main(string[] args) => Run(args);

    /// <param name="showpieces">What the showroom can open in place of the game, by the names that <c>--show</c> takes.</param>
    public static int Run(string[] args, IReadOnlyDictionary<string, Action>? showpieces = null)
    {
        const string gameName = TricksGameInit.GameName;

        LanguageLibrary.DoWithoutIfMissing();
        args = StartOptions.Separate(args);
        if (args.Contains("--help"))
        {
            Console.WriteLine(StartOptions.Help);
            return 0;
        }

        FreedMemory.ShareAmongThreads();
        ErrorOutput.Install();
        // Takes a moment, in which the window opens.
        _ = Task.Run(TricksStartUp.Run);
        try
        {
            var givenPlace = StartOptions.PlaceOf(args);
            var open = StartOptions.ShowpieceOf(args, showpieces) ?? MainScene.Load;
            StartOptions.CheckLink(args);
            // Launchers add options of their own, so the game starts all the same.
            foreach (var option in StartOptions.UnknownAmong(args))
                ErrorOutput.Print($"The game doesn't know the option {option}, and goes on without it. --help lists those that it knows.");
            OwnFiles.Check();
            using var folder = PlayerFolder.Claim(StartOptions.FolderOf(args) ?? Stage.Folders.PlaceForUser(gameName));
            LogFile.Install(folder.Path);
            using var host = new DesktopHost(gameName, args, preferences => givenPlace ?? RememberedWindow.In(preferences), folder.Path);
            host.Icon = "window-icon";
            open();
            host.Run();
            return host.LastWords is { } sentence ? throw new ForcedEndException(sentence) : 0;
        }
        catch (WrongOptionException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return 1;
        }
        catch (Exception fault)
        {
            ErrorOutput.SayWhyItEnds(gameName, fault);
            return 1;
        }
    }
}
