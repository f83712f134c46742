using Stage;
using Vesk.utils.ids;
using zyv.core;

namespace marro;

/// <summary>
/// Shows the hints of its view's entity, which reach it through the <see cref="HintManager"/>. Copies in a preview take none. For a
/// view without an entity there is the <see cref="ViewHinter"/>.
/// </summary>
public sealed class Hinter : Observer, IHintTaker, IFallbackable<Hinter>, IOnDestroyed
{
    [Authored]
    public List<HintViewModel> hints = [];

    private HintManager? manager;

    /// <summary>None while it isn't registered.</summary>
    public EntityID? EntityID { get; private set; }

    private HintTable hintTable => field ??= new(this, hints);

    public override void OnStarted()
    {
        hintTable.poolable.OnDespawn.Add(Unregister);
        base.OnStarted();
    }

    public override void DirtyUpdate()
    {
        Unregister();
        manager = Finder.FindOrThrow<HintManager>();
        if (parent is not { Layer: ViewLayers.Default } view || view.EntityId() is not { } id)
            return;
        EntityID = id;
        manager.RegisterHinter(this);
    }

    public void SetHint(string flavor, string strength, bool value) => hintTable.SetHint(flavor, strength, value);

    public void SetTrigger(string flavor, string trigger) => hintTable.SetTrigger(flavor, trigger);

    public void AddFallback(Hinter fallback) => hintTable.Fallback = fallback.hintTable;

    public void RemoveFallback() => hintTable.Fallback = null;

    public void OnDestroyed() => Unregister();

    private void Unregister(PoolableItem? poolable = null)
    {
        manager.OrNone()?.UnRegisterHinter(this);
        (manager, EntityID) = (null, null);
    }
}
