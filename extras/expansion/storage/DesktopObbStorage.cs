using Stage;

namespace zyv.core.obb;

/// <summary>A folder among the player's files. What lies there when the program starts can be used at once.</summary>
internal sealed class DesktopObbStorage : IObbStorage
{
    private readonly ObbAssets assets;

    public DesktopObbStorage()
    {
        assets = new ObbAssets(Folder);
        Assets.AddSource(assets);
    }

    public string Folder { get; } = Paths.AppDataPath("obb");

    public bool IsMounted => true;

    public long FreeBytes => new DriveInfo(ZYVApplication.persistentDataPath).AvailableFreeSpace;

    public void RefreshOBB()
    {
        assets.Refresh();
        // No window of a desktop is paused for it.
        foreach (var waiting in Scenes.FindAll<ObbBehaviour>())
            waiting.OnPauseChanged(false);
    }
}
