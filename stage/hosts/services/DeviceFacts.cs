using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Stage;

/// <summary>What the machine says about itself.</summary>
public sealed record DeviceFacts
{
    private Lazy<string?> id = new(value: null);

    /// <summary>The same on every start on this machine; none where the system has no such thing.</summary>
    public string? Id { get => id.Value; init => id = new(value); }

    /// <summary>It goes to servers, so it is never the machine's name, which often names its owner.</summary>
    public string Model { get; init; } = "Computer";

    public string System { get; init; } = RuntimeInformation.OSDescription;

    public int SystemMemoryInMegabytes { get; init; } = 8192;

    public int Cores { get; init; } = 4;

    /// <summary>The most that a core does; a usual number where the machine doesn't tell.</summary>
    public int ProcessorMegahertz { get; init; } = 3000;

    public string Processor { get; init; } = RuntimeInformation.ProcessArchitecture.ToString();

    public string Graphics { get; init; } = "none";

    public CultureInfo Language { get; init; } = CultureInfo.GetCultureInfo("en-US");

    public static DeviceFacts OfThisMachine() => new()
    {
        // The digest loads five megabytes of cryptography, which most runs never need.
        id = new(ReadId),
        SystemMemoryInMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        Cores = Environment.ProcessorCount,
        ProcessorMegahertz = ReadMegahertz() ?? new DeviceFacts().ProcessorMegahertz,
        Language = CultureInfo.CurrentUICulture,
    };

    // The plain identifier is meant to stay on the machine, so only its digest is handed out.
    private static string? ReadId() => ReadLinux("/etc/machine-id") is { } plain
        ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("device:" + plain)))[..32]
        : null;

    private static int? ReadMegahertz() =>
        int.TryParse(ReadLinux("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq"), out var kilohertz) ? kilohertz / 1000 : null;

    /// <summary>None on other systems.</summary>
    private static string? ReadLinux(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllText(file).Trim() : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
