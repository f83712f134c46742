using zyv.core;
using zyv.core.obb;

namespace tricks.client;

/// <summary>The expansion file as the card game would have it, if it had one.</summary>
public sealed class TricksObbConfiguration : ObbConfiguration
{
    /// <summary>Holds the version whose file is in its place.</summary>
    public const string OBB_KEY = "ObbVersion";

    /// <summary>Left by earlier releases.</summary>
    public const string INTERNAL_OBB_KEY = "ObbVersion_Internal";

    public override string ObbAssetUrl => $"{(string)TricksPrefs.ObbURL}/";

    public override string ClientVersion => TricksGameInit.Version;

    public override string AndroidStartupScene => SceneNames.Main;

    public override string NonAndroidStartupScene => SceneNames.Main;

    public override bool ObbDownloaded
    {
        get => ZYVPlayerPrefs.GetString(OBB_KEY) == ClientVersion;
        set
        {
            if (value)
                ZYVPlayerPrefs.SetString(OBB_KEY, ClientVersion);
            else
                ZYVPlayerPrefs.DeleteKey(OBB_KEY);
            ZYVPlayerPrefs.DeleteKey(INTERNAL_OBB_KEY);
            ZYVPlayerPrefs.Save();
        }
    }
}
