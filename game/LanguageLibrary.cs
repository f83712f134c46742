using System.Runtime.InteropServices;

namespace Tricks;

/// <summary>
/// Where ICU is missing, .NET ends the program at its first question about a language. The game can do without: it then knows neither
/// the system's language nor how that sorts names.
/// </summary>
internal static class LanguageLibrary
{
    /// <summary>Call it before anything else, since .NET decides only once.</summary>
    public static void DoWithoutIfMissing()
    {
        if (OperatingSystem.IsLinux() && LoadICU() == 0)
            AppContext.SetSwitch("System.Globalization.Invariant", true);
    }

    /// <summary>.NET's own search, which it would only repeat. 0 means that there is none.</summary>
    [DllImport("libSystem.Globalization.Native", EntryPoint = "GlobalizationNative_LoadICU")]
    private static extern int LoadICU();
}
