using zyv.core.obb;

namespace Tests;

/// <summary>A device that keeps expansion files as a phone does.</summary>
internal sealed class PretendedStorage(string folder) : IObbStorage
{
    /// <summary>Fails until the player has given the permission.</summary>
    public bool IsOpen { get; set; } = true;

    public string Folder => IsOpen ? folder : throw new UnauthorizedAccessException("The player hasn't allowed it.");

    public bool IsMounted { get; set; } = true;

    public long FreeBytes { get; set; } = long.MaxValue;

    public int Refreshes { get; private set; }

    public void RefreshOBB() => Refreshes++;
}
