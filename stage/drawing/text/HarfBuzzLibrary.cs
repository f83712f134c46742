using System.Runtime.InteropServices;

namespace Stage.Drawing;

/// <summary>
/// Shapes the texts. Newer Linux desktops bring a HarfBuzz of their own into the program once it looks through their fonts. The functions
/// of both have the same names, and the mixture would crash. So ours is opened in a way that makes it prefer its own.
/// </summary>
public static class HarfBuzzLibrary
{
    private const string Name = "libHarfBuzzSharp";
    private const int Lazily = 1;
    private const int PreferringItself = 8;

    /// <summary>Counts only before anything else has opened it.</summary>
    /// <exception cref="DllNotFoundException">It isn't there, or can't be loaded.</exception>
    public static void Open()
    {
        // The program's own folder comes by itself, since a colon in its name would split it. Those of network shares have one.
        string[] folders = [AppContext.BaseDirectory, .. $"{AppContext.GetData("NATIVE_DLL_SEARCH_DIRECTORIES")}".Split(Path.PathSeparator)];
        if (OperatingSystem.IsLinux())
            foreach (var folder in folders)
                OpenFile(Path.Combine(folder, $"{Name}.so"), Lazily | PreferringItself);
        NativeLibrary.Load(Name, typeof(HarfBuzzLibrary).Assembly, searchPath: null);
    }

    [DllImport("libc", EntryPoint = "dlopen")]
    private static extern nint OpenFile(string path, int mode);
}
