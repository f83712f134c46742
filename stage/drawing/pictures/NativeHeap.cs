using System.Runtime.InteropServices;

namespace Stage.Drawing;

/// <summary>Where pixels lie. Linux's C library keeps what is freed there for the program, until it is told to give it back.</summary>
internal static class NativeHeap
{
    /// <summary>In the background, when the pictures that still hold the freed pixels are gone.</summary>
    public static void GiveBackSoon()
    {
        if (OperatingSystem.IsLinux())
            Task.Delay(TimeSpan.FromSeconds(1)).ContinueWith(static _ => Trim(), TaskScheduler.Default);
    }

    private static void Trim()
    {
        // The records of old pictures hold pixels too, and the collector keeps its own freed memory just as the library does.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();

        // Not every C library has it.
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim))
            Marshal.GetDelegateForFunctionPointer<TrimFunction>(trim)(0);
    }

    private delegate int TrimFunction(nuint bytesKept);
}
