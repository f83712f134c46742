using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Stage.Desktop;

/// <summary>
/// On a Linux without a sound device, the system's sound libraries write a screenful to the terminal while SDL tries them in
/// turn. That is no fault for a player to read about, and our log says in one line that there is no sound.
/// </summary>
internal static unsafe class QuietDrivers
{
    private const int NoMessages = 0;

    /// <summary>The libraries stay loaded, or they would forget it.</summary>
    public static void Hush()
    {
        if (!OperatingSystem.IsLinux())
            return;
        if (Find("libpipewire-0.3.so.0", "pw_log_set_level") is { } setLevel)
            ((delegate* unmanaged[Cdecl]<int, void>)setLevel)(NoMessages);
        if (Find("libasound.so.2", "snd_lib_error_set_handler") is { } setHandler)
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
    }

    private static IntPtr? Find(string library, string function) =>
        NativeLibrary.TryLoad(library, out var loaded) && NativeLibrary.TryGetExport(loaded, function, out var address) ? address : null;

    // The caller clears its arguments away, so none need be named.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore()
    {
    }
}
