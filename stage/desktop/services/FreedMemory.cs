using System.Runtime.InteropServices;

namespace Stage.Desktop;

/// <summary>The collector and Linux's C library both keep what is freed for later use, until they are told to give it back.</summary>
public static unsafe class FreedMemory
{
    private const int MostArenasOption = -8;

    /// <summary>
    /// The C library gives each thread a heap of its own, and every thread that has once painted keeps the holes in it. To be
    /// called first of all: once there are nine heaps, the library no longer listens.
    /// </summary>
    public static void ShareAmongThreads()
    {
        if (FunctionOfLibrary("mallopt") is not 0 and var setOption)
            ((delegate* unmanaged[Cdecl]<int, int, int>)setOption)(MostArenasOption, 2);
    }

    /// <summary>On another thread.</summary>
    /// <param name="collects">That holds the game up for some milliseconds, so it is for rare moments.</param>
    internal static void GiveBackSoon(bool collects) => Task.Run(() => GiveBack(collects));

    private static void GiveBack(bool collects)
    {
        if (collects)
        {
            // The records of old pictures hold pixels until they are finalized.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            GC.WaitForPendingFinalizers();
        }
        if (FunctionOfLibrary("malloc_trim") is not 0 and var trim)
            ((delegate* unmanaged[Cdecl]<nuint, int>)trim)(0);
    }

    /// <summary>Zero on other systems, and where the library lacks it.</summary>
    private static nint FunctionOfLibrary(string name) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out var function) ? function : 0;
}
