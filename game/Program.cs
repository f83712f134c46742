using Stage.Desktop;
using Tricks;

try
{
    using var host = new DesktopHost("Thirteen Tricks", args, StartOptions.PlaceOf(args), StartOptions.FolderOf(args));
    FirstScene.Load();
    host.Run();
    return 0;
}
catch (Exception fault) when (fault is NoWindowException or WrongOptionException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
