using System.Collections;
using Stage;
using Stage.Input;
using Vesk;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core.commands;

namespace zyv.core.match;

// The rules hand their save over, and the keeper of saved games stores it.
public abstract partial class VeskMatch
{
    /// <summary>Held together, they save the game.</summary>
    [Authored]
    public Key[] saveHotkeys = [Key.F5];

    protected SaveMetaDataProvider metaProvider = null!;

    /// <summary>The save is gone for good: neither a key nor rules that still run bring it back.</summary>
    private bool isSaveDeleted;

    /// <summary>The latest that the rules handed over.</summary>
    public SaveData? SaveData { get; private set; }

    /// <summary>Whether <see cref="SaveData"/> is on the disk or on its way there.</summary>
    public bool Saved { get; protected set; }

    public virtual void SaveGame()
    {
        if (!shouldNotSave())
            Save(UnderDiskIcon);
    }

    public virtual void DeleteSaveGame()
    {
        if (!shouldNotSave())
            Delete(UnderDiskIcon);
    }

    protected virtual bool shouldNotSave() => matchModel is not { IsOfflineMatch: true } || Prefs.DemoBuild.Get();

    protected Task SetSaveData(SaveData saveData) => UpdateSaveData(saveData, writeToDisk: false);

    protected Task UpdateSaveData(SaveData saveData, bool writeToDisk)
    {
        SaveData = saveData;
        Saved = false;
        if (writeToDisk)
            SaveGame();
        else if (Failure.Succeeded)
            metaProvider.UpdateWaitingSave(saveData);
        return Task.CompletedTask;
    }

    /// <param name="start">Starts the keeper's routine, under whatever sign the player is to see.</param>
    private protected void Save(Func<IEnumerator, Routine> start)
    {
        if (isSaveDeleted || Failure.Failed)
            return;
        if (SaveData is null)
        {
            Log.Error("Tried to save game but SaveData was null!");
            return;
        }

        start(metaProvider.SaveGame(SaveData, Rules.GameOptions));
        Saved = true;
    }

    /// <inheritdoc cref="Save"/>
    private protected void Delete(Func<IEnumerator, Routine> start)
    {
        // A resumed game has a file before the rules have handed anything over.
        start(metaProvider.DeleteSaveGame(SaveData ?? match?.SaveData, legacy: false, deleteStatus: null));
        isSaveDeleted = true;
        Saved = false;
    }

    private static Routine UnderDiskIcon(IEnumerator work) => CommandUtil.Execute(work.WithDiskAccessIcon());

    private void WatchSaveKeys()
    {
        if (!Saved && SaveData is not null && Array.TrueForAll(saveHotkeys, Keyboard.IsHeld))
            SaveGame();
    }
}
