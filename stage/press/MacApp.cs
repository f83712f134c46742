using System.Formats.Tar;
using System.IO.Compression;
using System.Text;
using Stage.Drawing;

namespace Stage.Press;

/// <summary>
/// Makes a published folder an app for macOS, in an archive: no other system's folders keep what an app needs, its links and the
/// right to run.
/// </summary>
/// <param name="Name">What players read below the icon.</param>
/// <param name="Program">The file that starts it.</param>
internal sealed record MacApp(string Name, string Version, string Program)
{
    private const UnixFileMode Readable = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead;
    private const UnixFileMode Runnable = Readable | UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

    private string Properties => $"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0">
        <dict>
          <key>CFBundleInfoDictionaryVersion</key><string>6.0</string>
          <key>CFBundlePackageType</key><string>APPL</string>
          <key>CFBundleIdentifier</key><string>{Program}</string>
          <key>CFBundleExecutable</key><string>{Program}</string>
          <key>CFBundleName</key><string>{Name}</string>
          <key>CFBundleIconFile</key><string>{Program}.icns</string>
          <key>CFBundleShortVersionString</key><string>{Version}</string>
          <key>CFBundleVersion</key><string>{Version}</string>
          <key>LSApplicationCategoryType</key><string>public.app-category.card-games</string>
          <key>LSMinimumSystemVersion</key><string>12.0</string>
          <key>NSHighResolutionCapable</key><true/>
        </dict>
        </plist>
        """;

    /// <summary>Programs and libraries lie where the system looks for them, all else where a signature covers it as mere files.</summary>
    public void Pack(string folder, PackedDrawing icon, string archive)
    {
        using var tar = new TarWriter(new GZipStream(File.Create(archive), CompressionLevel.Optimal));
        Add("Info.plist", new MemoryStream(Encoding.UTF8.GetBytes(Properties)));
        Add($"Resources/{Program}.icns", new MemoryStream(MacIcon.Of(icon)));
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            Add($"MacOS/{file.Name}", file.OpenRead(), file.Name == Program ? Runnable : Readable);
        foreach (var resources in new DirectoryInfo(folder).EnumerateDirectories())
        {
            // The program finds its files beside itself.
            tar.WriteEntry(new PaxTarEntry(TarEntryType.SymbolicLink, PathOf($"MacOS/{resources.Name}")) { LinkName = $"../Resources/{resources.Name}" });
            foreach (var file in resources.EnumerateFiles("*", SearchOption.AllDirectories))
                Add($"Resources/{Path.GetRelativePath(folder, file.FullName).Replace('\\', '/')}", file.OpenRead());
        }

        void Add(string path, Stream content, UnixFileMode mode = Readable)
        {
            using (content)
                tar.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, PathOf(path)) { DataStream = content, Mode = mode });
        }

        string PathOf(string path) => $"{Name}.app/Contents/{path}";
    }
}
