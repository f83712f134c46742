/*
 * Drops sounds and the Finder's cache, then frees unused assets and collects garbage as the
 * options ask, and last sweeps out dead commands and listeners. It yields only while unused assets
 * are freed.
 */
using System.Collections;
using Stage;
using Stage.Sound;
using zyv.core.events;

namespace zyv.core.commands;

/// <summary>
/// Powers of two, so that both can be asked for at once: 1 | 2 = 3.
/// </summary>
[Flags]
public enum FreeMemoryOptions
{
    None = 0,
    UnloadUnusedResources = 1,
    GarbageCollect = 2,
}

/// <summary>Gives memory back where the player won't notice, such as between two scenes.</summary>
public sealed class FreeMemoryCommand(FreeMemoryOptions freeMemoryOptions) : Command
{
    protected override IEnumerator execute()
    {
        SoundController.Current?.UnloadAll();
        Finder.ClearCache();
        var unloads = freeMemoryOptions.HasFlag(FreeMemoryOptions.UnloadUnusedResources);
        if (unloads)
            yield return Assets.FreeUnused();

        if (freeMemoryOptions.HasFlag(FreeMemoryOptions.GarbageCollect))
        {
            if (unloads)
            {
                Log.Warning("Using both FreeMemoryOptions.UnloadUnusedResources & FreeMemoryOptions.GarbageCollect " +
                            "is not recommneded.");
            }
            GC.Collect();
        }
        CommandRegistry.PurgeDeadCommands();
        // Comes after the collection because listeners are held weakly: they are found gone only
        // once they have been collected.
        EventDispatcher.Instance?.Cleanup();
    }
}
