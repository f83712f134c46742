using zyv.core.data;

namespace ravirorade.data;

/// <summary>Whether a game waits for somebody: for one of its players, or, on the game itself, for whoever looks at the list.</summary>
public sealed class CurrentTurnPlayerData(bool current, bool isLocalPlayer) : VersionedDataComponent
{
    /// <summary>This player is to act.</summary>
    public bool Current { get; private set; } = current;

    public bool IsLocalPlayer { get; private set; } = isLocalPlayer;

    internal void UpdateWith(bool current, bool isLocalPlayer)
    {
        if ((Current, IsLocalPlayer) == (current, isLocalPlayer))
            return;
        (Current, IsLocalPlayer) = (current, isLocalPlayer);
        markDirty();
    }
}
