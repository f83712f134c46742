using System.Collections;
using Vesk;
using Vesk.utils.ids;
using vorn.src.preferences;

namespace zyv.core.match;

// A deletion has the last word: it drops what waits to be written for its game, and follows what is being written.
public sealed partial class SaveMetaDataProvider
{
    /// <summary>Removes the game's file and its entry, and stores the list.</summary>
    public IEnumerator DeleteSaveGame(SaveData? saveData, bool legacy = false, DeleteStatus? deleteStatus = null)
    {
        if (saveData?.gameID is not { } id)
            yield break;

        var followed = Delete(id, () =>
        {
            var deleted = !legacy && folder.Delete(folder.FileOf(saveData.GetSaveFileName()));
            if (legacy || Prefs.SupportLegacySaveFiles.Get())
                deleted |= folder.Delete(folder.LegacyFileOf(saveData.GetLegacyFilename()));
            if (!deleted)
                return;

            WriteList(GameData);
            deleteStatus?.deleted = true;
        });
        while (followed is not null && pass == followed)
            yield return null;
    }

    /// <summary>For a game that can't be read. The list is stored with the next save or deletion.</summary>
    public void DeleteSave(SaveMetaData metaData) =>
        Delete(metaData.gameID!, () => folder.Delete(folder.FileOf(metaData.GetSaveFileName())));

    /// <summary>
    /// For a game that the disk withholds, so that another can begin in its place. Its file is kept with the ending ".unreadable", unless
    /// the disk refuses that too.
    /// </summary>
    public bool PutAside(SaveMetaData metaData)
    {
        var isAside = folder.PutAside(folder.FileOf(metaData.GetSaveFileName()), ".unreadable");
        if (isAside)
            RemoveMetaData(metaData.gameID!);
        return isAside;
    }

    /// <summary>The offline accounts stay.</summary>
    public void ClearSaves()
    {
        EndPass();
        waiting.Clear();
        refused.Clear();
        foreach (var file in folder.AllFiles().Where(file => file != folder.ListFile))
            folder.Delete(file);
        Clear();
        WriteList(GameData);
    }

    /// <summary>
    /// Removes the game's file at once, or else right after the running write: before the next game's first save, and before a quit.
    /// Either way, and whatever the disk says, the game is not offered any more.
    /// </summary>
    /// <returns>The write that it follows, if any.</returns>
    private Pass? Delete(GameID id, Action removeFiles)
    {
        waiting.Remove(id);
        Forget();
        if (pass is null)
            removeFiles();
        else
        {
            pass.Deletions += Forget;
            pass.Deletions += removeFiles;
        }
        return pass;

        void Forget()
        {
            refused.Remove(id);
            RemoveMetaData(id);
        }
    }
}
