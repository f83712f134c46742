using System.Collections;
using Stage;

namespace zyv.core.obb;

/// <summary>
/// The first component of a program whose pictures come in an expansion file: it leads on to the next scene once that file is in
/// its place. It lies beside an <see cref="ObbConfiguration"/>.
/// </summary>
/// <remarks>A file that was once complete is only looked for at later starts, and not read again.</remarks>
public abstract class ObbBehaviour : Component, IOnCreated, IOnStartedRoutine, IOnPauseChanged
{
    private bool waitForResume;

    protected IObbConfiguration config { get; private set; } = null!;

    public void OnCreated() => config = gameObject.GetComponentOrThrow<IObbConfiguration>();

    public IEnumerator OnStarted()
    {
        yield return start();
        if (!ZYVApplication.isEditor)
        {
            yield return Obb.AwaitPermission();
            getObbPaths(out var remoteURL, out var localPath);
            Obb.DeleteOldObb(localPath, isRetry: false);
            if (!config.ObbDownloaded || !File.Exists(localPath))
            {
                config.ObbDownloaded = false;
                downloadObb(remoteURL, localPath);
                yield break;
            }
        }
        obbDownloaded();
    }

    public void OnPauseChanged(bool paused) => waitForResume &= paused;

    /// <param name="localPath">Empty if the system doesn't let the game into its folder.</param>
    public void getObbPaths(out string remoteURL, out string localPath)
    {
        var version = config.ClientVersion.Split('.')[^1];
        var name = $"main.{version}.{ZYVApplication.identifier}.obb";
        remoteURL = $"{config.ObbAssetUrl}obb/{name}";
        localPath = Obb.InitObbPath(isRetry: true) is { } folder ? Path.Combine(folder, name) : "";
    }

    /// <summary>Runs before anything else.</summary>
    protected virtual IEnumerator start()
    {
        yield break;
    }

    protected abstract void downloadObb(string remoteUrl, string localPath);

    /// <summary>The file is in its place, and can be used.</summary>
    protected virtual void obbDownloaded() => Scenes.Load(config.AndroidStartupScene);

    /// <summary>Lets the game find what is in a new file, and waits until the system is done with that.</summary>
    protected IEnumerator remount()
    {
        waitForResume = true;
        Obb.Storage.RefreshOBB();
        while (waitForResume)
            yield return null;
    }
}
