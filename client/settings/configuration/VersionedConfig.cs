using System.Diagnostics.CodeAnalysis;
using Stage;
using Vesk.utils;

namespace zyv.core.settings.config;

/// <summary>A configuration file, read at the first look-up. One that is missing or unreadable says nothing.</summary>
public sealed class VersionedConfig : VersionedModel, IVersionedConfig
{
    private readonly Func<ConfigFile> read;
    private ConfigFile? config;

    public VersionedConfig(string folder, string fileName) : this(() => folder, fileName)
    {
    }

    /// <param name="findFolder">Asked just before the file is read.</param>
    public VersionedConfig(Func<string> findFolder, string fileName) => read = () => Read(Path.Combine(findFolder(), fileName));

    public VersionedConfig(string text) => read = () => ConfigFile.FromFileContents(text);

    public bool Get(string key, [NotNullWhen(true)] out string? value)
    {
        value = (config ??= read()).Get(key) is { Length: > 0 } text ? text : null;
        return value is not null;
    }

    /// <summary>The next look-up reads the file again.</summary>
    internal void handleFileChange()
    {
        config = null;
        markDirty();
    }

    private static ConfigFile Read(string filepath)
    {
        try
        {
            return new ConfigFile(filepath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The configuration \"{filepath}\" could not be read, so the defaults hold: {exception.Message}");
            return new ConfigFile();
        }
    }
}
