using System.Buffers.Binary;
using System.Diagnostics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tests;

/// <summary>A screen that only exists in memory, so that real windows open where nobody looks.</summary>
internal sealed class VirtualDisplay : IDisposable
{
    private const int HeaderLength = 100;

    private readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;
    private readonly string displayBefore = Marshal.PtrToStringUTF8(GetVariable("DISPLAY")) ?? "";
    private readonly Process server;
    private Process? windowManager;
    private byte[] lastLook = [];
    private byte[] lookBefore = [];

    public VirtualDisplay(int width, int height)
    {
        // It prints its number as soon as windows can open.
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Name = $":{server.StandardOutput.ReadLine()}";

        // The window library reads the process's own environment, which Environment.SetEnvironmentVariable doesn't reach.
        SetVariable("DISPLAY", Name, 1);
    }

    /// <summary>What another process needs in DISPLAY to open its windows here.</summary>
    public string Name { get; }

    /// <summary>As a new display is. Quick enough to ask every millisecond.</summary>
    public bool IsBlackInTheMiddle
    {
        get
        {
            using var dump = File.OpenRead(DumpFile);
            Span<byte> row = stackalloc byte[4096];
            dump.Position = dump.Length / 2;
            dump.ReadExactly(row);
            return !row.ContainsAnyExcept((byte)0);
        }
    }

    private string DumpFile => Path.Combine(folder, "Xvfb_screen0");

    public static bool IsInstalled => HasProgram("Xvfb");

    public static bool HasProgram(string name) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(place => File.Exists(Path.Combine(place, name)));

    /// <summary>Without one, no window gets a frame or the full screen.</summary>
    public void StartWindowManager()
    {
        windowManager = Start("openbox", "--sm-disable", "--startup", "echo ready");
        while (windowManager.StandardOutput.ReadLine() is not (null or "ready"))
        {
        }
    }

    /// <summary>A program that shows its windows here. Its output is the caller's to read.</summary>
    public Process Start(string program, params string[] arguments) => Process.Start(new ProcessStartInfo(program, arguments)
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
        // In Turkish, xwininfo calls a window "MaxImIzed".
        Environment = { ["DISPLAY"] = Name, ["LC_ALL"] = "C" },
    })!;

    /// <returns>What it has said by its end.</returns>
    public string Run(string program, params string[] arguments)
    {
        using var process = Start(program, arguments);
        return process.StandardOutput.ReadToEnd();
    }

    /// <summary>From the top left. Quick enough to ask every millisecond.</summary>
    public SKColor ColourAt(int x, int y)
    {
        using var dump = File.OpenRead(DumpFile);
        var header = new byte[HeaderLength];
        dump.ReadExactly(header);
        dump.Position = StartOfRow(header, y) + x * 4;
        Span<byte> pixel = stackalloc byte[4];
        dump.ReadExactly(pixel);
        return new SKColor(pixel[2], pixel[1], pixel[0]);
    }

    /// <summary>In any pixel, since the last call. It takes about a millisecond.</summary>
    public bool HasChanged()
    {
        using var dump = File.OpenRead(DumpFile);
        (lookBefore, lastLook) = (lastLook, lookBefore.Length == dump.Length ? lookBefore : new byte[dump.Length]);
        dump.ReadExactly(lastLook);
        return !lastLook.AsSpan().SequenceEqual(lookBefore);
    }

    public SKBitmap TakePicture()
    {
        var dump = File.ReadAllBytes(DumpFile);
        var (width, height) = (Number(dump, 4), Number(dump, 5));
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        for (var row = 0; row < height; row++)
            Marshal.Copy(dump, StartOfRow(dump, row), picture.GetPixels() + row * picture.RowBytes, width * 4);
        return picture;
    }

    public void Dispose()
    {
        SetVariable("DISPLAY", displayBefore, 1);
        windowManager?.Kill();
        windowManager?.Dispose();
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    // An X window dump: sizes as big-endian numbers, a list of colours, then the rows.
    private static int StartOfRow(byte[] dump, int row) => Number(dump, 0) + Number(dump, 19) * 12 + row * Number(dump, 12);

    private static int Number(byte[] dump, int index) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(index * 4));

    [DllImport("libc", EntryPoint = "getenv")]
    private static extern nint GetVariable(string name);

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetVariable(string name, string value, int overwrite);
}
