using System.Runtime.InteropServices;

namespace Benchmarks.game;

/// <summary>Runs only while the calling thread has a core. It stands still on any system but Linux.</summary>
internal static class ThreadClock
{
    private const int OfThisThread = 3;

    public static TimeSpan Now => OperatingSystem.IsLinux() && Read(OfThisThread, out var time) == 0
        ? TimeSpan.FromSeconds(time.Seconds + time.Nanoseconds / 1e9)
        : TimeSpan.Zero;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Reading time);

    private readonly record struct Reading(nint Seconds, nint Nanoseconds);
}
