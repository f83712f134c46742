using System.Diagnostics;

namespace Tests;

/// <summary>Publishing takes minutes, so this only asks what would come of it. No other build reads those files.</summary>
public class PublishingTests
{
    [Test]
    public void Players_get_one_program_and_no_console()
    {
        var project = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../game/Game.csproj"));
        string[] options = ["-p:RuntimeIdentifier=win-x64", "-p:SelfContained=true", "-getProperty:PublishSingleFile,OutputType"];
        using var build = Process.Start(new ProcessStartInfo("dotnet", ["msbuild", project, .. options]) { RedirectStandardOutput = true })!;

        Assert.That(build.StandardOutput.ReadToEnd(), Does.Match("""PublishSingleFile": "true",\s+"OutputType": "WinExe"""));
    }
}
