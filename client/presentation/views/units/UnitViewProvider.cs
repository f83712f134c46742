using Stage;
using zyv.core;
using zyv.core.match;

namespace marro;

/// <summary>Beside a pile: chooses the template of its cards. This one, which a pile gets if it has none, always takes the default.</summary>
public class UnitViewProvider : Component
{
    /// <summary>None for a provider that serves no pile.</summary>
    protected ContainerView? container { get; private set; }

    protected ViewManager vm { get; private set; } = null!;

    protected PoolManager pm { get; private set; } = null!;

    /// <summary>Once, before the first view is asked for.</summary>
    public virtual void Init(ContainerView? container)
    {
        this.container = container;
        vm = container?.vm ?? Finder.FindOrThrow<ViewManager>();
        pm = container?.pm ?? Finder.FindOrThrow<PoolManager>();
    }

    /// <summary>A view that is spawned, but neither bound nor placed. None if there is no template.</summary>
    public virtual UnitView? GetUnitView(EntityComponent? entity) => Spawn(vm.defaultUnit);

    protected UnitView? Spawn(UnitView? template) => template.IsLive() ? pm.Spawn(template) : null;
}
