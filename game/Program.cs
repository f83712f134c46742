using Stage.Desktop;
using Tricks;
using Tricks.Gallery;
using tricks.vesk;

if (args.Contains("--help"))
{
    Console.WriteLine(StartOptions.Help);
    return 0;
}

ErrorOutput.Install();
// Takes a moment, in which the window opens.
_ = Task.Run(TricksStartUp.Run);
try
{
    var givenPlace = StartOptions.PlaceOf(args);
    var showpiece = StartOptions.ShowpieceOf(args);
    using var host = new DesktopHost(
        "Thirteen Tricks", args, preferences => givenPlace ?? RememberedWindow.In(preferences), StartOptions.FolderOf(args));
    host.Icon = "window-icon";
    if (showpiece is null)
        FirstScene.Load();
    else
        Showpieces.Load(showpiece);
    host.Run();
    return 0;
}
catch (Exception fault) when (fault is NoWindowException or WrongOptionException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
