using System.Runtime.InteropServices;

namespace Tests.match.saves;

/// <summary>Files in it can be read, but neither written nor deleted, for as long as this lives. It holds for the thread that made it.</summary>
internal sealed class ReadOnlyFolder : IDisposable
{
    private const int Reading = 0x16d; // r-xr-xr-x
    private const int ReadingAndWriting = 0x1ed; // rwxr-xr-x
    private const uint RightToOverridePermissions = 1 << 1;

    private readonly string folder;
    private readonly uint[] rightsBefore = new uint[6];

    public ReadOnlyFolder(string folder)
    {
        this.folder = folder;
        SetMode(folder, Reading);

        // An administrator may write everywhere, and tests often run as one.
        GetRights(Header, rightsBefore);
        SetRights(Header, [rightsBefore[0] & ~RightToOverridePermissions, .. rightsBefore[1..]]);
    }

    private static uint[] Header => [0x20080522, 0];

    public void Dispose()
    {
        SetRights(Header, rightsBefore);
        SetMode(folder, ReadingAndWriting);
    }

    [DllImport("libc", EntryPoint = "chmod")]
    private static extern int SetMode(string path, int mode);

    [DllImport("libc", EntryPoint = "capget")]
    private static extern int GetRights(uint[] header, uint[] rights);

    [DllImport("libc", EntryPoint = "capset")]
    private static extern int SetRights(uint[] header, uint[] rights);
}
