using System.Runtime.InteropServices;

namespace Stage.Desktop;

/// <summary>The collector and Linux's C library both keep what is freed for later use, until they are told to give it back.</summary>
internal static unsafe class FreedMemory
{
    /// <summary>Costs the game a few milliseconds, so it is for rare moments.</summary>
    public static void GiveBackSoon() => Task.Delay(TimeSpan.FromSeconds(1)).ContinueWith(static _ => GiveBack(), TaskScheduler.Default);

    private static void GiveBack()
    {
        // The records of old pictures hold pixels until they are finalized.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }
}
