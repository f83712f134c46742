using marro;
using Stage;

namespace vorn.match;

/// <summary>Shows its object only at the end of a game.</summary>
public sealed class DisplayInEndOfGame : ManagedDataObserver<EndOfGameViewModel>, IOnDestroyed
{
    /// <summary>Shows it only at other times.</summary>
    [Authored]
    public bool inverse;

    /// <summary>It goes on watching, or what it has hidden would never come back.</summary>
    public override void OnDeactivated() { }

    public void OnDestroyed() => base.OnDeactivated();

    protected override void dirtyUpdate() => gameObject.IsActive = Model!.IsEndOfGame != inverse;
}
