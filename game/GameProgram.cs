using Stage.Desktop;
using Tricks;
using tricks.client;
using Tricks.Menus;
using tricks.vesk;

namespace Tricks;

/// <summary>The program from its arguments to its exit code. The showroom runs it too, and brings along what it can show.</summary>
internal static class GameProgram
{
    /// <param name="showpieces">What <c>--show</c> can name.</param>
    public static int Run(string[] args, IReadOnlyCollection<string> showpieces, Action<string> show)
    {
        const string gameName = TricksGameInit.GameName;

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
            var showpiece = StartOptions.ShowpieceOf(args, showpieces);
            StartOptions.CheckLink(args);
            using var folder = PlayerFolder.Claim(StartOptions.FolderOf(args) ?? Stage.Folders.PlaceForUser(gameName));
            LogFile.Install(folder.Path);
            using var host = new DesktopHost(gameName, args, preferences => givenPlace ?? RememberedWindow.In(preferences), folder.Path);
            host.Icon = "window-icon";
            if (showpiece is null)
                MainScene.Load();
            else
                show(showpiece);
            host.Run();
            return 0;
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
