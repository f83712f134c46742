using System.Collections;
using Vesk;
using Vesk.utils.ids;
using zyv.core;
using zyv.core.match;

namespace ravirorade.menus;

/// <summary>What the device holds of a game that was begun. Whoever starts a set-up asks here first: a new game overwrites its save.</summary>
/// <param name="Data">None if it is damaged or out of reach.</param>
/// <param name="IsOutOfReach">The disk has failed and not the file, which may be sound. No new game may overwrite it.</param>
public sealed record SavedGame(SaveMetaData Entry, SaveData? Data, bool IsOutOfReach)
{
    /// <summary>The key of what to tell the player about one that is out of reach.</summary>
    public const string OutOfReachText = "match.save.unreadable";

    private static SaveMetaDataProvider Saves => Finder.FindOrThrow<SaveMetaDataProvider>();

    /// <summary>None if there is no save under that id.</summary>
    public static SavedGame? Load(GameID id)
    {
        if (Saves.GetSaveForGame(id) is not { } entry)
            return null;

        // Loading takes a damaged game off the list, and leaves it there after an error of the disk.
        var data = Saves.LoadDataFromMeta(entry);
        return new SavedGame(entry, data, IsOutOfReach: data is null && Saves.GetSaveForGame(id) is not null);
    }

    /// <returns>False if the file is still in its place.</returns>
    public bool PutAside() => Saves.PutAside(Entry);

    public IEnumerator Delete()
    {
        if (Data is null)
            Saves.DeleteSave(Entry);
        else
            yield return Saves.DeleteSaveGame(Data);
    }
}
