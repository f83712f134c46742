using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;

namespace Stage.Press;

/// <summary>
/// The list of an app's files with their hashes. macOS calls a downloaded app damaged that has none; with it, players may open
/// the app though no publisher has signed it.
/// </summary>
internal sealed class MacSeal
{
    /// <summary>
    /// The system looks for the files that these name, and for no others. They are what its own tool writes into every app,
    /// first for older systems and then for today's.
    /// </summary>
    private const string Rules = """
        <key>rules</key><dict>
          <key>^Resources/</key><true/>
          <key>^Resources/.*\.lproj/</key><dict><key>optional</key><true/><key>weight</key><real>1000</real></dict>
          <key>^Resources/.*\.lproj/locversion.plist$</key><dict><key>omit</key><true/><key>weight</key><real>1100</real></dict>
          <key>^Resources/Base\.lproj/</key><dict><key>weight</key><real>1010</real></dict>
          <key>^version.plist$</key><true/>
        </dict>
        <key>rules2</key><dict>
          <key>.*\.dSYM($|/)</key><dict><key>weight</key><real>11</real></dict>
          <key>^(.*/)?\.DS_Store$</key><dict><key>omit</key><true/><key>weight</key><real>2000</real></dict>
          <key>^(Frameworks|SharedFrameworks|PlugIns|Plug-ins|XPCServices|Helpers|MacOS|Library/(Automator|Spotlight|LoginItems))/</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
          <key>^.*</key><true/>
          <key>^Info\.plist$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
          <key>^PkgInfo$</key><dict><key>omit</key><true/><key>weight</key><real>20</real></dict>
          <key>^Resources/</key><dict><key>weight</key><real>20</real></dict>
          <key>^Resources/.*\.lproj/</key><dict><key>optional</key><true/><key>weight</key><real>1000</real></dict>
          <key>^Resources/.*\.lproj/locversion.plist$</key><dict><key>omit</key><true/><key>weight</key><real>1100</real></dict>
          <key>^Resources/Base\.lproj/</key><dict><key>weight</key><real>1010</real></dict>
          <key>^[^/]+$</key><dict><key>nested</key><true/><key>weight</key><real>10</real></dict>
          <key>^embedded\.provisionprofile$</key><dict><key>weight</key><real>20</real></dict>
          <key>^version\.plist$</key><dict><key>weight</key><real>20</real></dict>
        </dict>
        """;

    private readonly StringBuilder olderFiles = new();
    private readonly StringBuilder files = new();

    public void AddFile(string path, byte[] content)
    {
        olderFiles.AppendLine($"<key>{Text(path)}</key>{Data(SHA1.HashData(content))}");
        Add(path, $"<key>hash2</key>{Data(SHA256.HashData(content))}");
    }

    public void AddLink(string path, string target) => Add(path, $"<key>symlink</key><string>{Text(target)}</string>");

    public byte[] ToArray() => Encoding.UTF8.GetBytes($"""
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0">
        <dict>
        <key>files</key><dict>
        {olderFiles}</dict>
        <key>files2</key><dict>
        {files}</dict>
        {Rules}
        </dict>
        </plist>
        """);

    private void Add(string path, string entry) => files.AppendLine($"<key>{Text(path)}</key><dict>{entry}</dict>");

    private static string Data(byte[] hash) => $"<data>{Convert.ToBase64String(hash)}</data>";

    private static string Text(string text) => new XText(text).ToString();
}
