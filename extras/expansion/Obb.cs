using System.Collections;
using Stage;

namespace zyv.core.obb;

/// <summary>
/// Finds the folder of the expansion file, and clears it of what older releases left. Where the system doesn't let the game
/// in, it asks for the permission.
/// </summary>
public static class Obb
{
    internal const string AnyObb = "*.obb";

    /// <summary>Between two attempts, in seconds.</summary>
    internal const float RetryDelay = 1;
    internal const int HighestRetryThreshold = 10;

    private const string Permission = "android.permission.READ_EXTERNAL_STORAGE";

    private static IObbStorage? storage;

    static Obb() => Host.Made += static () => storage = null;

    public static IObbStorage Storage
    {
        get => storage ??= new DesktopObbStorage();
        set => storage = value;
    }

    private static bool MayRead => ZYVApplication.Android.IsGranted(Permission);

    /// <summary>Waits where the player must first let the game into the folder.</summary>
    public static IEnumerator AwaitPermission()
    {
        if (InitObbPath(isRetry: false) is not null)
            yield break;
        while (!MayRead)
            yield return null;
    }

    /// <param name="isRetry">The permission has been asked for. Then a failure is logged.</param>
    /// <returns>The folder, which is there now; none if the system refuses it.</returns>
    public static string? InitObbPath(bool isRetry)
    {
        try
        {
            return Directory.CreateDirectory(Storage.Folder).FullName;
        }
        catch (Exception exception)
        {
            if (isRetry)
                Log.Exception(exception);
            else
                ZYVApplication.Android.AskFor(Permission);
            return null;
        }
    }

    /// <summary>Deletes all expansion files beside that one.</summary>
    public static void DeleteOldObb(string currentObb, bool isRetry) => Attempt(isRetry, () =>
    {
        if (Path.GetDirectoryName(currentObb) is not { } folder || !Directory.Exists(folder))
            return;
        var current = Path.GetFullPath(currentObb);
        foreach (var other in Directory.GetFiles(folder, AnyObb).Where(file => Path.GetFullPath(file) != current))
            File.Delete(other);
    });

    public static void DeleteObbDir(bool isRetry) => Attempt(isRetry, static () =>
    {
        if (Directory.Exists(Storage.Folder))
            Directory.Delete(Storage.Folder, recursive: true);
    });

    /// <summary>0 if there is none.</summary>
    internal static long LengthOf(string file) => new FileInfo(file) is { Exists: true } found ? found.Length : 0;

    /// <summary>A failure is logged, and otherwise ignored.</summary>
    internal static void Delete(string file) => Attempt(isRetry: true, () => File.Delete(file));

    /// <summary>Tells somebody whose mistakes are no reason to stop.</summary>
    internal static void Tell<T>(Action<T>? listener, T news)
    {
        try
        {
            listener?.Invoke(news);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private static void Attempt(bool isRetry, Action work)
    {
        try
        {
            work();
        }
        catch (Exception) when (!isRetry)
        {
            ZYVApplication.Android.AskFor(Permission);
            Attempt(isRetry: true, work);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
