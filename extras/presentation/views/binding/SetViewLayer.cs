using Stage;
using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>Registers its view on a layer of the <see cref="ViewManager"/> as soon as it is bound, and again after the manager was cleared.</summary>
public sealed class SetViewLayer : Observer, IOnDeactivated, IOnDestroyed
{
    /// <summary>One of <see cref="ViewLayers"/>.</summary>
    [Authored]
    public int ViewLayer;

    private EntityComponent? entity;

    private ViewManager Views => field ??= Finder.FindOrThrow<ViewManager>();

    public override void OnStarted()
    {
        base.OnStarted();
        Views.OnStateUninitialize.Add(Reset);
    }

    public override void DirtyUpdate()
    {
        if (entity is not null || parent?.data is null)
            return;

        entity = parent.data;
        if (Views.TryViewFor(entity.EntityID, ViewLayer) != parent)
            Views.AddView(parent, ViewLayer);
    }

    public void Reset() => entity = null;

    void IOnDeactivated.OnDeactivated() => Reset();

    void IOnDestroyed.OnDestroyed() => Finder.TryFind<ViewManager>()?.OnStateUninitialize.Remove(Reset);
}
