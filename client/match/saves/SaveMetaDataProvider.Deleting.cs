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

        // Not spread over frames: a quit or the next game's first save could come between, and the writer needs but a moment.
        StopSaving(id);
        var deleted = !legacy && folder.Delete(folder.FileOf(saveData.GetSaveFileName()));
        if (legacy || Prefs.SupportLegacySaveFiles.Get())
            deleted |= folder.Delete(folder.LegacyFileOf(saveData.GetLegacyFilename()));
        if (!deleted)
            yield break;

        RemoveMetaData(id);
        WriteList(GameData);
        deleteStatus?.deleted = true;
    }

    /// <summary>For a game that can't be read. The list is stored with the next save or deletion.</summary>
    public void DeleteSave(SaveMetaData metaData)
    {
        StopSaving(metaData.gameID!);
        folder.Delete(folder.FileOf(metaData.GetSaveFileName()));
        RemoveMetaData(metaData.gameID!);
    }

    /// <summary>The offline accounts stay.</summary>
    public void ClearSaves()
    {
        EndPass();
        waiting.Clear();
        failed.Clear();
        foreach (var file in folder.AllFiles().Where(file => file != folder.ListFile))
            folder.Delete(file);
        Clear();
        WriteList(GameData);
    }

    private void StopSaving(GameID id)
    {
        EndPass();
        waiting.Remove(id);
        failed.Remove(id);
    }
}
