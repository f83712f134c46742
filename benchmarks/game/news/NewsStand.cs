using System.Diagnostics;
using Services;
using SkiaSharp;

namespace Benchmarks.game;

/// <summary>
/// The news service in a process of its own, so that ours has never spoken to anybody before its first request. It gives out the
/// sample news with enlarged pictures.
/// </summary>
internal sealed class NewsStand : IDisposable
{
    /// <summary>After the benchmark's name: the process is the service.</summary>
    public const string Argument = "serve";

    public const int PictureWidth = 4000;

    private const string Samples = "samples/";

    private readonly Process process = Process.Start(new ProcessStartInfo("dotnet", [typeof(NewsStand).Assembly.Location, "news", Argument])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;

    public NewsStand() => (Feed, Pictures) = (process.StandardOutput.ReadLine()!, process.StandardOutput.ReadLine()!);

    public string Feed { get; }

    public string Pictures { get; }

    /// <summary>Until the other process ends us.</summary>
    public static void Serve()
    {
        using var services = new StandIn();
        services.News = services.News.Replace(Samples, "large/");
        foreach (var sample in typeof(StandIn).Assembly.GetManifestResourceNames().Where(static name => name.StartsWith(Samples)))
            services.AddPicture(sample.Replace(Samples, "large/"), Enlarge(sample));
        Console.WriteLine(services.Configuration["DuzaRozuvURL"]);
        Console.WriteLine(services.Configuration["DuzaRozuvImageURL"]);
        Console.ReadLine();
    }

    public void Dispose()
    {
        process.StandardInput.Close();
        process.WaitForExit();
        process.Dispose();
    }

    private static byte[] Enlarge(string sample)
    {
        using var stream = typeof(StandIn).Assembly.GetManifestResourceStream(sample);
        using var small = SKBitmap.Decode(stream);
        using var large = small.Resize(new SKSizeI(PictureWidth, small.Height * PictureWidth / small.Width), new SKSamplingOptions(SKCubicResampler.Mitchell));
        return large.Encode(SKEncodedImageFormat.Jpeg, 85).ToArray();
    }
}
