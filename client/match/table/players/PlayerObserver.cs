using marro;

namespace tricks.match;

/// <summary>Shows something of the player whose view it is on or below.</summary>
public abstract class PlayerObserver : Observer
{
    /// <summary>None while the view is unbound, or shows something else than a player.</summary>
    protected PlayerData? Player => parent?.data?.TryGetOne<PlayerData>();
}
