using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Stage;

namespace zyv.core;

/// <summary>
/// Reads files of lines such as <c>GatewayURL = https://example.org/?a=b</c>. Keys ignore case, and the first line with a key
/// counts. Lines that begin with # or // are comments; whatever else makes no sense is skipped.
/// </summary>
public class ConfigFile : IConfigReadable
{
    private readonly OrderedDictionary<string, string> config = new(StringComparer.OrdinalIgnoreCase);
    private readonly StringBuilder duplicateLogger = new();

    public ConfigFile()
    {
    }

    /// <summary>Empty when there is no such file.</summary>
    public ConfigFile(string filepath)
    {
        if (!File.Exists(filepath))
            return;
        using var reader = new StreamReader(filepath, Encoding.UTF8);
        Read(reader);
    }

    /// <summary>Empty without an asset.</summary>
    public ConfigFile(TextAsset? asset) => Read(new StringReader(asset?.Text ?? ""));

    public static ConfigFile FromFileContents(string contents)
    {
        var file = new ConfigFile();
        file.Read(new StringReader(contents));
        return file;
    }

    /// <summary>False when the line defines nothing.</summary>
    public static bool TrySplitLine(string line, [NotNullWhen(true)] out string? key, [NotNullWhen(true)] out string? value)
    {
        key = value = null;
        var middle = line.IndexOf('=');
        // Only a comment sign at the very beginning counts: an indented one belongs to a key.
        if (middle <= 0 || line.StartsWith('#') || line.StartsWith("//", StringComparison.Ordinal))
            return false;

        var name = line[..middle].Trim();
        if (name == "")
            return false;
        (key, value) = (name, line[(middle + 1)..].Trim());
        return true;
    }

    public string? Get(string? key) => string.IsNullOrEmpty(key) ? null : config.GetValueOrDefault(key);

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => config.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual void set(string key, string value)
    {
        key = key.Trim();
        if (key != "")
            config[key] = value.Trim();
    }

    /// <summary>Like <see cref="set"/>, but a key that is there stays as it is.</summary>
    protected virtual void add(string key, string value)
    {
        if (config.ContainsKey(key.Trim()))
            duplicateLogger.Append($"Duplicate key: {key.Trim()} will be ignored\n");
        else
            set(key, value);
    }

    private void Read(TextReader reader)
    {
        while (reader.ReadLine() is { } line)
        {
            if (TrySplitLine(line, out var key, out var value))
                add(key, value);
        }
        if (duplicateLogger.Length > 0)
            duplicateLogger.Append("Duplicates Found!\n");
    }
}
