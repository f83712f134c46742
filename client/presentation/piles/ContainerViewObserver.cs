using Stage;
using zyv.core;

namespace marro;

/// <summary>Runs whenever the nearest pile on or above its object gets or loses a card: as the card sets out, not as it lands.</summary>
public class ContainerViewObserver : DirtyBehaviour, IOnStarted, IOnDestroyed
{
    private UpdateManager? updateManager;

    /// <summary>None before it has started.</summary>
    public ContainerView? parent { get; private set; }

    public virtual void OnStarted()
    {
        parent = transform.GetComponentOnAncestorOrThrow<ContainerView>();
        updateManager = Finder.FindOrThrow<UpdateManager>();
        updateManager.UpdateMeWhenThisIsDirty(this, parent);
    }

    public virtual void OnDestroyed() => updateManager?.DontUpdateMeWhenThisIsDirty(this, parent!);
}
