using Stage;
using vorn.src.preferences;
using zyv.core.util;

namespace Tests.Killed;

/// <summary>Stores one screen setting after another, and prints the number of each when it is stored, until it is killed.</summary>
internal static class Writer
{
    /// <summary>All three keys differ from those of the setting before, so that a mixture shows.</summary>
    public static ScreenSettings Setting(int number) => new(new ScreenResolution(number, -number), IsWindowed: number % 2 == 0);

    public static Host HostOver(string file) => new BareHost(new HostServices { Preferences = new Preferences(file) });

    private static void Main(string[] arguments)
    {
        using var host = HostOver(arguments[0]);
        // Ends by itself too, should nobody be left to kill it.
        for (var number = 1; number < 100_000; number++)
        {
            Prefs.Screen.Set(Setting(number));
            Console.WriteLine(number);
        }
    }

    private sealed class BareHost(HostServices services) : Host(services);
}
