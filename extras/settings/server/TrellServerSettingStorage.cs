/*
 * Runs one endless routine that waits for a login, then for a change, and drains the queue into a
 * list. The changes are laid over the account's present settings and the whole map is sent. All
 * requests of a round then complete with the same outcome.
 */
using System.Collections;
using Stage;
using zyv.core.session;
using zyv.core.settings.serverSettings.save;

namespace zyv.core.settings.serverSettings.storage;

/// <summary>Sends the changes of one frame in one message, as soon as there are a session and an account.</summary>
public class TrellServerSettingStorage : ServerSettingStorage
{
    private readonly List<SaveRequest> saves = [];
    private SessionProvider sessionProvider = null!;

    private bool IsReady => sessionProvider.Initialized && accountProvider.Initialized;

    protected override void start()
    {
        sessionProvider = SessionProvider.Find();
        StartRoutine(SendChanges());
    }

    private IEnumerator SendChanges()
    {
        while (true)
        {
            yield return Wait.Until(() => IsReady);
            // Losing the login ends this wait too; what is queued by then is dropped below and
            // completed as failed.
            yield return Wait.Until(() => !IsReady || PendingSaves > 0);

            drainQueue(saves);
            var success = false;
            if (IsReady)
            {
                var save = new SaveAccountSettings(accountProvider, Changed());
                yield return save;
                success = save.Success;
                if (!success)
                    Log.Error("Could not save AccountSettings.");
            }
            else if (saves.Count > 0)
            {
                Log.Warning($"Dropping {saves.Count} unsaved changes to AccountSettings");
            }

            saves.ForEach(request => request.Complete(success));
            saves.Clear();
        }
    }

    private Dictionary<int, int> Changed()
    {
        Dictionary<int, int> map = [];
        GetAll(map);
        // Order matters, as the last request for a key wins: with 1=5 kept, SaveOne(1, 7) and then
        // DeleteOne(1) leave no key 1.
        saves.ForEach(request => request.ApplyTo(map));
        return map;
    }
}
