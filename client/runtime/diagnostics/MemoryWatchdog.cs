/*
 * Answers the host's low-memory event in two stages. At once, subscribers drop what they can and
 * the sounds and the Finder's cache go; a routine then frees unused assets, sweeps out dead
 * commands and listeners, and reports the memory before and after. Apart from that, a timer
 * checked in each frame purges dead commands, and two methods compare the device with fixed
 * limits.
 */
using System.Collections;
using Stage;
using Stage.Sound;
using zyv.core.commands;
using zyv.core.events;

namespace zyv.core;

/// <summary>
/// Gives memory back when the system runs out of it, and tells others whether the device is a weak one.
/// </summary>
public sealed class MemoryWatchdog : Component, IOnStarted, IEveryFrame, IOnDestroyed
{
    public const int LOW_CPU_FREQUENCY = 1500;
    public const int LOW_CORE_COUNT = 2;
    public const int lowMemoryMB = 1200;
    /// <summary>
    /// Seconds of unscaled time: 10000 / 3600 is about 2.8 hours between two purges.
    /// </summary>
    public const float COMMAND_REGISTRY_PURGE_FREQUENCY = 10000;

    /// <summary>Treats every device as one with little memory.</summary>
    [Authored]
    public bool forceMinSpec;

    /// <summary>
    /// True from a warning until its assets are freed; further warnings in between are ignored.
    /// </summary>
    private bool cleanupRunning;
    private ulong memoryBefore;
    private float nextCommandRegistryPurge;

    /// <summary>The system has run out of memory: whoever can do without something drops it now.</summary>
    public event Action? OnMemoryWarningResolution;

    /// <summary>What the clean-up brought.</summary>
    public event Action<MemoryCleanupEvent>? OnPostMemoryWarning;

    public void OnStarted()
    {
        nextCommandRegistryPurge = Clock.UnscaledTime + COMMAND_REGISTRY_PURGE_FREQUENCY;
        Host.Current.LowMemory += SystemMemoryWarning;
    }

    /// <summary>
    /// Must undo the subscription of OnStarted, or the host's event would keep this component
    /// referenced and go on calling it.
    /// </summary>
    public void OnDestroyed() => Host.Current.LowMemory -= SystemMemoryWarning;

    public void EveryFrame()
    {
        if (Clock.UnscaledTime < nextCommandRegistryPurge)
            return;
        nextCommandRegistryPurge = Clock.UnscaledTime + COMMAND_REGISTRY_PURGE_FREQUENCY;
        CommandRegistry.PurgeDeadCommands();
    }

    public bool isMemoryMinSpecDevice() => forceMinSpec || Host.Current.Device.SystemMemoryInMegabytes < lowMemoryMB;

    /// <summary>
    /// Both limits must be met: 1400 MHz with 2 cores counts as weak, 1400 MHz with 4 cores
    /// doesn't, and neither does exactly 1500 MHz.
    /// </summary>
    public bool IsCpuMinSpecDevice() =>
        Host.Current.Device is { ProcessorMegahertz: < LOW_CPU_FREQUENCY, Cores: <= LOW_CORE_COUNT };

    private void SystemMemoryWarning()
    {
        if (cleanupRunning)
            return;
        cleanupRunning = true;
        // Taken before anything is dropped. A development build gets 0 here and again afterwards.
        memoryBefore = MemoryTracker.GetReportableMemoryUsage();
        Callback.Run(() => OnMemoryWarningResolution?.Invoke());
        SoundController.Current?.UnloadAll();
        Finder.ClearCache();
        StartRoutine(FreeUnused());
    }

    private IEnumerator FreeUnused()
    {
        yield return Assets.FreeUnused();
        resourcesUnloadComplete();
    }

    private void resourcesUnloadComplete()
    {
        // Cleared before the callbacks, so that a warning raised during them starts a clean-up of
        // its own.
        cleanupRunning = false;
        Callback.Run(static () =>
        {
            CommandRegistry.PurgeDeadCommands();
            EventDispatcher.Instance?.Cleanup();
        });
        Callback.Run(() => OnPostMemoryWarning?.Invoke(new MemoryCleanupEvent(memoryBefore, MemoryTracker.GetReportableMemoryUsage())));
    }

    /// <summary>In bytes.</summary>
    public readonly record struct MemoryCleanupEvent(ulong MemoryBefore, ulong MemoryAfter);
}
