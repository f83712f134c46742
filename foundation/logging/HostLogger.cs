using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;

namespace Logging;

/// <summary>
/// The log of a host without a scene engine: a line for each entry, to the standard output or to a file. The settings
/// stand in a file such as <c>&lt;log level="Warn" file="matches.log" /&gt;</c>.
/// </summary>
public sealed class HostLogger(string name) : Logger
{
    private LogLevel lowest = LogLevel.Info;
    private TextWriter output = Console.Out;

    /// <summary>Says in every line which process wrote it.</summary>
    public static ConcurrentDictionary<string, string> Properties { get; } = new();

    public void Configure(string configFile)
    {
        var settings = XDocument.Load(configFile).Root!;
        if ((string?)settings.Attribute("level") is { } level)
            lowest = Enum.Parse<LogLevel>(level, ignoreCase: true);
        if ((string?)settings.Attribute("file") is { } file)
            output = TextWriter.Synchronized(new StreamWriter(file, append: true) { AutoFlush = true });
    }

    protected override bool IsEnabled(LogLevel level) => level >= lowest;

    protected override void Write(LogLevel level, string message)
    {
        if (!IsEnabled(level))
            return;

        var time = DateTime.UtcNow.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var process = string.Join(' ', Properties.OrderBy(property => property.Key).Select(property => $"{property.Key}={property.Value}"));
        try
        {
            output.WriteLine($"{time} {level} {name} [{process}] {message}");
        }
        catch (IOException)
        {
            // A full disk must not end the matches that the host runs.
        }
    }
}
