using System.Collections;
using Stage;
using zyv.core;
using zyv.core.commands;
using zyv.core.sqlite.localization.provider;

namespace marro;

/// <summary>
/// Removes what the game has stored on this device, saved games too, and quits. A folder that the game didn't make itself
/// stays with all that is in it: the player can point the game at any place, also at one that has a "data" of its own.
/// </summary>
public sealed class CleanupInstall : Command
{
    protected override IEnumerator execute()
    {
        Try(ZYVPlayerPrefs.DeleteAll);
        Try(ZYVPlayerPrefs.Save);
        foreach (var repository in Scenes.FindAll<SqliteLocaleRepository>())
            Try(repository.localeDB.CloseAndDelete);

        // Asked first: the mark may go even where the folder can't.
        string[] own = [.. new[] { ZYVApplication.persistentDataPath, ZYVApplication.temporaryCachePath }.Where(Folders.IsOwn)];
        foreach (var folder in own)
        {
            Try(() => Directory.Delete(folder, recursive: true));
            // Fails, as it should, unless the parent is empty.
            Try(() => Directory.Delete(Path.GetDirectoryName(folder)!, recursive: false));
        }
        if (own.Contains(ZYVApplication.persistentDataPath))
            Try(DeleteLeftoverSettings);

        ExitApplicationControl.GlobalForceQuit();
        yield break;
    }

    private static void DeleteLeftoverSettings()
    {
        foreach (var file in Directory.GetFiles(ZYVApplication.persistentDataPath, "*.json"))
            Try(() => File.Delete(file));
    }

    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception)
        {
            // What can't be removed stays, and must not keep the rest.
        }
    }
}
