namespace zyv.core;

/// <summary>How much memory the program uses, in bytes, and the least and the most since the last reset.</summary>
public sealed class MemoryTracker
{
    public ulong CurrentMemoryUsage { get; private set; }

    /// <summary>What the device has left.</summary>
    public ulong FreeMemory { get; private set; }

    /// <summary>0 before the first look.</summary>
    public ulong MinMemoryUsage { get; private set; }

    public ulong MaxMemoryUsage { get; private set; }

    /// <summary>0: nothing measures it.</summary>
    public ulong ProfilerMemoryUsage => 0;

    public static ulong GetCurrentMemoryUsage() => (ulong)Environment.WorkingSet;

    public static ulong GetFreeMemory()
    {
        var memory = GC.GetGCMemoryInfo();
        return (ulong)Math.Max(0, memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes);
    }

    /// <summary>0 in a development build, whose figures would mislead whoever collects them.</summary>
    public static ulong GetReportableMemoryUsage() =>
#if DEBUG
        0;
#else
        GetCurrentMemoryUsage();
#endif

    public void UpdateMemory()
    {
        CurrentMemoryUsage = GetCurrentMemoryUsage();
        FreeMemory = GetFreeMemory();
        MinMemoryUsage = MinMemoryUsage == 0 ? CurrentMemoryUsage : Math.Min(MinMemoryUsage, CurrentMemoryUsage);
        MaxMemoryUsage = Math.Max(MaxMemoryUsage, CurrentMemoryUsage);
    }

    public void Reset() => CurrentMemoryUsage = FreeMemory = MinMemoryUsage = MaxMemoryUsage = 0;
}
