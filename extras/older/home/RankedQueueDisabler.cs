using marro.matchMaking;
using Stage;
using zyv.core;

namespace vorn.src.menus;

/// <summary>Shows its object only while the player waits in that queue.</summary>
public sealed class RankedQueueDisabler : Component, IOnStarted, IOnDestroyed
{
    [Authored] internal string queueName = "";

    private PlayQueue queue = null!;

    public void OnStarted()
    {
        queue = Finder.FindOrThrow<PlayQueue>();
        queue.OnQueueUpdated += Follow;
        Follow();
    }

    /// <summary>The queues outlive the scene.</summary>
    public void OnDestroyed() => queue?.OnQueueUpdated -= Follow;

    private void Follow() => gameObject.IsActive = queue.ContainsQueue(queueName);
}
