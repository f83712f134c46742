using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Stage;

/// <summary>What the machine says about itself.</summary>
public sealed record DeviceFacts
{
    /// <summary>The same on every start on this machine; none where the system has no such thing.</summary>
    public string? Id { get; init; }

    public string Model { get; init; } = "Computer";

    public string System { get; init; } = RuntimeInformation.OSDescription;

    public int SystemMemoryInMegabytes { get; init; } = 8192;

    public int Cores { get; init; } = 4;

    public string Processor { get; init; } = RuntimeInformation.ProcessArchitecture.ToString();

    public string Graphics { get; init; } = "none";

    public CultureInfo Language { get; init; } = CultureInfo.GetCultureInfo("en-US");

    public static DeviceFacts OfThisMachine() => new()
    {
        Id = ReadId(),
        Model = Environment.MachineName,
        SystemMemoryInMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        Cores = Environment.ProcessorCount,
        Language = CultureInfo.CurrentUICulture,
    };

    private static string? ReadId()
    {
        const string linuxId = "/etc/machine-id";
        try
        {
            // The plain identifier is meant to stay on the machine, so only its digest is handed out.
            return File.Exists(linuxId)
                ? Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("device:" + File.ReadAllText(linuxId).Trim())))[..32]
                : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
