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

    /// <summary>
    /// The program alone lies where the system looks for it, and finds all else beside itself by links. Its libraries too are mere
    /// files to the system, so that it doesn't matter who has signed them, if anybody.
    /// </summary>
    public void Pack(string folder, PackedDrawing icon, string archive)
    {
        using var tar = new TarWriter(new GZipStream(File.Create(archive), CompressionLevel.Optimal));
        var seal = new MacSeal();
        var properties = Encoding.UTF8.GetBytes(Properties);
        Write("Info.plist", properties);
        AddResource($"{Program}.icns", MacIcon.Of(icon));
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file.FullName).Replace('\\', '/');
            if (path != Program)
                AddResource(path, File.ReadAllBytes(file.FullName));
        }
        foreach (var resource in new DirectoryInfo(folder).EnumerateFileSystemInfos().Where(resource => resource.Name != Program))
            AddLink($"MacOS/{resource.Name}", $"../Resources/{resource.Name}");

        var list = seal.ToArray();
        Write("_CodeSignature/CodeResources", list);
        Write($"MacOS/{Program}", MacSignature.Sign(File.ReadAllBytes(Path.Combine(folder, Program)), Program, properties, list), Runnable);

        void AddResource(string path, byte[] content)
        {
            seal.AddFile($"Resources/{path}", content);
            Write($"Resources/{path}", content);
        }

        void AddLink(string path, string target)
        {
            seal.AddLink(path, target);
            tar.WriteEntry(new PaxTarEntry(TarEntryType.SymbolicLink, PathOf(path)) { LinkName = target });
        }

        void Write(string path, byte[] content, UnixFileMode mode = Readable) =>
            tar.WriteEntry(new PaxTarEntry(TarEntryType.RegularFile, PathOf(path)) { DataStream = new MemoryStream(content), Mode = mode });

        string PathOf(string path) => $"{Name}.app/Contents/{path}";
    }
}
